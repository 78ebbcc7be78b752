/*
 * Builds the card of ExitPopup and ties its two buttons to the popup's methods: the first stays in
 * the puzzle, the second leaves it.
 */
using Engine.Scene;
using Numora.Look.Widgets;
using Tolvane.Screens;

namespace Numora.Daily;

internal static class ExitLayout
{
    private const float Top = 1000;
    private const float Width = 900;
    private const float Height = 480;
    private const float ButtonsY = 366;
    private const float ButtonHeight = 124;

    public static ITemplate Template => ScreenTemplate.Of<ExitPopup>((popup, background, content) =>
    {
        Cards.Dim(background);
        var card = Cards.Plain(content, Top, Height, Width);
        Cards.Plaque(card, "Leave the puzzle?", Width);
        Surfaces.Art(card, "signpost", -282, 188, 206);
        Texts.FromLeft(card, "One more equation could be the easy one.", Lettering.Text(48), 306, 184, 544, lines: 2);
        var stay = Buttons.Primary(card, "Continue playing", -140, ButtonsY, 520, ButtonHeight);
        // Staying takes both roles, so that neither of them can lead to the loss of the board.
        stay.IsDefault = stay.IsWayOut = true;
        stay.DoOnClick += popup.CloseBtn;
        Buttons.Second(card, "Exit", 272, ButtonsY, 256, ButtonHeight).DoOnClick += popup.ExitBtn;
    });
}
