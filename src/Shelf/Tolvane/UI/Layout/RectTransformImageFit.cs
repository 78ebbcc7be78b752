/*
 * Sizes a rectangle by an image's sprite, once on creation and again when AdjustRectTransform is
 * called, which a later change of sprite needs.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Scene;

namespace Tolvane.UI.Layout;

/// <summary>Makes a rectangle as large as its picture, but no smaller than a reference.</summary>
public sealed class RectTransformImageFit : Component
{
    private Vector2 _referenceSize;

    public required Image Image { get; init; }

    public required Rect2D RectTransformToChange { get; init; }

    public Rect2D? RectTransformReferenceForSize { get; init; }

    public void AdjustRectTransform()
    {
        if (Image.Sprite is not { } sprite)
            return;

        // Each axis is compared alone: a sprite of 300 by 50 against 100 by 100 gives 300 by 100.
        var size = Vector2.Max(sprite.Size, _referenceSize);
        RectTransformToChange.SetSize(Axis.Horizontal, size.X);
        RectTransformToChange.SetSize(Axis.Vertical, size.Y);
    }

    protected override void OnCreated()
    {
        // Measured before the first adjustment, because the reference may be the very rectangle
        // that is about to change.
        _referenceSize = (RectTransformReferenceForSize ?? RectTransformToChange).Size;
        AdjustRectTransform();
    }
}
