/*
 * Builds the card of the game-over offer and wires its two buttons to the popup: closing the card
 * gives the level up, while the main button starts the video that clears the mistakes.
 */
using Engine.Scene;
using Numora.Look.Widgets;
using Tolvane.Screens;

namespace Numora.Daily.Levels;

internal static class DcGameOverLayout
{
    private const float Top = 960;
    private const float Width = 900;
    private const float Height = 620;

    public static ITemplate Template => ScreenTemplate.Of<DcGameOverPopup>((popup, background, content) =>
    {
        var card = Cards.Popup(background, content, "Out of luck?", Top, Height, Width);
        card.Close.DoOnClick += popup.OnCloseBtnClick;
        Surfaces.Art(card.Node, "crown", -282, 236, 200);
        Texts.FromLeft(card.Node, "A short film, and your mistakes are forgotten.", Lettering.Text(48), 306, 236, 534, lines: 3);
        var film = Buttons.Primary(card.Node, "Forget them", 0, 480, 640, 148, icon: "video");
        film.IsDefault = true;
        film.DoOnClick += popup.OnW2EClicked;
    });
}
