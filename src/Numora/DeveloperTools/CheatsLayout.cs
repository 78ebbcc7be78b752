using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.Screens;

namespace Numora.DeveloperTools;

/// <summary>Speaks English only, for its makers.</summary>
internal static class CheatsLayout
{
    private const float Top = 900;
    private const float Height = 620;
    private const float FirstButton = 240;

    public static ITemplate Template => ScreenTemplate.Of<CheatsPopup>((popup, background, content) =>
    {
        Cards.Dim(background);
        var card = Cards.Popup(content, "Developer tools", Top, Height);
        card.Close.DoOnClick += () => popup.Close();
        var haptics = Buttons.Second(card.Node, "Haptics", 0, FirstButton, 700);
        haptics.Label().Raw().Text = "Haptics";
        haptics.DoOnClick += popup.OnHapticsClicked;
        Texts.Centred(card.Node, "", Lettering.Text(40, Theme.Style.Colour.InkSoft), 0, 440, 780).Raw().Text = "More tools come in a later version.";
    });
}
