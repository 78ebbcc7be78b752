using Engine.Hosting;
using Numora.Look.Widgets;

namespace Numora.Board;

/// <summary>
/// How a level is arranged in a wide window: small buttons at the left, the cells in the middle, and a column at the right with
/// what is read above and what is used below. Heights are those of <see cref="WideRoom"/>.
/// </summary>
internal static class WideLevel
{
    public const float FirstRow = 84;
    public const float SecondRow = 190;
    public const float ThirdRow = 286;

    /// <summary>From the frame's left edge to the middle of the small buttons.</summary>
    public const float RailX = 56;
    public const float RailStep = 136;

    /// <summary>The tray's face ends here, on the helpers.</summary>
    public const float TrayFoot = 1010;

    private const float RailWidth = 112;
    private const float WideColumn = 760;
    private const float NarrowColumn = 615;
    private const float WideGap = 64;
    private const float NarrowGap = 36;
    private const float FullHeight = 1272;

    /// <summary>Where the small buttons make way, they lie below the board, and the way back above it.</summary>
    private const float HeightBetweenButtons = 990;
    private const float MiddleBetweenButtons = 650;
    private const float FootBesideBoard = 1216;
    private const float FootBelowBoard = 1228;

    private const float CanvasForWideColumn = 2160;
    private const float CanvasForRail = 1900;

    /// <summary>The right column is wide enough for five tiles in a row.</summary>
    public static bool IsRoomy => CanvasWidth >= CanvasForWideColumn;

    /// <summary>The small buttons stand beside the board.</summary>
    public static bool HasRail => CanvasWidth >= CanvasForRail;

    /// <summary>Of the lowest small button.</summary>
    public static float RailFoot => HasRail ? FootBesideBoard : FootBelowBoard;

    /// <summary>Width of the right column.</summary>
    public static float Column => IsRoomy ? WideColumn : NarrowColumn;

    private static float CanvasWidth => GameHost.Require().Stage.Size.X;

    /// <summary>The middle of the right column.</summary>
    public static float ColumnX(float frame) => (frame - Column) / 2;

    /// <summary>What the cells have: width and height of the room, and its middle from that of the canvas.</summary>
    public static (float Width, float Height, float X, float Y) CellsRoom(float frame)
    {
        if (!HasRail)
            return (frame - Column - NarrowGap, HeightBetweenButtons, -(Column + NarrowGap) / 2, MiddleBetweenButtons);

        var gap = IsRoomy ? WideGap : NarrowGap;
        return (frame - Column - RailWidth - 2 * gap, FullHeight, (RailWidth - Column) / 2, WideRoom.Middle);
    }
}
