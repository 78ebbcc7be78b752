using System.IO.Compression;
using Engine.Hosting.Headless;
using Engine.Input;
using Numora.Board;
using Numora.Play.Series;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Screens;

namespace Numora.Tests.Boot;

public sealed class LateCopyTests : LevelRun
{
    private static bool HasSeenCopy => DependencyProvider.TryGetInstance<CloudSaveManager>()?.ShouldSaveToCloud() != true;

    /// <summary>The level stood open while the player was at another computer; he is back just when that game arrives.</summary>
    [Fact]
    public void A_saved_game_that_arrives_while_somebody_plays_waits_until_he_leaves_the_level()
    {
        Open(LevelMode.Relax, 1);
        Place(1);
        WriteCopy();
        Game.AdvanceUntil(() => HasSeenCopy, 300);
        Place(1);
        for (var second = 0; second < 40; second++)
        {
            HeadlessGame.AwaitWorkers();
            Game.Advance(1);
        }

        Assert.True(ScreenManager.GetTopScreen() is ModeGameplayScreen, "The level was cut short");

        Game.Press(Key.Escape);
        Game.AdvanceUntil(() => DependencyProvider.TryGetInstance<PlayerProgressManager>()?.GetCurrentLevelIndex(LevelMode.Relax) == 30);
    }

    private void WriteCopy()
    {
        using var archive = ZipFile.Open(Path.Combine(Game.DataFolder, "cloud", "SavedGameData.zip"), ZipArchiveMode.Update);
        foreach (var (name, text) in new[] { ("SavedGameData.txt", """{"scp":5000}"""), ("player_progress.txt", """{"rli":30,"ftues":true}""") })
        {
            archive.GetEntry(name)?.Delete();
            using var entry = new StreamWriter(archive.CreateEntry(name).Open());
            entry.Write(text);
        }
    }
}
