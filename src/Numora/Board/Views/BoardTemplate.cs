using Engine.Input;
using Engine.Scene;
using Numora.Look.Widgets;

namespace Numora.Board;

/// <summary>The board's place on a level screen, as a rule between the chips and the controls.</summary>
internal static class BoardTemplate
{
    public const float Top = 286;
    public const float Bottom = 1921;
    public const float Width = 1179;
    private const float RackWidth = 1097;

    /// <summary>
    /// Places an empty board, in the middle of wider windows. The lowest part of the screen stays free for a banner, so
    /// that nothing moves when one comes or goes.
    /// </summary>
    public static GamePlayReferencesProvider Place(Node parent, float top = Top, float bottom = Bottom)
    {
        var board = new Node("Board", parent);
        board.Rect.Top(0, (top + bottom) / 2, Width, bottom - top).Wide((rect, _) => rect.Fill());
        var cells = new Node("Cells", board);
        cells.Rect.TopStrip(0, bottom - top).Wide((rect, frame) =>
        {
            var (width, _, x, y) = WideLevel.CellsRoom(frame);
            rect.Below(x, y, width, rect.SizeDelta.Y);
        });
        var rack = new Node("Rack", board);
        rack.Rect.BottomStrip(0, 0);
        rack.Rect.AnchorMin = rack.Rect.AnchorMax = new(0.5f, 0);
        rack.Rect.SizeDelta = new(RackWidth, 0);
        // It keeps its foot, and grows upwards.
        rack.Rect.Wide((rect, frame) =>
        {
            rect.Below(WideLevel.ColumnX(frame), WideLevel.TrayFoot, WideLevel.Column, rect.SizeDelta.Y);
            rect.Pivot = new(0.5f, 0);
        });
        cells.Add<FocusArea>();
        rack.Add<FocusArea>();
        var tray = Surfaces.On(new Node("Tray", rack), Parts.Rack).Node;
        var sockets = Slots(rack, "Sockets");
        var tiles = Slots(rack, "Tiles");
        var above = Node.Filling("Above", board);
        return board.Add(new GamePlayReferencesProvider
        {
            EmptyCellTemplate = CellTemplates.Empty,
            InputCellTemplate = CellTemplates.Input,
            FixedCellTemplate = CellTemplates.Number,
            SignCellTemplate = CellTemplates.Sign,
            ResultCellTemplate = CellTemplates.Result,
            DraggableTileTemplate = TileTemplate.Tile,
            CellsContainer = cells,
            CellsContainerRectNode = cells,
            RackContainer = tiles,
            RackRectNode = rack,
            DraggableTileContainer = above,
            GameBoardRectNode = board,
            RackTray = rack.Add(new RackTray { Tray = tray, Sockets = sockets }),
        });
    }

    private static Node Slots(Node rack, string name)
    {
        var slots = new Node(name, rack);
        slots.Rect.Centre(0, BoardLayout.SlotsRise, 0, 0);
        return slots;
    }
}
