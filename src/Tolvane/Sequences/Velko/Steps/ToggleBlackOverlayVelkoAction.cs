using Engine.Drawing;

namespace Tolvane.Sequences.Velko.Steps;

/// <summary>A layer over everything below.</summary>
public sealed class ToggleBlackOverlayVelkoAction : ToggleVelkoAction
{
    /// <summary>Nothing below the layer can be pressed.</summary>
    public bool BlockInput { get; init; }

    protected override void Show(ShownElementChannel channel)
    {
        if (Create(channel) is not { } overlay)
            return;

        if (overlay.Node.Get<Graphic>() is { } picture)
            picture.RaycastTarget = BlockInput;
        overlay.ShowElement();
    }
}
