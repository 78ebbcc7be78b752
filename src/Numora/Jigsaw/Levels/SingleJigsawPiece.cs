/*
 * Shows one jigsaw piece inside a board cell and flies it to a goal once it is collected. Make
 * hangs the image in the cell's input source and keeps it out of raycasts, so the cell still gets
 * the taps. Fly moves the node to another layer and destroys it at the end, so a view flies only
 * once.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Engine.Timing;
using Numora.Board;
using Numora.Jigsaw.Saving;
using Numora.Look;

namespace Numora.Jigsaw.Levels;

/// <summary>A piece in an empty cell, below whatever is laid there.</summary>
internal sealed class SingleJigsawPiece : Component
{
    /// <summary>Of the cell, on each side.</summary>
    private const float Margin = 0.17f;
    private const float FlySeconds = 0.8f;
    private const float HighestScale = 1.35f;

    /// <summary>
    /// Scale over the share of the flight: from 1 to 1.35 at 0.35, which is 0.28 of the 0.8
    /// seconds, then down to 0.8 on arrival.
    /// </summary>
    private static readonly Curve Rise = new(new CurveKey(0, 1, 0, 3), new CurveKey(0.35f, HighestScale), new CurveKey(1, 0.8f));

    public required Image Image { get; init; }

    /// <summary>
    /// Setting it also picks the sprite, so a piece that is doubled while it lies on the board
    /// changes its look at once.
    /// </summary>
    public JigsawPiece Piece
    {
        get;
        set
        {
            field = value;
            Image.Sprite = Theme.Art(value.IsDoubled ? "double-pieces" : "jigsaw");
        }
    } = null!;

    public static SingleJigsawPiece Make(InputCellView cell, JigsawPiece piece)
    {
        var node = new Node("JigsawPiece", cell.InputSource!);
        node.Rect.Share(Margin, Margin, 1 - Margin, 1 - Margin);
        var image = node.Add<Image>(image => (image.PreserveAspect, image.RaycastTarget) = (true, false));
        return node.Add(new SingleJigsawPiece { Image = image, Piece = piece });
    }

    /// <summary>Leaves the cell in a curve. Ends in time whatever becomes of the screen.</summary>
    /// <param name="layer">Above the board.</param>
    public async Task Fly(Node layer, Node goal)
    {
        // Read before the change of parent, since the rect is laid out as a share of the cell.
        // With a fixed size and the old centre put back, the flight starts where the piece lay.
        var (from, size) = (Node.Rect.WorldCentre, Node.Rect.Size);
        Node.SetParent(layer);
        Node.Rect.Centre(0, 0, size.X, size.Y);
        Node.Rect.Position = from;
        var (to, ease) = (goal.Rect.WorldCentre, Theme.Style.Motion.Ease);
        // The two axes ease differently, which bends the path; with one easing for both it would
        // be a straight line.
        _ = Tween.PositionX(Node.Rect, to.X, FlySeconds, ease.InOut);
        _ = Tween.PositionY(Node.Rect, to.Y, FlySeconds, ease.Fall);
        _ = Tween.Run(this, FlySeconds, share => Node.Rect.Scale = Rise.At(share), Ease.Linear);
        await Delay.Seconds(FlySeconds);
        if (this.Alive())
            Node.Destroy();
    }
}
