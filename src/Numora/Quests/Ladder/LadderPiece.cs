/*
 * Draws one piece of ladder from two sides and evenly spaced rungs. Make builds it upright in the
 * look of a piece not yet passed, Lie turns it between cards of one row, and Show swaps the look
 * of the views kept in the two lists without building them again.
 */
using Engine.Scene;
using Numora.Look.Widgets;

namespace Numora.Quests;

/// <summary>Wood between two cards of the ladder.</summary>
internal sealed class LadderPiece : Component
{
    private const float Width = 86;
    private const float SideWidth = 15;
    private const float RungWidth = 13;
    private const float RungStep = 26;

    private readonly List<PartView> _sides = [];
    private readonly List<PartView> _rungs = [];

    public static LadderPiece Make(Node parent, float x, float y, float length)
    {
        var node = new Node("Ladder", parent);
        node.Rect.Top(x, y, Width, length);
        var piece = new LadderPiece();
        var (side, rung) = LadderParts.Wood(false);
        // Starting at the remainder puts a rung at the exact middle and leaves equal ends: a
        // length of 82 gives 41 % 26 = 15, so rungs at 15, 41 and 67.
        for (var place = length / 2 % RungStep; place < length; place += RungStep)
            piece._rungs.Add(Surfaces.Part(node, rung, 0, place, Width - SideWidth, RungWidth));
        // The sides lie at -35.5 and 35.5 and are made after the rungs, so they cover the rungs'
        // ends.
        foreach (var half in new[] { -1, 1 })
            piece._sides.Add(Surfaces.Part(node, side, half * (Width - SideWidth) / 2, length / 2, SideWidth, length));
        return node.Add(piece);
    }

    public void Lie(bool isLying) => Node.Rect.RotationZ = isLying ? 90 : 0;

    public void Show(bool isPassed)
    {
        var (side, rung) = LadderParts.Wood(isPassed);
        _sides.ForEach(view => view.Part = side);
        _rungs.ForEach(view => view.Part = rung);
    }
}
