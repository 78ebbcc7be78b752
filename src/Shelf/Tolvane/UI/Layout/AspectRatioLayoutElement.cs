/*
 * Derives one side of the node from the other and passes it on through the node's LayoutElement,
 * which is created if it is missing. This happens when the component is enabled and when the
 * rectangle changes; after setting the mode or the ratio from code, call UpdateAspect. The modes
 * other than the two that name a controlling side leave the element untouched.
 */
using Engine.Layout;
using Engine.Scene;

namespace Tolvane.UI.Layout;

public enum AspectMode
{
    None = 0,
    WidthControlsHeight = 1,
    HeightControlsWidth = 2,
    FitInParent = 3,
    EnvelopeParent = 4,
}

/// <summary>Tells a layout group the length that goes with the one that the node has.</summary>
public sealed class AspectRatioLayoutElement : Component
{
    public AspectMode AspectMode { get; set; }

    /// <summary>Width divided by height.</summary>
    public float AspectRatio { get; set; } = 1;

    /// <summary>The derived length is also the least one.</summary>
    public bool SetMinWidthAlso { get; set; } = true;

    public void UpdateAspect()
    {
        var size = Node.Rect.Size;
        if (AspectRatio <= 0)
            return;
        // A height of 100 at a ratio of 1.5 gives a width of 150. A side of 0 is skipped, so the
        // former lengths stay.
        if (AspectMode == AspectMode.HeightControlsWidth && size.Y > 0)
            SetWidth(size.Y * AspectRatio);
        if (AspectMode == AspectMode.WidthControlsHeight && size.X > 0)
            SetHeight(size.X / AspectRatio);
    }

    protected override void OnEnabled() => UpdateAspect();

    protected override void OnRectChanged() => UpdateAspect();

    private LayoutElement Element => field ??= Node.GetOrAdd<LayoutElement>();

    private void SetWidth(float width)
    {
        Element.PreferredWidth = width;
        Element.MinWidth = SetMinWidthAlso ? width : -1;
        Element.PreferredHeight = -1;
    }

    private void SetHeight(float height)
    {
        Element.PreferredHeight = height;
        Element.MinHeight = SetMinWidthAlso ? height : -1;
        Element.PreferredWidth = -1;
    }
}
