using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;

namespace Tolvane.Localisation;

public static partial class LocalizationManager
{
    /// <summary>Fills the tables, once in the life of the process. Without sheets every text is its key.</summary>
    public static async Task Read()
    {
        if (Dictionary.Count > 0)
            return;
        var assets = DependencyProvider.Get<AssetProvider>();
        if (!await assets.CheckForAsset(LocalizationAsset.Key))
            return;
        if (await assets.LoadAssetAsync<LocalizationAsset>(LocalizationAsset.Key) is not { } asset)
            return;

        // All at once: the start waits for them.
        var texts = await Task.WhenAll(asset.Sheets.Select(sheet => assets.LoadAssetAsync<string>(sheet.TextAsset)));
        var seenKeys = new HashSet<string>();
        foreach (var (sheet, text) in asset.Sheets.Zip(texts))
            if (text != null)
                Read(sheet.Name, text, seenKeys);
        AutoLanguage();
    }

    /// <summary>A key belongs to the first sheet that has it.</summary>
    internal static void Read(string sheet, string text, HashSet<string> seenKeys)
    {
        var lines = CsvText.GetLines(text);
        if (lines.Count == 0)
            return;

        var languages = lines[0].Split(',').Skip(1).Select(name => name.Trim()).ToList();
        if (languages.Distinct().Count() < languages.Count)
        {
            Dudodu.LogError($"Duplicated languages found in `{sheet}`. This sheet is not loaded.");
            return;
        }

        foreach (var language in languages)
            Dictionary.TryAdd(language, []);
        foreach (var line in lines.Skip(1))
            Read(CsvText.GetColumns(line), languages, sheet, seenKeys);
    }

    private static void Read(List<string> cells, List<string> languages, string sheet, HashSet<string> seenKeys)
    {
        var key = cells[0];
        if (key.Length == 0)
            return;
        if (!seenKeys.Add(key))
        {
            Dudodu.LogError($"Duplicated key `{key}` found in `{sheet}`. This key is not loaded.");
            return;
        }

        // A language that a short line does not reach falls back to English.
        for (var i = 0; i < languages.Count; i++)
            Dictionary[languages[i]][key] = cells.ElementAtOrDefault(i + 1) ?? "";
    }
}
