/*
 * Lays out the popup for a lost connection: a dimmed background and one card with a title, a
 * cloud, an explanation and waiting dots. It offers no button, as nothing here needs a press.
 */
using Engine.Scene;
using Numora.Look.Widgets;
using Tolvane.Screens;
using Tolvane.Sessions;

namespace Numora.Screens;

/// <summary>Says that the game waits for the connection.</summary>
internal static class NoInternetLayout
{
    private const float Top = 1078;
    /// <summary>
    /// Card and title plaque share this width, so they change together.
    /// </summary>
    private const float Width = 900;
    private const float Height = 400;

    public static ITemplate Template => ScreenTemplate.Of<NoInternetPopup>((_, background, content) => Build(background, content));

    internal static void Build(Node background, Node content)
    {
        Cards.Dim(background);
        var card = Cards.Plain(content, Top, Height, Width);
        Cards.Plaque(card, "No Internet Connection", Width);
        Surfaces.Art(card, "cloud-off", -296, 214, 200);
        Texts.FromLeft(
            card, "Please check your connection. The game continues as soon as you are back online.", Lettering.Text(37), 290, 184, 550, lines: 4);
        WaitingDots.Make(card, -102, 316);
    }
}
