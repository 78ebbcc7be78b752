/*
 * Chooses the look of the ladder's cards and wood by their state. Card takes the first state that
 * applies and builds on Make, which gives all cards the same foot, corners and shadow; Wood has
 * one pair of colours for passed pieces and one for the others. The theme is read at each call, so
 * a look that was handed out earlier does not follow a later change.
 */
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;

namespace Numora.Quests;

/// <summary>Cards and wood of the ladder.</summary>
internal static class LadderParts
{
    private const float Radius = 46;
    private const float Foot = 12;

    private static Colours Colour => Theme.Style.Colour;

    public static RaisedPart Card(bool isDone, bool isClaimed, bool isCurrent)
    {
        // The order decides where several flags are set: claimed goes before done, and done before
        // current. With none set, as when LadderLayout makes a card, the plain sandy face is used.
        if (isClaimed)
            return Make(new(new(0xE4, 0xF5, 0xE1), new(0xD3, 0xED, 0xD3)), new(0x8F, 0xC2, 0x9C));
        // A border and a glow take the place of the light; the shadow from Make stays.
        if (isDone)
            return Make(SKColors.White, Colour.BiscuitDeep) with { Light = null, Border = new Border(Colour.Honey, 9), Glow = new Glow(Colour.Honey, 16, 0.5f) };
        return isCurrent
            ? Make(SKColors.White, Colour.BiscuitDeep) with { Light = null, Border = new Border(Colour.Lilac, 8), Glow = new Glow(Colour.Lilac, 16, 0.45f) }
            : Make(new(new(0xF3, 0xE9, 0xDA), new(0xE9, 0xDC, 0xC6)), new(0xCD, 0xB8, 0x93));
    }

    /// <summary>The sides of a piece of the ladder, and its rungs.</summary>
    public static (FlatPart Side, FlatPart Rung) Wood(bool isPassed) => isPassed
        ? (new(new SKColor(0xC5, 0x7C, 0x2E), 4), new(new SKColor(0xFF, 0xC4, 0x70), 5))
        : (new(new SKColor(0xB9, 0xA5, 0x8E), 4), new(new SKColor(0xD8, 0xC9, 0xB5), 5));

    private static RaisedPart Make(Tone face, SKColor foot) => new(face, foot, Foot, Radius)
    {
        Shadow = Parts.Cast(Theme.Style.Shadow.Small),
        Light = new Light(SKColors.White, 5, 4, AllRound: true),
    };
}
