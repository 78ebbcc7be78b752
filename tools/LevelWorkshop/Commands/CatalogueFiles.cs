/*
 * Finds the content folder by climbing from the program's own directory, and turns level files
 * into objects and back. Each key names one JSON file in that folder, holding either a catalogue
 * or a single level.
 */
using Engine.Hosting;
using Newtonsoft.Json;
using Numora.Board;

namespace LevelWorkshop.Commands;

/// <summary>Reads and writes the catalogues of the project's content folder, a level a line.</summary>
internal static class CatalogueFiles
{
    /// <summary>
    /// Set when the class is first used, so outside the project even a read fails at that point.
    /// </summary>
    public static string Folder { get; } = FindFolder();

    public static List<PuzzleLevelData> Read(string key)
    {
        var catalogue = JsonConvert.DeserializeObject<LevelCatalogue>(File.ReadAllText(PathOf(key)))!;
        return Enumerable.Range(0, catalogue.Count).Select(catalogue.Load).ToList();
    }

    /// <summary>A level that stands alone.</summary>
    public static PuzzleLevelData ReadLevel(string key) =>
        JsonConvert.DeserializeObject<PuzzleLevelData>(File.ReadAllText(PathOf(key)))!;

    public static void Write(string key, IEnumerable<PuzzleLevelData> levels)
    {
        Directory.CreateDirectory(Folder);
        // With one level to a line, replacing a level changes one line of the file if the others
        // serialize as before.
        SafeFile.WriteAllText(PathOf(key), $"{{\"levels\":[\n{string.Join(",\n", levels.Select(JsonConvert.SerializeObject))}\n]}}\n");
    }

    private static string PathOf(string key) => Path.Combine(Folder, key + ".json");

    /// <summary>Works from any folder of the project.</summary>
    private static string FindFolder()
    {
        // The solution file marks the root of the project; the levels folder itself need not exist
        // yet, as Write creates it.
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var levels = Path.Combine(folder.FullName, "content", "levels");
            if (File.Exists(Path.Combine(folder.FullName, "Numora.slnx")))
                return levels;
        }

        throw new DirectoryNotFoundException("Run the workshop inside the project.");
    }
}
