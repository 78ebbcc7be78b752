using Engine.Hosting;
using Engine.Hosting.Headless;

namespace Numora.Tests;

/// <summary>Players who have taken their first steps begin at the home screen.</summary>
internal static class KnownPlayer
{
    /// <summary>Before the start; a player who has saved before stays as he is.</summary>
    public static void SkipFirstSteps(this HeadlessGame game)
    {
        var progress = Path.Combine(Directory.CreateDirectory(Path.Combine(game.DataFolder, "saves")).FullName, "player_progress.txt");
        if (!File.Exists(progress))
            SafeFile.WriteAllText(progress, """{ "ftues": true }""");
    }
}
