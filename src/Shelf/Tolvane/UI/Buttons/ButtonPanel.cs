using Engine.Drawing;
using Engine.Scene;
using Tolvane.Localisation;

namespace Tolvane.UI.Buttons;

/// <summary>A button with a text and a look of its own for when it is off.</summary>
public sealed class ButtonPanel : Component
{
    public required VelkoButton Button { get; init; }

    public required VelkoText TextComp { get; init; }

    public Image? ButtonImage { get; init; }

    public Image? NonInteractableImage { get; init; }

    public string ButtonText => TextComp.Text;

    public void SetText(string text, params object[] args) => TextComp.SetText(text, args);

    public void ToggleInteractable(bool on)
    {
        Button.Interactable = on;
        if (ButtonImage == null || NonInteractableImage == null)
            return;

        ButtonImage.Node.SetActive(on);
        NonInteractableImage.Node.SetActive(!on);
    }
}
