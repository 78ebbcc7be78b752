/*
 * Makes templates for features that only announce themselves: Tab for a full screen with landscape
 * and menu, Popup for a card over a dimmed background. Both draw their card and leave its picture
 * and words to Fill.
 */
using Engine.Scene;
using Numora.Chapters;
using Numora.Constants;
using Numora.Landscapes;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens.TopBars;
using Tolvane.Screens;

namespace Numora.Boot;

/// <summary>Screens and popups whose feature is still to be built: they say so, in their own place.</summary>
internal static class ComingLayout
{
    private const float CardTop = 900;
    private const float CardHeight = 620;
    private const float PopupWidth = 900;
    private const float PictureY = 230;
    private const float WordsY = 440;

    /// <param name="place">The landscape; the player's chapter when not given.</param>
    public static ITemplate Tab<T>(string title, string art, Chapter? place = null)
        where T : ZumScreen, new() => ScreenTemplate.Of<T>((_, background, content) =>
    {
        var chapter = ChaptersProgressManager.ShownIndex;
        // The chapter is read when the template builds the screen. Only the player's own chapter
        // is drawn soft; a landscape that was given is drawn in full.
        Backdrop.Make(background, place ?? Theme.Chapter(chapter), soft: place == null);
        // Title and card go in here rather than straight into content, because the menu is given
        // this node as the part it can hide.
        var shown = TopBarLayout.HideableContent(content);
        Texts.Centred(shown, title, Lettering.Scene(92), 0, 420, 1000);
        Fill(Cards.Plain(shown, CardTop, CardHeight), art);
        TopBarLayout.Menu(content, shown);
    }, keepInMemory: true);

    public static ITemplate Popup<T>(string title, string art)
        where T : ZumScreen, new() => ScreenTemplate.Of<T>((popup, background, content) =>
    {
        Cards.Dim(background);
        var card = Cards.Popup(content, title, CardTop, CardHeight, PopupWidth);
        Fill(card.Node, art);
        card.Close.DoOnClick += () => popup.Close();
    });

    private static void Fill(Node card, string art)
    {
        Surfaces.Art(card, art, 0, PictureY, 220);
        Texts.Centred(card, GameConstants.COMING_SOON_TEXT, Lettering.Display(62), 0, WordsY, 780);
        // At 440 + 84 = 524 this line still lies within the card's height of 620.
        Texts.Centred(card, "This opens in a later version.", Lettering.Text(40, Theme.Style.Colour.InkSoft), 0, WordsY + 84, 780);
    }
}
