using Engine.Hosting;
using Engine.Hosting.Headless;
using Newtonsoft.Json.Linq;

namespace Playtest;

/// <summary>Players who have taken their first steps begin at the home screen.</summary>
internal static class KnownPlayer
{
    private const string SeenAll = """
        {
          "dc_unlock_ftue_seen": true, "duels_unlock_ftue_seen": true, "jigsaw_ftue_last_seen_event_index": 9999,
          "bonus_puzzle_ftue_seen": true, "bonus_puzzle_ftue_intro_seen": true
        }
        """;

    /// <summary>Before the start.</summary>
    public static void SkipFirstSteps(this HeadlessGame game) => SkipFirstSteps(game.DataFolder);

    /// <summary>A player who has saved before stays as he is.</summary>
    /// <param name="dataFolder">The player's folder.</param>
    /// <param name="levels">Relax levels behind him.</param>
    /// <param name="knowsFeatures">Nor is a feature explained to him when it opens.</param>
    public static void SkipFirstSteps(string dataFolder, int levels = 0, bool knowsFeatures = true)
    {
        var saves = Directory.CreateDirectory(Path.Combine(dataFolder, "saves")).FullName;
        var progress = Path.Combine(saves, "player_progress.txt");
        if (File.Exists(progress))
            return;

        SafeFile.WriteAllText(progress, $$"""{ "ftues": true, "rli": {{levels}} }""");
        if (knowsFeatures)
            SafeFile.WriteAllText(Path.Combine(saves, "ftue_progress.txt"), SeenAll);
    }

    /// <summary>Gives the player the makers' tools, from the first start on.</summary>
    public static void MakeSuperUser(string dataFolder)
    {
        var file = Path.Combine(Directory.CreateDirectory(Path.Combine(dataFolder, "saves")).FullName, "userData.txt");
        var user = File.Exists(file) ? JObject.Parse(File.ReadAllText(file)) : [];
        user["isu"] = true;
        user["gpi"] ??= "MAKE-RSTO-OLS1";
        SafeFile.WriteAllText(file, user.ToString());
        var documents = Directory.CreateDirectory(Path.Combine(dataFolder, "cloud", "documents", "etc")).FullName;
        SafeFile.WriteAllText(Path.Combine(documents, $"{user["gpi"]}.json"), """{ "super_user": true }""");
    }
}
