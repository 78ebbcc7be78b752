using Engine.Drawing;
using Engine.Scene;

namespace Tolvane.UI.Layout;

/// <summary>Turns the mask of its node inside out: what lies below shows only outside of it.</summary>
public sealed class InvertedUIMask : Component
{
    protected override void OnEnabled() => SetInverted(true);

    protected override void OnDisabled() => SetInverted(false);

    private void SetInverted(bool inverted)
    {
        if (Node.Get<RectMask>() is { } shape)
            shape.Inverted = inverted;
        if (Node.Get<SpriteMask>() is { } picture)
            picture.Inverted = inverted;
    }
}
