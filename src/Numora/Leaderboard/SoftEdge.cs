using Engine.Scene;
using Numora.Look.Painters;
using Numora.Look.Widgets;

namespace Numora.Leaderboard;

/// <summary>
/// One end of a list's window, where rows fade into the card. It is a still picture in the card's colour: scrolling costs
/// no more than without it. Where the player's row waits at the edge, a higher one hides what lies behind that.
/// </summary>
internal sealed class SoftEdge
{
    private const float Height = 90;
    private const float HeightWithRow = 230;
    private const float Beside = 26;

    private readonly PartView _edge;
    private readonly PartView _behindRow;

    /// <param name="list">Its parent is the card.</param>
    public SoftEdge(Node list, bool isUpper)
    {
        _edge = Make(list, Height, isUpper);
        _behindRow = Make(list, HeightWithRow, isUpper);
    }

    /// <param name="hidden">How much lies beyond the edge.</param>
    /// <param name="rowHidden">How far the player's row would be out of the window.</param>
    public void Show(float hidden, float rowHidden)
    {
        _edge.Alpha = Math.Clamp(hidden / Height, 0, 1);
        _behindRow.Alpha = Math.Clamp(rowHidden / Height, 0, 1);
    }

    private static PartView Make(Node list, float height, bool isUpper)
    {
        var share = height / 2 / list.Parent!.Rect.Height;
        var node = new Node("Edge", list);
        if (isUpper)
            node.Rect.TopStrip(0, height, Beside);
        else
            node.Rect.BottomStrip(0, height, Beside);
        return Surfaces.On(node, new VeilPart(Parts.CardAt(isUpper ? share : 1 - share), Height, isUpper));
    }
}
