/*
 * Makes one card for a jigsaw event, with its name, a plate that counts the pictures won out of
 * five, and the pictures themselves. Every picture gets two places: one in rows of four, and one
 * in a single line for the wide window.
 */
using Engine.Scene;
using Numora.Jigsaw;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;

namespace Numora.Trophies;

/// <summary>The finished pictures of one jigsaw event, four side by side.</summary>
internal static class PictureWall
{
    private const int InRow = 4;
    private const int InEvent = 5;
    private const float Step = 252;
    private const float FirstRow = 256;
    private const float Above = 173;
    private const float PictureSize = 212;

    /// <summary>In a wide window all of them stand in one line.</summary>
    private const float WideHeight = 375;
    private const float WideRow = 232;
    private const float WideStep = 204;
    private const float WidePictureSize = 184;

    public static void Make(CardColumns sections, int eventIndex, string name, int pictures)
    {
        // Rounds up: five pictures give (5 + 3) / 4 = 2 rows and a card 173 + 2 * 252 = 677 high.
        var rows = (pictures + InRow - 1) / InRow;
        var card = TrophyCards.Make(sections, Above + rows * Step, WideHeight);
        TrophyCards.Title(card, name);
        Plates.Make(card, new FlatPart(Theme.Style.Colour.Plum), "", Lettering.Count(36), 420, TrophyCards.TitleRow, 60, padding: 32).Raw().Text = $"{pictures}/{InEvent}";
        for (var i = 0; i < pictures; i++)
        {
            var (x, y) = ((i % InRow - (InRow - 1) / 2f) * Step, FirstRow + i / InRow * Step);
            // Centred for a full event of five, from -408 to 408, so fewer pictures leave the
            // right end free.
            var wideX = (i - (InEvent - 1) / 2f) * WideStep;
            JigsawCollectionImage.Make(card, x, y, PictureSize).Wide((rect, _) =>
            {
                rect.AnchoredPosition = new(wideX, -WideRow);
                rect.Scale = WidePictureSize / PictureSize;
            }).Initialize(eventIndex, i);
        }
    }
}
