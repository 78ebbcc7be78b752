using Engine.Hosting;
using Newtonsoft.Json;
using Numora.Board;

namespace Gallery.Boards;

/// <summary>Levels of the game, and a few that stay as they are, so that their pictures do.</summary>
internal static class LevelFiles
{
    /// <param name="catalogue">"relax", "expert", "dc" or "battlemode".</param>
    /// <param name="entry">From 0.</param>
    public static PuzzleLevelData Shipped(string catalogue, int entry)
    {
        var file = Path.Combine(GameHost.Require().ContentFolder, "levels", $"catalogue_{catalogue}.json");
        return JsonConvert.DeserializeObject<LevelCatalogue>(File.ReadAllText(file))!.Load(entry);
    }

    public static PuzzleLevelData Kept(string name) =>
        JsonConvert.DeserializeObject<PuzzleLevelData>(File.ReadAllText(Path.Combine(Album.Expected.Folder, "..", "levels", $"{name}.json")))!;
}
