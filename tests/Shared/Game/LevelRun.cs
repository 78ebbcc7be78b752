using Engine.Hosting.Headless;
using Numora.Board;
using Numora.Economy;
using Numora.Play.Hints;
using Numora.Play.Screens;
using Numora.Play.Series;
using Playtest;
using Tests.Shared;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Screens;
using Tolvane.Tests;

namespace Numora.Tests;

/// <summary>The whole game, past its first steps, with ads and telemetry that a test can look into.</summary>
public abstract class LevelRun : GameTest
{
    protected LevelRun()
        : base(new HeadlessOptions { Size = new(118, 256) })
    {
        Game.SkipFirstSteps();
        Game.StartNumora();
        Game.Advance(1);
        DependencyProvider.ReplaceInstance<AdsManager>(Ads);
        Tracks = new RecordedTracks();
    }

    internal PretendedAds Ads { get; } = new();

    internal RecordedTracks Tracks { get; }

    internal static BaseGameplayScreen Screen => (BaseGameplayScreen)ScreenManager.GetTopScreen()!;

    internal static BoardInPlay Board => Screen.Board!;

    internal static PlayerProgressManager Player => DependencyProvider.TryGetInstance<PlayerProgressManager>()!;

    internal static int Coins => Count(NumoraInventory.Coins);

    internal static int Count(InventoryItemEnum item) => DependencyProvider.TryGetInstance<InventoryManager>()!.GetCountForItem(item);

    internal static void Own(InventoryItemEnum item, int count) =>
        DependencyProvider.TryGetInstance<InventoryManager>()!.AddToInventory(item, count - Count(item), "test");

    /// <param name="level">From 1.</param>
    internal void Open(LevelMode mode, int level, bool isRestart = false)
    {
        var opened = ScreenManager.OpenScreenAsync<ModeGameplayScreen>(new ModeGameplayScreenData(level - 1, mode, isRestart));
        Game.Finish(opened);
        AwaitBoard();
    }

    internal void AwaitBoard()
    {
        Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is BaseGameplayScreen { Board: not null, IsIntroCompleted: true, IsLevelCompleted: false });
        Game.Advance(1);
    }

    /// <summary>Drags tiles where they belong, in the order of the board.</summary>
    internal void Place(int tiles = int.MaxValue)
    {
        var (cells, solution) = (Board.GridController.InputCellViews, new Solution(Board.Level));
        while (tiles-- > 0 && cells.FirstOrDefault(cell => cell.Cell.Value != solution[cell.Cell]) is { } cell)
            Drag(FindTile(solution[cell.Cell]!, solution), cell);
    }

    /// <summary>Puts a tile into a cell where it is wrong.</summary>
    /// <param name="unnoticed">Where no equation is finished by it, so that the board does not show it.</param>
    internal void Misplace(bool unnoticed = false)
    {
        var (board, solution) = (Board, new Solution(Board.Level));
        var cell = board.GridController.InputCellViews.First(cell =>
            string.IsNullOrEmpty(cell.Cell.Value) && (!unnoticed || CountOpen(cell.Cell) > 1));
        var wrong = board.RackController.ToString().Split(',').Select(tile => tile.Split(':')[1]).First(number => number != solution[cell.Cell]);
        Drag(board.RackController.GetTileInRack(wrong)!.DraggableTileView, cell);
    }

    /// <summary>Open cells in the equation that lacks least.</summary>
    private static int CountOpen(Cell cell) => new[] { Board.Grid.GetHorizontalEquationCells(cell), Board.Grid.GetVerticalEquationCells(cell) }
        .Where(run => run.Count > 0)
        .Min(run => run.Count(other => string.IsNullOrEmpty(other.Value)));

    /// <summary>In the rack, or in a cell where it is wrong.</summary>
    private static DraggableTileView FindTile(string number, Solution solution) =>
        Board.RackController.GetTileInRack(number)?.DraggableTileView
        ?? Board.GridController.InputCellViews.First(cell => cell.Cell.Value == number && solution[cell.Cell] != number).DraggableTile!;

    private void Drag(DraggableTileView tile, InputCellView cell)
    {
        Game.Drag(tile.Node, cell.Node, 0.1);
        Game.Advance(0.3);
    }
}
