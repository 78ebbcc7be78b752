/*
 * Plays the tutorial from the first start, without skipping it as other tests do. The constructor
 * starts the game, waits for loading to end and begins recording tracks. TapTwice then leads
 * through the two tapping steps to the one that teaches dragging, where the tests of placing and
 * of the ending take over. The last test breaks the tutorial at its first step instead. The
 * manager properties are looked up on each read.
 */
using System.Numerics;
using Engine.Hosting.Headless;
using Engine.Scene;
using Numora.Board;
using Numora.Chapters;
using Numora.Tutorial;
using Tests.Shared;
using Tolvane.Boot;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Sequences.Actions;
using Tolvane.Tests;

namespace Numora.Tests.Tutorial;

public sealed class FirstStepsTests : GameTest
{
    private readonly RecordedTracks _tracks;

    public FirstStepsTests()
        : base(new HeadlessOptions { Size = new(118, 256) })
    {
        NumoraGame.Start(Game.Host);
        // Both conditions are needed: the loading bar has reported and the boot signal is cleared.
        // Only then are the managers looked up below.
        Game.AdvanceUntil(() => LoadingBar.FiredUiEvent && BootDependencyEvents.BootDependenciesBoundSignal == null);
        _tracks = new RecordedTracks();
        Game.Advance(1);
    }

    private static QuorrelFtueManager Board => DependencyProvider.TryGetInstance<QuorrelFtueManager>()!;

    private static ActionSequenceManager Sequences => DependencyProvider.TryGetInstance<ActionSequenceManager>()!;

    private static bool IsSeen => DependencyProvider.TryGetInstance<PlayerProgressManager>()!.GetFtueSeenStatus();

    [Theory]
    [InlineData(99, true)]
    [InlineData(100, false)]
    public void A_tile_falls_into_its_cell_from_less_than_100_units(float distance, bool isPlaced)
    {
        TapTwice();
        var tile = Board.GetDraggableTile(1).DraggableTileView;
        var cell = Flat(Board.GetInputCellView(1).Node);
        var home = Flat(tile.Node);
        Game.Press(home);
        Game.MoveTo(home, cell);
        // The tile floats beside the pointer.
        var beside = cell - Flat(tile.Node);
        // The tile stays at the pointer less beside, so adding beside puts the tile itself at the
        // wanted distance. If the cell is at (300, 500) and the tile floats at (300, 560), beside
        // is (0, -60). For 99 the pointer goes to (300, 341) and the tile to (300, 401), which is
        // 99 from the cell.
        Game.MoveTo(cell, cell + beside + new Vector2(0, -distance));
        // Makes sure of the distance before the release, so that a wrong offset is not mistaken
        // for a wrong limit.
        Assert.Equal(distance, Vector2.Distance(cell, Flat(tile.Node)), 0.01f);
        Game.Release(cell + beside + new Vector2(0, -distance));
        Game.Advance(0.5);

        Assert.Equal(isPlaced ? "7" : "", Board.GetInputCellView(1).GetCellContent());
        // A tile that misses has to fly back to where it was picked up, within half a unit.
        if (!isPlaced)
            Assert.Equal(0, Vector2.Distance(home, Flat(tile.Node)), 0.5f);
    }

    [Fact]
    public void The_end_opens_the_second_chapter_once()
    {
        TapTwice();
        Game.Drag(Game.Find("TouchZone"), Game.Find("Cells/I_2_4"));
        Game.AdvanceUntil(() => Game.Shows("Start your journey"));
        Game.Advance(1);
        Assert.True(IsSeen);
        // The chapter index counts from 0, so 1 is the second chapter, and it starts with no
        // progress.
        Assert.Equal((1, 0), (DependencyProvider.TryGetInstance<ChaptersProgressManager>()!.ChapterIndex, DependencyProvider.TryGetInstance<ChaptersProgressManager>()!.GetChapterProgress().Progress));
        // Compares the last word of each tutorial row, in order, so a step reported twice or out
        // of turn fails.
        Assert.Equal(
            ["select_cell", "select_number", "drag_number"],
            _tracks.Rows.Where(row => row.StartsWith("dialog ftue ", StringComparison.Ordinal)).Select(row => row.Split(' ')[^1]));
        Assert.Null(Game.Host.Stage.FindAnywhere<FtueGameplayScreen>(inactive: true));

        var button = Game.Find("Start your journey");
        Game.Tap(button);
        // The second tap comes at once, while the first is still being answered. A single track
        // row shows that only one of them counted.
        Game.Tap(button);
        Game.AdvanceUntil(() => Game.Shows("Welcome to Numora"));
        Assert.Single(_tracks.Rows, row => row.EndsWith("start_your_journey", StringComparison.Ordinal));
    }

    /// <summary>Whatever goes wrong: the player gets into the game, and may take the first steps another time.</summary>
    [Fact]
    public void First_steps_that_cannot_go_on_lead_home()
    {
        // Takes the board away from the manager while the sequence is still running, so that the
        // next tap cannot be carried out.
        Board.Forget(((FtueGameplayScreen)Sequences.CurrentlyActiveScreen!).Board);
        Game.Tap("TouchZone");
        Game.AdvanceUntil(() => ScreenManager.GetTopScreenType()?.Name == "HomeScreen");
        // Not marked as seen, which is what leaves the first steps open for another time.
        Assert.False(IsSeen);
        Assert.False(Sequences.IsPlaying);
    }

    /// <summary>
    /// The short wait separates the two taps. The text about dragging shows that both were
    /// accepted, and the last half second lets the board settle before positions are read.
    /// </summary>
    private void TapTwice()
    {
        Game.Tap("TouchZone");
        Game.Advance(0.2);
        Game.Tap("TouchZone");
        Game.AdvanceUntil(() => Game.Shows("You can also drag"));
        Game.Advance(0.5);
    }

    private static Vector2 Flat(Node node) => new(node.Rect.Position.X, node.Rect.Position.Y);
}
