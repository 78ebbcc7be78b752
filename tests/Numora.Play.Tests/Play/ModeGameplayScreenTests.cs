using System.Numerics;
using Engine.Scene;
using Numora.Board;
using Numora.Play.Hints;
using Numora.Play.Screens;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Tests.Play;

public sealed class ModeGameplayScreenTests : LevelRun
{
    private static LevelProgressData Record => DependencyProvider.TryGetInstance<LevelProgressManager>()!.LevelDataObject.RelaxLevelProgress;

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
        Assert.DoesNotContain(Tracks.Rows, row => row.Contains(" start ", StringComparison.Ordinal));

        Game.Tap("Controls/undo");
        Game.Advance(1);
        Game.Tap("Controls/undo");
        Game.Advance(1);
        Assert.Equal(1, Board.GridController.InputCells.Count(cell => !string.IsNullOrEmpty(cell.Value)));
    }

    [Fact]
    public void A_level_whose_saved_copy_is_damaged_is_the_shipped_one()
    {
        Open(LevelMode.Relax, 12);
        var sound = Board.Level.GridData.Select(cell => cell.Value).ToList();
        Record.PuzzleLevelData!.GridData[^1].Value = "999";
        Open(LevelMode.Relax, 12);
        Assert.Equal(sound, Board.Level.GridData.Select(cell => cell.Value));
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
        Assert.True(Board.RackController.GetCurrentRackElementsCount() < Board.RackController.TotalTilesInRack - 1);
        Game.Advance(1);
        Game.Tap("Controls/reset");
        Game.Advance(1);
        Game.Tap("Start over/Face/Start over");
        AwaitBoard();
        Assert.Equal((4, 0, 0), (Screen.LevelIndex, Record.TotalMistakesMade, Record.LeaderBoardStars));
        Assert.Single(Board.GridController.InputCells, cell => cell.powerupUsedValue.Length > 0);
        Assert.All(Board.GridController.InputCells, cell => Assert.Equal(cell.powerupUsedValue, cell.Value));
        Assert.Equal(level.GridData.Select(cell => cell.Value), Board.Level.GridData.Select(cell => cell.Value));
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
        Game.Tap("Controls/undo");
        Game.Advance(1);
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
        Place(cells.Count() - 1);
        var last = cells.First(cell => cell.DraggableTile == null);
        Game.Tap(last.Node);
        Game.Tap(Board.RackController.GetTileInRack(new Solution(Board.Level)[last.Cell])!.DraggableTileView.Node);
        var held = cells.First(cell => cell.DraggableTile != null);
        var place = new Vector2(held.Node.Rect.WorldCentre.X, held.Node.Rect.WorldCentre.Y);
        Game.Press(place);
        Game.AdvanceUntil(() => screen.IsLevelCompleted);
        Game.MoveTo(place, new Vector2(600, 100));
        Assert.NotEmpty(held.Cell.Value!);
        Game.Release(new Vector2(600, 100));
        Assert.NotNull(held.DraggableTile);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_level_counts_and_pays_once_and_leads_on_whatever_fails_at_its_end(bool failsLast)
    {
        var signals = DependencyProvider.Get<SignalBus>();
        var found = (Mistakes: 0, Coins: 0);
        void Fail(LevelCompleteSignal signal)
        {
            found = (Record.TotalMistakesMade, Coins);
            throw new InvalidOperationException();
        }

        Game.Host.Content.Register(RewardTemplates.Level, new Template<Component>(() => throw new InvalidOperationException()));
        if (!failsLast)
            signals.Register<LevelCompleteSignal>(Fail);
        Open(LevelMode.Relax, 2);
        if (failsLast)
            signals.Register<LevelCompleteSignal>(Fail);
        Screen.HintPowerUp = null!;
        var (screen, coins) = (Screen, Coins + Board.GridController.AllEquations.Count);
        while (Record.TotalMistakesMade == 0)
            Misplace();
        Place();
        Board.Verifier.Announce();
        Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is BaseGameplayScreen { Board: not null } next && next != screen, 20);
        Assert.Equal((coins, 1, 2, 0), (Coins, Player.TotalDifficultyLevelsCompleted, Screen.LevelIndex, Record.TotalMistakesMade));
        Assert.True(found.Mistakes > 0 && found.Coins == coins);
    }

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
        Assert.Equal(level - 1, Board.Level.LevelIndex);
    }
}
