using Engine.Hosting;
using Engine.Scene;
using Tolvane.Core;

namespace Numora.Board;

/// <summary>The board's place on a level screen: what cells and tiles are made from, and where they go.</summary>
internal sealed class GamePlayReferencesProvider : Component
{
    public required ITemplate EmptyCellTemplate { get; init; }

    public required ITemplate InputCellTemplate { get; init; }

    public required ITemplate FixedCellTemplate { get; init; }

    /// <summary>For signs, which lie lower than numbers and have a link.</summary>
    public required ITemplate SignCellTemplate { get; init; }

    public required ITemplate ResultCellTemplate { get; init; }

    public required ITemplate DraggableTileTemplate { get; init; }

    public required Node CellsContainer { get; init; }

    /// <summary>The slots lie around its middle.</summary>
    public required Node RackContainer { get; init; }

    /// <summary>Above everything on the board: tiles on their way.</summary>
    public required Node DraggableTileContainer { get; init; }

    public required Node GameBoardRectNode { get; init; }

    public required Node RackRectNode { get; init; }

    public required Node CellsContainerRectNode { get; init; }

    public required RackTray RackTray { get; init; }

    public Node? GameBoardW2ECoinButton { get; set; }

    public ITemplate? W2EBubble { get; set; }

    /// <summary>The largest share of the board's area that the cells take beside a large font.</summary>
    public float MaxGameboardScreenPercentage { get; init; } = 0.7f;

    public BoardRoom Room
    {
        get
        {
            var (stage, trayWidth) = (GameHost.Require().Stage, RackRectNode.Rect.Width);
            if (!stage.IsWide)
                return new(GameBoardRectNode.Rect.Width, GameBoardRectNode.Rect.Height, trayWidth, MaxGameboardScreenPercentage);

            var (width, height, _, _) = WideLevel.CellsRoom(stage.Frame);
            return new(width, height, trayWidth, TrayBeside: true);
        }
    }

    // All cells and tiles lie below this node and are gone before it.
    protected override void OnDestroyed() => DependencyProvider.TryGetInstance<TileRegistry>()?.ForgetDestroyed();
}
