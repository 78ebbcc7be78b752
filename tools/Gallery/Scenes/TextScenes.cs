/*
 * Shows what text can do: the kinds of lettering, markup, fitting into a width, and the moving of
 * single letters. The pages are still pictures, each built in one go and without a Play method.
 * They use Raw on the texts they make, and Fitting and Letters go on to change the label it
 * returns.
 */
using Engine.Scene;
using Engine.Typography;
using Numora.Look;
using Numora.Look.Widgets;
using SkiaSharp;

namespace Gallery.Scenes;

/// <summary>Voices, markup, fitting and single letters.</summary>
internal static class TextScenes
{
    public static GalleryScene[] List { get; } =
    [
        new("text-voices", Voices),
        new("text-markup", Markup),
        new("text-fitting", Fitting),
        new("text-letters", Letters),
    ];

    private static void Voices(Node page)
    {
        // The first two texts, at 260 and 440, stand on this card, which reaches from 120 to 540;
        // the rest stand on the bare page.
        Surfaces.Part(page, Parts.PlumCard, 0, 330, 1060, 420);
        Texts.Centred(page, "Chapter 12", Lettering.Scene(120), 0, 260, 1000).Raw();
        Texts.Centred(page, "04:59", Lettering.Count(72, SKColors.White), 0, 440, 1000).Raw();
        Texts.Centred(page, "Level complete", Lettering.Display(96), 0, 700, 1000).Raw();
        Texts.Centred(page, "Desert race", Lettering.Label(60), 0, 860, 1000).Raw();
        Texts.Centred(page, "Solve three boards without a mistake.", Lettering.Text(48), 0, 980, 1000).Raw();
        Texts.Centred(page, "7 × 8 − 12 = 44", Lettering.Number(110), 0, 1160, 1000).Raw();
        Texts.Centred(page, "ÀÉÎÕÜ ñçß Łódź", Lettering.Label(60), 0, 1340, 1000).Raw();
    }

    private static void Markup(Node page)
    {
        // Takes both spellings of the tag, with and without quotes, next to plain text.
        Texts.Centred(page, "<sprite=4> 35  <sprite=\"2\"> 04:59", Lettering.Display(90), 0, 240, 1100).Raw();
        Texts.Centred(page, "Win <color=#2E9E6B>three</color> levels for <size=66>20</size> coins", Lettering.Label(52), 0, 420, 1100).Raw();
        Texts.Centred(page, "<b>bold</b> and <i>leaning</i>", Lettering.Text(60), 0, 580, 1100).Raw();
        for (var i = 1; i <= 7; i++)
            Texts.Centred(page, $"<sprite={i}>", Lettering.Display(100), -480 + i * 120, 780, 120).Raw();
    }

    private static void Fitting(Node page)
    {
        for (var i = 0; i < 4; i++)
        {
            // The widths are 1000, 760, 520 and 280, with 60 less for the text. The lettering asks
            // for 90 each time, so the narrower rows show how far it shrinks.
            var width = 1000 - i * 240;
            Surfaces.Part(page, Parts.Row, 0, 200 + i * 170, width, 130);
            Texts.Centred(page, "As large as fits", Lettering.Display(90), 0, 200 + i * 170, width - 60).Raw();
        }

        const string Sentence = "A longer text runs over as many lines as it needs, and keeps its words whole.";
        Surfaces.Part(page, Parts.Row, 0, 1060, 800, 360);
        Texts.Centred(page, Sentence, Lettering.Text(52), 0, 1060, 720, lines: 4).Raw();
        // The same sentence without the four lines. Fitting is turned off, for otherwise the text
        // could shrink instead of ending in an ellipsis.
        var cut = Texts.Centred(page, Sentence, Lettering.Text(52), 0, 1360, 720).Raw();
        (cut.AutoSize, cut.Overflow) = (false, Overflow.Ellipsis);
    }

    private static void Letters(Node page)
    {
        var label = Texts.Centred(page, "Beautiful!", Lettering.Scene(150), 0, 400, 1100).Raw();
        var letters = label.Characters;
        for (var i = 0; i < letters.Count; i++)
        {
            // Distance from the middle of the word, divided by 2f because whole numbers would put
            // the middle off centre. Ten letters run from -4.5 to 4.5: the outermost get an offset
            // of -121.5, a turn of 22.5 either way, an opacity of about 0.44 and a scale of 0.875.
            // Beyond 17 letters the opacity would fall below 0.
            var way = i - (letters.Count - 1) / 2f;
            letters[i].Offset = new(0, -way * way * 6);
            letters[i].Turn = -way * 5;
            letters[i].Opacity = 1 - Math.Abs(way) / 8;
            letters[i].Scale = 1.1f - Math.Abs(way) / 20;
        }

        Texts.Centred(page, "Straight", Lettering.Scene(90, Theme.Style.Colour.Honey), 0, 760, 1000).Raw();
    }
}
