using System.Numerics;
using Numora.Constants;

namespace Numora.Board;

/// <summary>
/// Where the cells and the slots of the rack lie, and how large they are: everything follows from the room and the
/// level. Lengths are canvas units, y runs up.
/// </summary>
internal sealed partial record BoardLayout
{
    public const float MaxCell = 120;
    public const float MaxCellLarge = 145;

    /// <summary>Free beside the cells, both sides together.</summary>
    private const float CellMargin = 60;
    private const float Between = GameConstants.DISTANCE_BETWEEN_RACK_AND_BOARD;
    private const float TrayMargin = 60;
    private const float AboveSlots = 38;
    private const float BelowSlots = 42;

    private BoardLayout(BoardRoom room, BoardNeeds level, RackGrid rack)
    {
        Rows = level.Rows;
        Columns = level.Columns;
        Rack = rack;
        CellsHeight = room.TrayBeside ? room.Height : room.Height - Between - rack.Height;
        CellSize = room.TrayBeside ? BesideCell(room, level) : CellAbove(room, level);
        SlotRows = (int)MathF.Ceiling(level.Tiles / (float)rack.PerRow);
        SlotColumns = Math.Min(level.Tiles, rack.PerRow);
        TrayWidth = room.TrayBeside ? room.RackWidth : Math.Max(room.RackWidth, SlotsWidth + TrayMargin);
    }

    /// <summary>Cells are squares.</summary>
    public float CellSize { get; }

    public float TileSize => Rack.Tile;

    /// <summary>Height of the area whose middle the cells take.</summary>
    public float CellsHeight { get; }

    /// <summary>Height of the rack's area, at the lower end of the room.</summary>
    public float RackHeight => Rack.Height;

    /// <summary>Height of the tray, in the middle of the rack's area.</summary>
    public float TrayHeight => SlotsHeight + AboveSlots + BelowSlots;

    public float TrayWidth { get; }

    /// <summary>How far the slots stand above the middle of the tray.</summary>
    public static float SlotsRise => (BelowSlots - AboveSlots) / 2;

    public int TilesPerRow => Rack.PerRow;

    private int Rows { get; }

    private int Columns { get; }

    private int SlotRows { get; }

    private int SlotColumns { get; }

    private RackGrid Rack { get; }

    private float SlotsWidth => SlotColumns * (Rack.Tile + Rack.Gap) - Rack.Gap;

    private float SlotsHeight => SlotRows * (Rack.Tile + Rack.Gap) - Rack.Gap;

    public static BoardLayout For(BoardRoom room, BoardNeeds level)
    {
        // A level without tiles keeps an empty row: a tray is expected there.
        level = level with { Tiles = Math.Max(1, level.Tiles) };
        var rack = room.TrayBeside ? BesideRack(room, level)
            : level.LargeFont ? LargeRack(room, level)
            : StandardRack(room, level);
        return new BoardLayout(room, level, rack);
    }

    /// <summary>A difference that nobody sees, and that needs no new pictures.</summary>
    public bool IsCloseTo(BoardLayout other) =>
        TilesPerRow == other.TilesPerRow && Math.Abs(CellSize - other.CellSize) < 1 && Math.Abs(TileSize - other.TileSize) < 1
        && CellsHeight == other.CellsHeight && TrayWidth == other.TrayWidth;

    /// <summary>The middle of a cell, from the middle of the cells' area.</summary>
    public Vector2 Cell(int row, int column) => new(
        CellSize * (column + 0.5f - Columns / 2f),
        CellSize * (Rows / 2f - row - 0.5f));

    /// <summary>The middle of a slot, from the middle of all slots; they fill row by row from the left.</summary>
    public Vector2 Slot(int index) => new(
        index % Rack.PerRow * (Rack.Tile + Rack.Gap) - (SlotsWidth - Rack.Tile) / 2,
        (SlotsHeight - Rack.Tile) / 2 - index / Rack.PerRow * (Rack.Tile + Rack.Gap));

    private float CellAbove(BoardRoom room, BoardNeeds level) => Math.Min(
        Math.Min((room.Width - CellMargin) / Columns, (CellsHeight - CellMargin) / Rows),
        level.LargeFont ? MaxCellLarge : MaxCell);

    private sealed record RackGrid(float Tile, float Gap, int PerRow, float Height);
}
