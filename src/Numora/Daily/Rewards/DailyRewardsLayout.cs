/*
 * Builds the daily rewards card: the plate of the free reward on top, and below it four rungs
 * beside a vertical line with a disc for each. The template hands the sections and the line to the
 * popup, which needs them before it first sets itself up. Amounts start empty and are filled by
 * SetupSection. PaintFree and CurrentRow serve the sections again whenever their state changes.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Screens;

namespace Numora.Daily;

/// <summary>The free reward in its light, and four rungs below it.</summary>
internal static class DailyRewardsLayout
{
    private const float Top = 740;
    private const float Height = 1000;
    private const float PlateY = 221;
    private const float PlateWidth = 840;
    private const float PlateHeight = 236;
    /// <summary>
    /// The number of rows made here. The popup hides those without a reward, but a fifth reward
    /// would get no row.
    /// </summary>
    private const int Rungs = 4;
    /// <summary>
    /// Centre of the first rung. The others follow at 573, 709 and 845, and with rows 118 high a
    /// step of 136 leaves a gap of 18.
    /// </summary>
    private const float FirstRow = 437;
    private const float Step = 136;
    private const float RowX = 60;
    private const float RowWidth = 720;
    private const float RowHeight = 118;
    private const float ButtonX = 176;
    private const float ButtonWidth = 330;
    /// <summary>
    /// The line and its discs stand left of the rows: a disc 72 wide ends at -330, and the rows
    /// begin at 60 - 360 = -300.
    /// </summary>
    private const float LineX = -366;
    private const float LineWidth = 16;

    /// <summary>Its border is the frame that slides.</summary>
    public static FlatPart CurrentRow => new(SKColors.White, Theme.Style.Radius.Row);

    private static Colours Colour => Theme.Style.Colour;

    public static ITemplate Template => ScreenTemplate.Of<LadderDailyRewardsPopup>((popup, background, content) =>
    {
        var card = Cards.Popup(background, content, "Daily Rewards", Top, Height);
        card.Close.DoOnClick += popup.OnCloseClicked;
        popup.DailyRewardSection = MakeFree(card.Node);
        // Three gaps between four rungs, 408 in all, so that the line runs from the centre of the
        // first disc to that of the last.
        const float length = (Rungs - 1) * Step;
        Surfaces.Part(card.Node, new FlatPart(Theme.Style.Tint.TrackOnLight, 0), LineX, FirstRow + length / 2, LineWidth, length);
        var done = Surfaces.Part(card.Node, new FlatPart(Colour.Jade, 0), LineX, FirstRow, LineWidth, 0).Node;
        // With the pivot on its upper edge the green line grows downwards when RewardLine changes
        // its height. The position refers to the pivot and is therefore set again, negative
        // because y counts upwards there.
        done.Rect.Pivot = new(0.5f, 1);
        done.Rect.AnchoredPosition = new(LineX, -FirstRow);
        for (var i = 0; i < Rungs; i++)
            popup.W2eRewardSections.Add(MakeRung(card.Node, i + 1, FirstRow + i * Step));
        var frame = Surfaces.Part(card.Node, Frame, RowX, FirstRow, RowWidth, RowHeight);
        // Gets the same FirstRow and Step that placed the rungs, or the frame would miss the rows.
        // For rung 2 it goes to -437 - 272 = -709, the centre of the third row.
        popup.Line = card.Node.Add(new RewardLine { Done = done, Frame = frame, FirstRow = FirstRow, Step = Step, Rungs = Rungs });
    });

    /// <summary>
    /// Changes only the look; the section itself switches between the button and the countdown.
    /// </summary>
    public static void PaintFree(FreeLadderSingleDailyRewardSection free, bool isOffered)
    {
        free.Plate.Part = isOffered ? Sunny : Waiting;
        free.Picture.Alpha = isOffered ? 1 : 0.5f;
        free.Text.Colour = free.Words.Colour = isOffered ? Theme.Style.Button.Honey.Text : Colour.InkSoft;
    }

    /// <summary>
    /// The rays start 160 from the left edge, behind the coins, whose centre lies at 420 - 270 =
    /// 150.
    /// </summary>
    private static Part Sunny => new SunnyPart(
        new RaisedPart(new Tone(Colour.HoneyLight, Colour.Honey), Colour.HoneyDeep, 11, 56)
        {
            Glow = new Glow(Colour.Honey, 18, 0.5f),
            Light = new Light(Theme.Style.Button.Honey.Light, 5, 4, AllRound: true),
        },
        160);

    private static FlatPart Waiting => new(new SKColor(0xE9, 0xDF, 0xDB), 56) { Border = new Border(new SKColor(0xD0, 0xC2, 0xBE), 4) };

    private static FlatPart Frame => new(SKColors.Transparent, Theme.Style.Radius.Row) { Border = new Border(Colour.Honey, 7) };

    private static FreeLadderSingleDailyRewardSection MakeFree(Node card)
    {
        var plate = Surfaces.Part(card, Waiting, 0, PlateY, PlateWidth, PlateHeight);
        var node = plate.Node;
        node.Name = "Free";
        var picture = Surfaces.Art(node, "coins-1", -270, 112, 190);
        var amount = Texts.FromLeft(node, "", Lettering.Count(92), 268, 88, 250).Raw();
        var words = Texts.FromLeft(node, "Free today", Lettering.Label(38), 268, 164, 236);
        var claim = GenericButtons.Make(node, "Claim", 244, 112, 276, 144);
        claim.Node.Name = "Claim";
        // Lies in the same place as the Claim button, and the section shows one of the two. It
        // reaches this pill as the parent of TimeText, so the text must stay a direct child.
        var pill = Surfaces.Part(node, new FlatPart(Colour.Plum), 246, 112, 300, 100).Node;
        Surfaces.Art(pill, "clock", -104, 50, 46, Colour.Porcelain);
        var section = node.Add(new FreeLadderSingleDailyRewardSection
        {
            Plate = plate,
            Picture = picture,
            Text = amount,
            Words = words,
            ClaimButton = claim,
            TimeText = Texts.Centred(pill, "", Lettering.Count(42), 26, 50, 210).Raw(),
        });
        claim.Button.IsDefault = true;
        claim.Button.DoOnClick += section.OnClaimButtonClick;
        return section;
    }

    /// <summary>
    /// The number counts from 1 and only names the node; the index from 0 comes with SetupSection.
    /// </summary>
    private static W2ELadderSingleDailyRewardSection MakeRung(Node card, int number, float y)
    {
        var row = Surfaces.Part(card, Parts.Row, RowX, y, RowWidth, RowHeight);
        var node = row.Node;
        node.Name = $"Rung{number}";
        var claim = GenericButtons.Make(node, "Claim", ButtonX, RowHeight / 2, ButtonWidth, 94);
        claim.Node.Name = "Claim";
        claim.ButtonText.FontSize = 42;
        // "Claimed" and the button share one place, and SetButtonUI shows one of them. The
        // checkbox hangs on the card instead of the row, because it belongs in the line's column.
        var section = node.Add(new W2ELadderSingleDailyRewardSection
        {
            Row = row,
            Picture = Surfaces.Art(node, "coin", -282, RowHeight / 2, 92),
            Text = Texts.FromLeft(node, "", Lettering.Count(54), 146, RowHeight / 2, 220).Raw(),
            ClaimButton = claim,
            ClaimedText = Texts.Centred(node, "Claimed", Lettering.Label(42, Theme.Style.Cell.CorrectInk), ButtonX, RowHeight / 2, ButtonWidth),
            LadderCheckbox = MakeCheckbox(card, y),
        });
        claim.Button.DoOnClick += section.OnClaimButtonClick;
        return section;
    }

    private static LadderCheckbox MakeCheckbox(Node card, float y)
    {
        const float size = 72;
        var disc = Surfaces.Part(card, new FlatPart(Colour.Porcelain), LineX, y, size, size);
        // The three marks lie on top of each other in the middle of the disc, and SetCheckboxState
        // leaves one of them active.
        return disc.Node.Add(new LadderCheckbox
        {
            Disc = disc,
            Lock = Surfaces.Art(disc.Node, "lock", 0, size / 2, 36, Colour.InkSoft).Node,
            Dot = Surfaces.Part(disc.Node, new FlatPart(Colour.Honey), 0, size / 2, 30, 30).Node,
            Tick = Surfaces.Art(disc.Node, "tick", 0, size / 2, 44, Colour.Porcelain).Node,
        });
    }
}
