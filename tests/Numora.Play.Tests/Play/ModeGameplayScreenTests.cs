/*
 * Plays whole levels through the real screen: leaving and resuming, resetting, solving, and moving
 * on to the next one. The tests act with taps and drags, then compare the board with the saved
 * relax record, which outlives a screen. The longest one makes parts of the level's end fail and
 * checks that coins, progress and the remaining parts are still served once. Game time moves only
 * when a test advances it, so the waits between steps decide what has already happened.
 */
using System.Numerics;
using Engine.Scene;
using Numora.Board;
using Numora.BonusPuzzle;
using Numora.Jigsaw;
using Numora.Jigsaw.Saving;
using Numora.Play.Hints;
using Numora.Play.Screens;
using Numora.Play.Series;
using Numora.Race;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Leaderboards;
using Tolvane.Races;
using Tolvane.Screens;

namespace Numora.Tests.Play;

public sealed class ModeGameplayScreenTests : LevelRun
{
    private const string Race = "race";
    private const string Jigsaw = "jigsaw";
    private const string Quiz = "bonus puzzle";

    /// <summary>By then every feature is open.</summary>
    private const int LevelWithAll = 61;

    /// <summary>
    /// Looked up on each use, so it also gives the current record after a level has been reopened.
    /// </summary>
    private static LevelProgressData Record => DependencyProvider.TryGetInstance<LevelProgressManager>()!.LevelDataObject.RelaxLevelProgress;

    /// <summary>
    /// Empty cells leave their separator behind, so the text fixes where a value stands as well as
    /// what it is.
    /// </summary>
    private static string Values => string.Join(' ', Board.GridController.InputCells.Select(cell => cell.Value));

    [Fact]
    public void A_board_that_was_left_goes_on_with_its_moves()
    {
        Open(LevelMode.Relax, 12);
        Place(2);
        Misplace();
        var (values, mistakes) = (Values, Record.TotalMistakesMade);
        Tracks.Rows.Clear();
        Open(LevelMode.Relax, 12);
        Assert.Equal((values, mistakes), (Values, Record.TotalMistakesMade));
        // A start row would mean that the level had begun anew instead of being resumed.
        Assert.DoesNotContain(Tracks.Rows, row => row.Contains(" start ", StringComparison.Ordinal));

        Game.Tap("Controls/undo");
        Game.Advance(1);
        Game.Tap("Controls/undo");
        Game.Advance(1);
        // Three tiles were laid before the board was left. Two undos leave one, so the history of
        // moves must have come back with the board.
        Assert.Equal(1, Board.GridController.InputCells.Count(cell => !string.IsNullOrEmpty(cell.Value)));
    }

    [Fact]
    public void A_level_whose_saved_copy_is_damaged_is_the_shipped_one()
    {
        Open(LevelMode.Relax, 12);
        var sound = Board.Level.GridData.Select(cell => cell.Value).ToList();
        // Only the saved copy is spoiled. On reopening, the values must match those read before
        // the damage.
        Record.PuzzleLevelData!.GridData[^1].Value = "999";
        Open(LevelMode.Relax, 12);
        Assert.Equal(sound, Board.Level.GridData.Select(cell => cell.Value));
    }

    [Fact]
    public void The_praise_is_written_from_nothing()
    {
        Open(LevelMode.Relax, 12);
        var praise = ((ModeGameplayScreen)Screen).OutroTextView;
        praise.ShowOutroText("Perfect!");
        // No time has passed since the call, so a letter that is visible here would flash up
        // before its animation.
        Assert.All(praise.OutroText.Characters, letter => Assert.Equal(0, letter.Opacity));
    }

    [Fact]
    public void Reset_begins_the_same_level_anew()
    {
        Open(LevelMode.Relax, 5);
        var level = Board.Level;
        Place(1);
        Misplace();
        Game.Advance(30);
        Game.Tap("Controls/hint");
        Game.Advance(2);
        Game.Tap("Controls/reset");
        Game.Advance(1);
        Game.Tap("Cancel");
        // The tiles of the right move, the wrong one and the hint are still out, so cancelling has
        // kept the board.
        Assert.True(Board.RackController.GetCurrentRackElementsCount() < Board.RackController.TotalTilesInRack - 1);
        Game.Advance(1);
        Game.Tap("Controls/reset");
        Game.Advance(1);
        Game.Tap("Start over/Face/Start over");
        AwaitBoard();
        // Level 5 has index 4, because the index counts from zero.
        Assert.Equal((4, 0, 0), (Screen.LevelIndex, Record.TotalMistakesMade, Record.LeaderBoardStars));
        // The hint survives the reset, as it was paid for. It is the one filled cell; in the
        // others both texts are empty.
        Assert.Single(Board.GridController.InputCells, cell => cell.powerupUsedValue.Length > 0);
        Assert.All(Board.GridController.InputCells, cell => Assert.Equal(cell.powerupUsedValue, cell.Value));
        Assert.Equal(level.GridData.Select(cell => cell.Value), Board.Level.GridData.Select(cell => cell.Value));
        // More than 30 seconds had been played before the reset, so a small value shows that the
        // clock began again.
        Assert.InRange(Record.GetTimeSpentOnGameBoardInSeconds, 0, 3);
    }

    [Fact]
    public void Only_the_players_own_hand_makes_mistakes()
    {
        Open(LevelMode.Relax, 1);
        // The last cell of an equation shows what is wrong with it.
        while (Record.TotalMistakesMade == 0)
            Misplace();
        var mistakes = Record.TotalMistakesMade;
        var wrong = Board.GridController.InputCellViews.First(cell => cell is { Cell.CellState: EquationState.Incorrect, DraggableTile: not null });
        // Dropping the tile on the undo button takes it off the board. The following undo lays it
        // back on its wrong cell, yet neither that nor the hint may raise the count of mistakes.
        Game.Drag(wrong.DraggableTile!.Node, Game.Find("Controls/undo"));
        Game.Advance(1);
        Assert.Null(wrong.DraggableTile);
        Game.Tap("Controls/undo");
        Game.Advance(1);
        Assert.Equal(EquationState.Incorrect, wrong.Cell.CellState);
        Game.Tap("Controls/hint");
        Game.Advance(4);
        Assert.Equal(mistakes, Record.TotalMistakesMade);
    }

    [Fact]
    public void A_solved_board_cannot_be_touched_again()
    {
        Open(LevelMode.Relax, 2);
        var screen = Screen;
        Place();
        Game.AdvanceUntil(() => screen.IsLevelCompleted);
        // This signal asks for touch to be given back, as the end of a hint does. The cover must
        // stay up once the level is complete.
        DependencyProvider.TryGetInstance<SignalBus>()!.Fire(new TouchInteractionSignal(TouchInteractionEnum.EnableTouch));
        Assert.True(screen.TouchAvoider.ActiveSelf);
        Game.Press(Engine.Input.Key.Escape);
        Assert.Same(screen, ScreenManager.GetTopScreen());
    }

    [Fact]
    public void A_hand_that_holds_a_tile_cannot_break_a_solved_board()
    {
        Open(LevelMode.Relax, 2);
        var screen = Screen;
        var cells = Board.GridController.InputCellViews;
        // One cell stays open, so that the winning tile can be sent on its way by two taps while
        // another tile is seized.
        Place(cells.Count() - 1);
        var last = cells.First(cell => cell.DraggableTile == null);
        Game.Tap(last.Node);
        Game.Tap(Board.RackController.GetTileInRack(new Solution(Board.Level)[last.Cell])!.DraggableTileView.Node);
        var held = cells.First(cell => cell.DraggableTile != null);
        var place = new Vector2(held.Node.Rect.WorldCentre.X, held.Node.Rect.WorldCentre.Y);
        // The finger goes down before the level counts as completed and moves afterwards, so
        // blocking new touches alone would not protect the held tile.
        Game.Press(place);
        Game.AdvanceUntil(() => screen.IsLevelCompleted);
        Game.MoveTo(place, new Vector2(600, 100));
        Assert.NotEmpty(held.Cell.Value!);
        Game.Release(new Vector2(600, 100));
        Assert.NotNull(held.DraggableTile);
    }

    /// <summary>Rewards, a helper and one more fail at once; whoever else takes part in a level's end gets his share.</summary>
    [Theory]
    [InlineData("first listener")]
    [InlineData("last listener")]
    [InlineData(Race)]
    [InlineData(Jigsaw)]
    [InlineData(Quiz)]
    public void A_level_counts_and_pays_once_and_leads_on_whatever_fails_at_its_end(string failing)
    {
        // Hear notes what a listener finds when the signal arrives. Its mistakes and coins show
        // that the reward was booked before, and the record reset after, the listeners were
        // called.
        var signals = DependencyProvider.Get<SignalBus>();
        var found = (Mistakes: 0, Coins: 0);
        void Hear(LevelCompleteSignal signal)
        {
            found = (Record.TotalMistakesMade, Coins);
            if (failing.EndsWith("listener", StringComparison.Ordinal))
                throw new InvalidOperationException();
        }

        // The reward view throws when it is built, in every case of this theory.
        Game.Host.Content.Register(RewardTemplates.Level, new Template<Component>(() => throw new InvalidOperationException()));
        Player.SetLevelIndex(LevelWithAll - 1, LevelMode.Relax);
        Assert.True(DependencyProvider.Get<DesertRaceController>().TryStartRace(target: 8));
        DependencyProvider.Get<QivJigsawController>().JoinEvent();
        // Signal listeners are registered before or after the screen opens, to put the failing one
        // ahead of or behind those the screen adds.
        if (failing != "last listener")
            signals.Register<LevelCompleteSignal>(Hear);
        Open(LevelMode.Relax, LevelWithAll);
        if (failing == "last listener")
            signals.Register<LevelCompleteSignal>(Hear);
        Screen.HintPowerUp = null!;
        // Taken before the solve: one coin is due for each equation. The screen is kept to tell it
        // from its successor.
        var (screen, coins) = (Screen, Coins + Board.GridController.AllEquations.Count);
        // Without a mistake, a record that was reset too early would look the same as one that was
        // not.
        while (Record.TotalMistakesMade == 0)
            Misplace();
        Break(failing);
        Place();
        // Announces the finished board a second time; the coins and the level count below must not
        // grow from it.
        Board.Verifier.Announce();
        Game.AdvanceUntil(() => HasNextBoard(screen), 20);
        // The solved level 61 had index 60, so index 61 is the next one, and its mistakes start at
        // zero.
        Assert.Equal((coins, 1, LevelWithAll, 0), (Coins, Player.TotalDifficultyLevelsCompleted, Screen.LevelIndex, Record.TotalMistakesMade));
        Assert.True(found.Mistakes > 0 && found.Coins == coins);
        Assert.All(new[] { Race, Jigsaw, Quiz }.Where(part => part != failing), part => Assert.True(HasShare(part), part));
    }

    /// <summary>
    /// Past the end of the catalogue the tail repeats. Relax has 1000 entries and comes back to
    /// entry 603, so 397 entries, 603 to 999, go round: level 1001 gives 603, and so does 1001 +
    /// 397 = 1398.
    /// </summary>
    [Theory]
    [InlineData("relax", 1000, 999)]
    [InlineData("relax", 1001, 603)]
    [InlineData("relax", 1398, 603)]
    [InlineData("expert", 201, 30)]
    public void After_the_last_level_later_ones_come_again(string series, int level, int entry)
    {
        Open(Enum.Parse<LevelMode>(series, ignoreCase: true), level);
        var expected = Gallery.Boards.LevelFiles.Shipped(series, entry);
        Assert.Equal(expected.GridData.Select(cell => cell.Value), Board.Level.GridData.Select(cell => cell.Value));
        // The repeated board still carries the player's own level number, not that of the entry it
        // came from.
        Assert.Equal(level - 1, Board.Level.LevelIndex);
    }

    /// <summary>Takes away what the part works with.</summary>
    private static void Break(string part)
    {
        // The race and the jigsaw lose a list in their saved data, and the quiz gets a listener
        // that throws on unlocking. The two listener cases match no branch and change nothing
        // here.
        var files = DependencyProvider.Get<CommonDataHandler>();
        if (part == Race)
            ((RiverRaceFileHandler)files.TryGetRegisteredFileHandler(typeof(RiverRaceFileHandler))!).Change(race => race.RankList = null!);
        else if (part == Jigsaw)
            ((QivJigsawFileHandler)files.TryGetRegisteredFileHandler(typeof(QivJigsawFileHandler))!).Change(jigsaw => jigsaw.RelaxModeJigsawPieces = null!);
        else if (part == Quiz)
            DependencyProvider.Get<SignalBus>().Register<BonusPuzzleLifetimeUnlockSignal>(_ => throw new InvalidOperationException());
    }

    /// <summary>Whether the solved level has counted for that part of the game.</summary>
    private static bool HasShare(string part) => part switch
    {
        Race => DependencyProvider.Get<DesertRaceController>().DesertRaceLeaderboardManager!.GetPlayerScore() == 1,
        Jigsaw => DependencyProvider.Get<QivJigsawController>().GetTotalJigsawPiecesCollected() > 0,
        _ => DependencyProvider.Get<BonusPuzzleLeaderboardManager>().CurrentState != LeaderboardState.Locked,
    };

    /// <summary>Now and then the game asks something on the way.</summary>
    private static bool HasNextBoard(BaseGameplayScreen solved)
    {
        (ScreenManager.GetPopupIfAnyOpen() as QuorrelPopup)?.Close();
        // A screen without a board is still loading, and the solved one may still be on top, so
        // both are passed over. The popup is closed on each poll, or it would stay on top and the
        // wait would run out.
        return ScreenManager.GetTopScreen() is BaseGameplayScreen { Board: not null } next && next != solved;
    }
}
