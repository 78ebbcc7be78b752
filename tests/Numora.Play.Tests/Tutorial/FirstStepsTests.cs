/*
 * Plays the first steps of a new player in a small headless window and checks what they leave
 * behind: the placed tile, the seen status, the chapter and the recorded track rows. The
 * constructor starts the game, so a test begins with the tutorial already running. TapTwice leads
 * to the step where a tile can be dragged, and PlayToTheEnd adds the drag and waits for the
 * sequence to stop. Replay starts the sequence again by name and returns the dialog rows of that
 * round.
 */
using System.Numerics;
using Engine.Hosting.Headless;
using Engine.Scene;
using Numora.Board;
using Numora.Chapters;
using Numora.Tutorial;
using Playtest;
using Tests.Shared;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Sequences.Actions;
using Tolvane.Tests;

namespace Numora.Tests.Tutorial;

public sealed class FirstStepsTests : GameTest
{
    private readonly RecordedTracks _tracks;

    /// <summary>
    /// The game is started before the recording begins, and one second passes so that the first
    /// step stands when a test starts.
    /// </summary>
    public FirstStepsTests()
        : base(new HeadlessOptions { Size = new(118, 256) })
    {
        Game.StartNumora();
        _tracks = new RecordedTracks();
        Game.Advance(1);
    }

    /// <summary>
    /// Looked up anew at each use, as are the two below, so no test holds on to an instance.
    /// </summary>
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
        Game.MoveTo(cell, cell + beside + new Vector2(0, -distance));
        Assert.Equal(distance, Vector2.Distance(cell, Flat(tile.Node)), 0.01f);
        Game.Release(cell + beside + new Vector2(0, -distance));
        // Half a second lets the released tile reach its cell or return to where it was picked up;
        // the checks below need it at rest.
        Game.Advance(0.5);

        Assert.Equal(isPlaced ? "7" : "", Board.GetInputCellView(1).GetCellContent());
        if (!isPlaced)
            Assert.Equal(0, Vector2.Distance(home, Flat(tile.Node)), 0.5f);
    }

    [Fact]
    public void What_can_be_touched_stays_in_its_place_when_the_window_changes()
    {
        Game.Resize(118, 320);
        Game.Advance(0.1);
        // The touch zone has to lie on the first cell after the window has grown from 256 to 320
        // in height.
        Assert.Equal(0, Vector2.Distance(Flat(Board.GetInputCellView(0).Node), Flat(Game.Find("TouchZone"))), 0.5f);
    }

    [Fact]
    public void The_end_opens_the_second_chapter_once()
    {
        PlayToTheEnd("Start your journey");
        Assert.True(IsSeen);
        Assert.Equal((1, 0), (DependencyProvider.TryGetInstance<ChaptersProgressManager>()!.ChapterIndex, DependencyProvider.TryGetInstance<ChaptersProgressManager>()!.GetChapterProgress().Progress));
        // The last word of a dialog row names the step, so this checks the steps and their order,
        // with no repeats.
        Assert.Equal(
            ["select_cell", "select_number", "drag_number"],
            _tracks.Rows.Where(row => row.StartsWith("dialog ftue ", StringComparison.Ordinal)).Select(row => row.Split(' ')[^1]));
        Assert.Null(Game.Host.Stage.FindAnywhere<FtueGameplayScreen>(inactive: true));

        // The node is found once and tapped twice in a row. The second tap must not start the
        // journey again, which the single track row below proves.
        var button = Game.Find("Start your journey");
        Game.Tap(button);
        Game.Tap(button);
        Game.AdvanceUntil(() => Game.Shows("Welcome to Numora"));
        Assert.Single(_tracks.Rows, row => row.EndsWith("start_your_journey", StringComparison.Ordinal));
    }

    /// <summary>What listened to the first round must not hear the next one.</summary>
    [Fact]
    public void Every_replay_does_the_same_and_earns_nothing()
    {
        PlayToTheEnd("Start your journey");
        var chapters = DependencyProvider.TryGetInstance<ChaptersProgressManager>()!;
        var progress = chapters.GetChapterProgress();
        // ToList makes both rounds run here, one after the other. Left lazy, the replays would run
        // inside the assertions, and again at each access.
        var rounds = Enumerable.Range(0, 2).Select(_ => Replay()).ToList();
        Assert.Contains("dialog ftue complete", rounds[0]);
        Assert.Equal(rounds[0], rounds[1]);
        Assert.Equal(progress, chapters.GetChapterProgress());
    }

    /// <summary>Whatever goes wrong: the player gets into the game, and may take the first steps another time.</summary>
    [Fact]
    public void First_steps_that_cannot_go_on_lead_home()
    {
        // Once its board is forgotten, the tutorial cannot handle the next tap. It must then stop
        // its sequence and open the home screen without being marked as seen.
        Board.Forget(((FtueGameplayScreen)Sequences.CurrentlyActiveScreen!).Board);
        Game.Tap("TouchZone");
        Game.AdvanceUntil(() => ScreenManager.GetTopScreenType()?.Name == "HomeScreen");
        Assert.False(IsSeen);
        Assert.False(Sequences.IsPlaying);
    }

    private List<string> Replay()
    {
        // Rows of earlier rounds are dropped first, so the result holds this round alone. FindAll
        // returns a new list, which the next Clear leaves untouched.
        _tracks.Rows.Clear();
        Sequences.ExecuteSequence(QuorrelFtueSequence.Name, new SequenceTrackData());
        Game.AdvanceUntil(() => Game.Shows("Tap to select an empty tile"));
        Game.Advance(1);
        PlayToTheEnd("Level complete!");
        return _tracks.Rows.FindAll(row => row.StartsWith("dialog ftue", StringComparison.Ordinal) || row.StartsWith("dialog hand_animation", StringComparison.Ordinal));
    }

    private void PlayToTheEnd(string end)
    {
        TapTwice();
        Game.Drag(Game.Find("TouchZone"), Game.Find("Cells/I_2_4"));
        // Both conditions are needed: the text belongs to what follows the tutorial, while the
        // sequence may still be playing. The text differs between the first round and a replay, so
        // the caller passes it.
        Game.AdvanceUntil(() => !Sequences.IsPlaying && Game.Shows(end));
        Game.Advance(1);
    }

    /// <summary>
    /// Goes through the two tapping steps. The touch zone is looked up by name for each tap, with
    /// 0.2 seconds between them for the next step to set up, and the method ends when the game
    /// offers dragging.
    /// </summary>
    private void TapTwice()
    {
        Game.Tap("TouchZone");
        Game.Advance(0.2);
        Game.Tap("TouchZone");
        Game.AdvanceUntil(() => Game.Shows("You can also drag"));
        Game.Advance(0.5);
    }

    /// <summary>
    /// Drops the depth, so that distances are measured in the plane of the screen.
    /// </summary>
    private static Vector2 Flat(Node node) => new(node.Rect.Position.X, node.Rect.Position.Y);
}
