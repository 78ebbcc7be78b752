/*
 * Makes the card for one year: title, planks, then trophies with the names of their months.
 * Trophies are placed by their index in the list, not by month, so the caller decides the order
 * and no gaps appear.
 */
using Engine.Drawing;
using Numora.Constants;
using Numora.Look.Widgets;

namespace Numora.Trophies;

/// <summary>What was won in a month.</summary>
/// <param name="Month">From 1.</param>
internal readonly record struct Trophy(Sprite? Picture, int Month);

/// <summary>The trophies of one year, three on a shelf.</summary>
internal static class Shelves
{
    private const int OnShelf = 3;
    private const float Above = 175;
    private const float ShelfHeight = 366;
    private const float ColumnStep = 336;
    private const float TrophySize = 224;
    private const float TrophyRow = 284;
    private const float PlankRow = 394;
    private const float PlankWidth = 1000;
    private const float NameRow = 456;

    public static void Make(CardColumns sections, int year, IReadOnlyList<Trophy> trophies)
    {
        // Rounds up, with at least one shelf for an empty list. Four trophies take two shelves,
        // and the card is 175 + 2 * 366 = 907 high.
        var shelves = Math.Max(1, (trophies.Count + OnShelf - 1) / OnShelf);
        var card = TrophyCards.Make(sections, Above + shelves * ShelfHeight);
        TrophyCards.Title(card, $"{year}").Raw();
        for (var shelf = 0; shelf < shelves; shelf++)
            Surfaces.Part(card, Parts.Plank, 0, PlankRow + shelf * ShelfHeight, PlankWidth, 27);
        for (var i = 0; i < trophies.Count; i++)
        {
            var (x, down) = ((i % OnShelf - 1) * ColumnStep, i / OnShelf * ShelfHeight);
            var cup = Surfaces.Art(card, "trophy", x, TrophyRow + down, TrophySize);
            cup.Sprite = trophies[i].Picture ?? cup.Sprite;
            // Place has to equal the height given to the art above, because the entrance ends
            // there.
            cup.Node.Add(new CupEntrance { Cup = cup, Turn = i, Place = TrophyRow + down });
            // Month counts from 1 and the names from 0, so a month of 0 would fail here.
            Texts.Centred(card, GameConstants.MONTHS[trophies[i].Month - 1], Lettering.Label(40), x, NameRow + down, ColumnStep - 20);
        }
    }
}
