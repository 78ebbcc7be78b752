/*
 * Puts a newer saved game into the cloud folder while a level is open and checks that it is taken
 * over only after the player leaves. The level is opened first, WriteCopy then changes the
 * archive, and three minutes of play follow before Escape is pressed.
 */
using System.IO.Compression;
using Engine.Hosting.Headless;
using Engine.Input;
using Numora.Board;
using Numora.Play.Series;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Tests.Boot;

public sealed class LateCopyTests : LevelRun
{
    [Fact]
    public void A_saved_game_that_arrives_while_somebody_plays_waits_until_he_leaves_the_level()
    {
        Open(LevelMode.Relax, 1);
        WriteCopy();
        for (var second = 0; second < 180; second++)
        {
            // A key every 30 seconds shows that somebody is still playing.
            if (second % 30 == 0)
                Game.Press(Key.A);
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
            // An archive can hold two entries of one name, so the old one has to go first.
            archive.GetEntry(name)?.Delete();
            using var entry = new StreamWriter(archive.CreateEntry(name).Open());
            entry.Write(text);
        }
    }
}
