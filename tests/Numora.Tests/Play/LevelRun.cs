/*
 * Starts the whole game for tests that play levels, and gives them shortcuts to the board, the
 * player and the inventory. The constructor writes the progress file, starts the game, waits for
 * the boot to end and only then puts in the fake ads and the recorder. After that a test calls
 * Open, which waits for a board that can be played, and then Place or Misplace, which drag tiles
 * from the rack to cells. Screen and Board look at the top screen on each read, so they need a
 * gameplay screen there.
 */
using Engine.Hosting;
using Engine.Hosting.Headless;
using Engine.Scene;
using Numora.Board;
using Numora.Economy;
using Numora.Play;
using Numora.Play.Hints;
using Numora.Play.Screens;
using Tests.Shared;
using Tolvane.Boot;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Screens;
using Tolvane.Tests;

namespace Numora.Tests.Play;

/// <summary>The whole game, past its first steps, with ads and telemetry that a test can look into.</summary>
public abstract class LevelRun : GameTest
{
    protected LevelRun()
        : base(new HeadlessOptions { Size = new(118, 256) })
    {
        var saves = Directory.CreateDirectory(Path.Combine(Game.DataFolder, "saves")).FullName;
        // Must be written before the start, so that the game finds the first steps already taken.
        SafeFile.WriteAllText(Path.Combine(saves, "player_progress.txt"), """{ "ftues": true }""");
        NumoraGame.Start(Game.Host);
        Game.AdvanceUntil(() => LoadingBar.FiredUiEvent && BootDependencyEvents.BootDependenciesBoundSignal == null);
        Game.Advance(1);
        // Replaced after the boot, which could otherwise bind its own ads over these.
        DependencyProvider.ReplaceInstance<AdsManager>(Ads);
        Tracks = new RecordedTracks();
    }

    internal FakeAds Ads { get; } = new();

    internal RecordedTracks Tracks { get; }

    internal static BaseGameplayScreen Screen => (BaseGameplayScreen)ScreenManager.GetTopScreen()!;

    internal static BoardInPlay Board => Screen.Board!;

    internal static PlayerProgressManager Player => DependencyProvider.TryGetInstance<PlayerProgressManager>()!;

    internal static int Coins => Count(NumoraInventory.Coins);

    internal static int Count(InventoryItemEnum item) => DependencyProvider.TryGetInstance<InventoryManager>()!.GetCountForItem(item);

    /// <summary>
    /// Sets the count by adding the difference, which may be negative: with 5 owned and 2 wanted,
    /// it adds -3.
    /// </summary>
    internal static void Own(InventoryItemEnum item, int count) =>
        DependencyProvider.TryGetInstance<InventoryManager>()!.AddToInventory(item, count - Count(item), "test");

    /// <param name="level">From 1.</param>
    internal void Open(LevelMode mode, int level, bool isRestart = false)
    {
        // Levels are counted from 0 in the data, so level 1 is passed as 0.
        var opened = ScreenManager.OpenScreenAsync<ModeGameplayScreen>(new ModeGameplayScreenData(level - 1, mode, isRestart));
        Game.Finish(opened);
        AwaitBoard();
    }

    internal void AwaitBoard()
    {
        // A board alone is not enough: the intro must be over, and a level just completed does not
        // count, so the wait also works between two levels.
        Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is BaseGameplayScreen { Board: not null, IsIntroCompleted: true, IsLevelCompleted: false });
        Game.Advance(1);
    }

    /// <summary>Drags tiles where they belong, in the order of the board.</summary>
    internal void Place(int tiles = int.MaxValue)
    {
        var (board, solution) = (Board, new Solution(Board.Level));
        // The list is fixed before the first drag, because each drag changes the cell values that
        // the filter reads. Cells with a wrong value are picked as well as empty ones, and each
        // needs its number in the rack.
        foreach (var cell in board.GridController.InputCellViews.Where(cell => cell.Cell.Value != solution[cell.Cell]).Take(tiles).ToList())
            Drag(board.RackController.GetTileInRack(solution[cell.Cell])!, cell);
    }

    /// <summary>Puts a tile into a cell where it is wrong.</summary>
    internal void Misplace()
    {
        var (board, solution) = (Board, new Solution(Board.Level));
        var cell = board.GridController.InputCellViews.First(cell => string.IsNullOrEmpty(cell.Cell.Value));
        // The rack's text lists its tiles between commas, with the number after the colon. The
        // first number that differs from the solution is taken, so the rack must hold at least one
        // such tile.
        var wrong = board.RackController.ToString().Split(',').Select(tile => tile.Split(':')[1]).First(number => number != solution[cell.Cell]);
        Drag(board.RackController.GetTileInRack(wrong)!, cell);
    }

    private protected void Drag(DraggableTile tile, InputCellView cell)
    {
        Drag(tile.DraggableTileView.Node, cell.Node);
        // Gives the dropped tile time to arrive before the next step reads the board.
        Game.Advance(0.3);
    }

    private void Drag(Node tile, Node cell) => Game.Drag(tile, cell, 0.1);
}
