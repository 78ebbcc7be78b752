using Engine.Input;
using Engine.Scene;

namespace Tolvane.UI.Buttons;

/// <summary>Takes clicks everywhere on its area except inside a hole. The click in the hole is lost, not passed on.</summary>
public sealed class ReverseMaskedButton : Component, IPointerClick
{
    public event Action? OnButtonClick;

    /// <summary>The node whose rectangle is the hole.</summary>
    public Node? MaskingImage { get; set; }

    public void OnPointerClick(PointerEvent e)
    {
        if (!MaskingImage.Alive() || !MaskingImage.Rect.Contains(e.Position))
            OnButtonClick?.Invoke();
    }
}
