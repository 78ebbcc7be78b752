using Engine.Scene;
using Numora.Look.Widgets;

namespace Numora.Duels.Widgets;

/// <summary>
/// In a wide window the player's league stands at the left, and all else in a column at the right. The home of the duels and
/// the points after one have the same places, so that the way on stays under the pointer.
/// </summary>
internal static class WideDuels
{
    public const float LeagueY = 560;
    public const float ActionRow = 1014;
    public const float PlayWidth = 600;
    public const float PlayHeight = 184;

    private const float Column = 1080;
    private const float BesideLeague = 28;

    /// <summary>The middle of what the column leaves, in every width.</summary>
    public const float LeagueX = -Column / 2;

    /// <summary>The middle of the column.</summary>
    public static float ColumnX(float frame) => (frame - Column) / 2;

    /// <summary>The league's badge is as large as the column lets it be.</summary>
    public static float LeagueSize(float frame, float most) => Math.Min(most, frame - Column - BesideLeague);

    /// <summary>Keeps its size, in the column.</summary>
    public static void InColumn(Rect2D rect, float frame, float y) =>
        rect.Below(ColumnX(frame), y);

    /// <summary>The main action ends the column.</summary>
    public static void AtEnd(Rect2D rect, float frame, float y, float height) =>
        rect.Below((frame - PlayWidth) / 2, y, PlayWidth, height);

    /// <summary>At the column's left edge, however wide they are.</summary>
    public static void Tickets(Rect2D rect, float frame) =>
        rect.Below(frame / 2 - Column + rect.SizeDelta.X / 2, ActionRow);
}
