using Engine.Scene;
using Tolvane.Localisation;

namespace Tolvane.UI.Buttons;

public enum ButtonType
{
    Green = 0,
    Orange = 1,
    Blue = 2,

    /// <summary>Grey, and blocks clicks.</summary>
    Disabled = 3,
}

/// <summary>The standard coloured button, with a plain label or one for watching a video.</summary>
public sealed class GenericButton : Component
{
    public required VelkoButton Button { get; init; }

    public required VelkoText ButtonText { get; init; }

    public VelkoText? W2eClaimText { get; init; }

    /// <summary>The badge that promises a video.</summary>
    public Node? W2eImage { get; init; }

    /// <summary>Gives the face its colour.</summary>
    public required Action<ButtonType> Paint { get; init; }

    public void SetButtonSprite(ButtonType type)
    {
        if (!Enum.IsDefined(type))
            return;

        Paint(type);
        Button.Interactable = type != ButtonType.Disabled;
    }

    public void SetW2eState(bool on) => W2eImage?.SetActive(on);

    public void SetButtonText(string text, params object[] args) => Show(ButtonText, W2eClaimText, text, args);

    public void SetButtonW2EText(string text, params object[] args) => Show(W2eClaimText, ButtonText, text, args);

    private static void Show(VelkoText? shown, VelkoText? hidden, string text, object[] args)
    {
        hidden?.Node.SetActive(false);
        shown?.Node.SetActive(true);
        shown?.SetText(text, args);
    }
}
