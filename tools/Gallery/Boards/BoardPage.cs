/*
 * Runs one level as a page component: its creation starts the managers one after another and then
 * builds the board with its title, undo and hint buttons. The start is asynchronous, so the board
 * stays null until the last manager is ready; PlaySome and CarryLastTile wait for that before they
 * touch it. Later managers find earlier ones in the shared dictionary, other code finds them
 * through the global bindings, and the bindings are undone when the page goes.
 */
using Engine.Hosting;
using Engine.Scene;
using Numora.Board;
using Numora.Look.Widgets;
using Tolvane.Core;
using Tolvane.Core.LifeCycle;
using Tolvane.Data;
using Tolvane.Preferences;

namespace Gallery.Boards;

/// <summary>Any level over its landscape, to be played with the pointer.</summary>
internal sealed partial class BoardPage : Component
{
    private readonly Dictionary<Type, IManager> _managers = [];
    private PlayableBoard? _board;

    /// <summary>Null until its managers have started.</summary>
    public PlayableBoard? Board => _board;

    public required PuzzleLevelData Level { get; init; }

    public required string Title { get; init; }

    public bool IsDaily { get; init; }

    public bool HasLargeFont { get; init; }

    protected override async void OnCreated()
    {
        // Nobody can await an async void method, so a failed start has to be caught and reported
        // here.
        try
        {
            await Start(new SignalBus());
            await Start(new OrrinLifeCycleHandler());
            await Start(new CommonDataHandler());
            var preferences = new CommonPrefsManager();
            await Start(preferences);
            // Set before the font size manager starts, so that it finds the choice already made.
            preferences.LargeFontEnabled = HasLargeFont;
            await Start(new CellFontSizeManager());
            await Start(new TileRegistry());
            Build();
        }
        catch (Exception exception)
        {
            GameHost.Report(exception, this);
        }
    }

    protected override void OnDestroyed()
    {
        // Null if the page goes before the start has finished. The board goes first, while the
        // managers are still bound.
        _board?.Dispose();
        DependencyProvider.UnBindAllInstances();
    }

    private void Build()
    {
        _board = new PlayableBoard(Node, Level, new LevelProgressData(), IsDaily);
        _board.Rack.AnimateAndShowRackElements();
        Texts.Centred(Node, "", Lettering.Scene(92), 0, 108, 600).WideRight(-WideLevel.Column / 2, WideLevel.FirstRow).Raw().Text = Title;
        var undo = Buttons.Square(Node, "undo", -462, 2130, 132).WideLeft(WideLevel.RailX, WideLevel.RailFoot);
        undo.DoOnClick += _board.Touch.DoUndo;
        _board.Touch.SetUndoButton(undo);
        Buttons.Square(Node, "hint", 462, 2130, 132).WideRight(-WideLevel.Column / 2, WideLevel.RailFoot).DoOnClick += GiveHint;
        // PlayableBoard.OnLevelComplete fires this signal on the same bound bus.
        DependencyProvider.TryGetInstance<SignalBus>()?.Register<LevelCompleteSignal>(_ => Texts.Centred(Node, "Solved!", Lettering.Scene(148), 0, 1700, 900).Raw());
    }

    /// <summary>Fills the first empty cell.</summary>
    private void GiveHint()
    {
        // Nothing happens when all cells are filled or the rack has no tile with the solution of
        // the first empty cell.
        var cell = _board!.Grid.InputCellViews.FirstOrDefault(view => string.IsNullOrEmpty(view.Cell.Value));
        if (cell != null && _board.Rack.GetTileInRack(SolutionOf(cell)) is { } tile)
            _board.Touch.PerformHintPowerUpCellAction(tile.DraggableTileView, cell, ActionSource.NormalHintPowerup);
    }

    /// <summary>Each needs only those before it.</summary>
    private async Task Start<T>(T manager)
        where T : class, IManager
    {
        manager.SetDependencies(_managers);
        // The key is the static type of the argument, so a second manager of the same type would
        // throw. Binding waits for Initialize, so a lookup finds only started managers.
        _managers.Add(typeof(T), manager);
        await manager.Initialize();
        DependencyProvider.BindInstance(manager);
    }
}
