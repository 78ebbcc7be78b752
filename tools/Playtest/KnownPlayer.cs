using Engine.Hosting;
using Engine.Hosting.Headless;

namespace Playtest;

/// <summary>Players who have taken their first steps begin at the home screen.</summary>
internal static class KnownPlayer
{
    /// <summary>Before the start.</summary>
    public static void SkipFirstSteps(this HeadlessGame game) => SkipFirstSteps(game.DataFolder);

    /// <summary>A player who has saved before stays as he is.</summary>
    /// <param name="dataFolder">The player's folder.</param>
    /// <param name="levels">Relax levels behind him.</param>
    public static void SkipFirstSteps(string dataFolder, int levels = 0)
    {
        var progress = Path.Combine(Directory.CreateDirectory(Path.Combine(dataFolder, "saves")).FullName, "player_progress.txt");
        if (!File.Exists(progress))
            SafeFile.WriteAllText(progress, $$"""{ "ftues": true, "rli": {{levels}} }""");
    }
}
