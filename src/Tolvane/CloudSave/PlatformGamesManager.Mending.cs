using Engine.Timing;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;

namespace Tolvane.CloudSave;

/// <summary>
/// A damaged save file is taken from the cloud copy. Until that has been tried, by a later start if need be, the copy
/// stays as it is.
/// </summary>
internal sealed partial class PlatformGamesManager
{
    private void WatchForDamage()
    {
        var saving = DependencyProvider.Get<CommonDataHandler>();
        saving.DamageFound += OnDamageFound;
        foreach (var name in saving.DamagedFiles)
            _savedGameDataManager.AddDamagedFile(name);
    }

    /// <summary>Damage may be found only after the cloud copy was dealt with: then the copy is read again.</summary>
    private void OnDamageFound(string name)
    {
        _savedGameDataManager.AddDamagedFile(name);
        ReadAgain();
    }

    /// <summary>Looks through all save files, since some are read only when their feature is needed.</summary>
    private async Task LookForDamage()
    {
        var folder = SaveFolder.Current;
        foreach (var name in await Workers.Run(folder.FindDamaged))
            _savedGameDataManager.AddDamagedFile(name);
    }

    private void TakeBackDamaged(Dictionary<string, byte[]> copy)
    {
        var damaged = _savedGameDataManager.DamagedFiles;
        var files = copy.Where(file => file.Key != SavedGameDataManager.SavedGameFile && damaged.Contains(file.Key) && IsOfUse(file.Key, file.Value)).ToDictionary();
        if (files.Count == 0)
        {
            _savedGameDataManager.ForgetDamagedFiles();
            return;
        }

        Dudodu.Log("Taken from the cloud copy: " + string.Join(", ", files.Keys));
        Replace(files, _savedGameDataManager.DataModifier);
    }

    /// <summary>A copy with the same damage would have the game start again for ever.</summary>
    private static bool IsOfUse(string name, byte[] copy)
    {
        var path = Path.Combine(DataFolders.Saves, name);
        return !(File.Exists(path) && File.ReadAllBytes(path).AsSpan().SequenceEqual(copy));
    }
}
