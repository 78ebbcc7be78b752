/*
 * Lists the enabled graphics of a tree with the picture scale each would get, and starts the work
 * of components that can paint ahead. `Of` lends the root the stage's size, `Walk` goes down the
 * active nodes, and the root's own size is put back afterwards. The items carry size and scale but
 * no pixel area, so they say what is needed and not where it stands.
 */
using Engine.Scene;
using SkiaSharp;

namespace Engine.Drawing.Rendering;

/// <summary>What a detached tree will show once it fills the stage, as far as this is known before its layout.</summary>
internal static class ComingItems
{
    /// <param name="painting">Gets what is painted beside the game.</param>
    public static DrawList Of(Node tree, Stage stage, List<Task> painting)
    {
        var list = new DrawList();
        var size = tree.Rect.SizeDelta;
        tree.Rect.SizeDelta = stage.Size;
        Walk(tree, stage.PixelScale, stage.PixelScale, list, painting);
        tree.Rect.SizeDelta = size;
        return list;
    }

    private static void Walk(Node node, float scale, float usual, DrawList list, List<Task> painting)
    {
        // Mirroring does not change a picture's size, so the sign is dropped. Zero leaves out the
        // whole subtree.
        scale *= MathF.Abs(node.Rect.Scale);
        if (scale == 0)
            return;

        foreach (var component in node.Components)
            if (component is Graphic { Enabled: true } graphic)
                list.Add(ItemOf(graphic, PictureScale.ChooseFirst(scale, usual)));
            else if (component is IPaintedAhead part)
                painting.Add(part.PaintAhead());
        foreach (var child in node.Children)
            if (child.ActiveSelf)
                Walk(child, scale, usual, list, painting);
    }

    private static DrawItem ItemOf(Graphic graphic, float pictureScale)
    {
        var size = graphic.Node.Rect.CurrentSize;
        var pivot = graphic.Node.Rect.Pivot;
        var bounds = SKRect.Create(-pivot.X * size.X, (pivot.Y - 1) * size.Y, size.X, size.Y);
        // `IsNew` lets `MissingPictures` consider the item; `Clip` must be -1, as 0 would name the
        // first mask.
        return new DrawItem
        {
            Graphic = graphic,
            Matrix = SKMatrix.Identity,
            Bounds = bounds,
            Core = bounds,
            Alpha = graphic.Alpha,
            Version = graphic.Version,
            PictureScale = pictureScale,
            Clip = -1,
            IsNew = true,
        };
    }
}
