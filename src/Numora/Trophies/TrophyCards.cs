/*
 * Makes the cards that Shelves and PictureWall fill, and gives them a common width and title row.
 */
using Engine.Scene;
using Numora.Look.Widgets;
using Tolvane.Localisation;

namespace Numora.Trophies;

internal static class TrophyCards
{
    public const float Width = 1080;
    public const float TitleRow = 73;
    private const float TitleLeft = 57;
    private const float TitleWidth = 760;

    public static Node Make(CardColumns sections, float height, float? wideHeight = null)
    {
        var card = Cards.Long(sections.Node, 0, Width, height);
        // Registering the card is what gives it its place and lengthens the list. Without a
        // wideHeight, both arrangements use the same height.
        sections.Add(card, height, wideHeight ?? height);
        return card;
    }

    public static VelkoText Title(Node card, string text) => Texts.FromLeft(card, text, Lettering.Display(56), TitleLeft, TitleRow, TitleWidth);
}
