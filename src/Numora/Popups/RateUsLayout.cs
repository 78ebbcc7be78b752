/*
 * Builds the card of RateUsPopup: a title, a row of stars and a button to submit. Each star is an
 * empty picture with a bright one over it, and the bright ones are handed to the popup, which
 * shows and hides them as the rating changes.
 */
using Engine.Input;
using Engine.Scene;
using Numora.Look.Widgets;
using Tolvane.Screens;

namespace Numora.Popups;

internal static class RateUsLayout
{
    private const float Top = 995;
    private const float Width = 900;
    private const float Height = 490;
    private const int Stars = 5;
    private const float StarStep = 158;
    private const float StarSize = 164;
    private const float StarY = 180;

    public static ITemplate Template => ScreenTemplate.Of<RateUsPopup>((popup, background, content) =>
    {
        var card = Cards.Popup(background, content, "Enjoying Numora?", Top, Height, Width);
        card.Close.DoOnClick += popup.OnCloseBtnClick;
        for (var i = 0; i < Stars; i++)
            AddStar(popup, card.Node, (i - Stars / 2) * StarStep);
        Buttons.Primary(card.Node, "Submit", 0, 364, 520, 136).DoOnClick += popup.SubmitBtnClick;
    });

    private static void AddStar(RateUsPopup popup, Node card, float x)
    {
        var node = new Node("Star", card);
        node.Rect.Top(x, StarY, StarStep, StarSize);
        node.Add<HitArea>();
        Surfaces.Art(node, "star-empty", 0, StarSize / 2, StarSize);
        var filled = Surfaces.Art(node, "star", 0, StarSize / 2, StarSize).Node;
        // The popup takes the rating from the place in this list, so stars must be added from left
        // to right.
        popup.FilledStars.Add(filled);
        Buttons.On(node).DoOnClick += () => popup.OnStarClick(filled);
    }
}
