/*
 * Builds the popup that offers to multiply a level's reward, and hands it the nodes it works on.
 * The amounts, the offer and the plate for the granted reward hang on the card side by side, so
 * the offer, with its meter and buttons, can be hidden while the others stay. The meter is laid
 * out on a ring whose middle lies far below the card: each field and the sun is placed one radius
 * above that middle and then turned into place. Wide windows get places and scales of their own.
 */
using Engine.Layout;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Tolvane.Localisation;
using Tolvane.Screens;

namespace Numora.Store.Multiplier;

/// <summary>Amounts above, a bowed meter with a sun running over it, and two answers.</summary>
internal static class MultiplierLayout
{
    private const float Height = 1270;
    private const float Top = 643;
    private const float CellWidth = 268;
    private const float CellHeight = 224;
    private const float CellGap = 16;
    private const float CellTop = 104;

    /// <summary>The fields lie on a wide ring, whose highest point is here.</summary>
    private const float RingTop = 560;
    /// <summary>
    /// So large that the arc is almost flat; the ring's middle is at 560 + 1780 = 2340, while the
    /// card is 1270 high.
    /// </summary>
    private const float RingRadius = 1780;
    private const float FieldHeight = 176;
    private const float Gap = 24;
    private const float BedMargin = 27;
    private const float BedDegrees = 13.9f;
    private const float SunSize = 190;
    private const float SunInField = 32;
    private const float PlateY = 760;

    /// <summary>In a wide window the amounts stand one below the other, beside meter and buttons.</summary>
    private const float WideWidth = 1600;
    private const float WideHeight = 1020;
    private const float WideAmountsX = -552;
    private const float WideAmounts = 1.15f;
    private const float WideOfferX = 205;
    private const float WideOfferMiddle = 366;
    private const float WideOffer = 1.1f;
    private const float WideGranted = 1.6f;

    /// <summary>
    /// Middles of the fields, kept by hand: if the prize angles change, the widths in MakeField
    /// follow but these do not. TextSizes needs an entry for each of them, or MakeField runs past
    /// its end.
    /// </summary>
    private static readonly float[] FieldDegrees = [-10.5f, -5.5f, 0, 5.5f, 10.5f];
    private static readonly float[] TextSizes = [50, 64, 84, 64, 50];

    public static ITemplate Template => ScreenTemplate.Of<W2EGatchaPopup>((popup, background, content) =>
    {
        Cards.Dim(background);
        var card = Cards.Plain(content, Top, Height);
        // The same middle as in a tall window, 643 + 635 = 1278; only width and height change.
        card.Rect.Wide(0, Top + Height / 2, WideWidth, WideHeight);
        Cards.Plaque(card, "Level reward", Cards.Width);
        popup.Amounts = MakeAmounts(card);
        popup.InitialUI = new Node("Offer", card);
        popup.InitialUI.Rect.Top(0, Height / 2, Cards.Width, Height).Wide((rect, _) =>
        {
            // The offer keeps its tall coordinates and is moved and scaled as a whole: the
            // Multiply button at 968 comes to 366 + 1.1 × (968 - 635), about 732 on the card.
            rect.Top(WideOfferX, WideOfferMiddle, Cards.Width, Height);
            rect.Scale = WideOffer;
        });
        (popup.Meter, popup.MultiplierTexts) = MakeMeter(popup.InitialUI);
        popup.MultiplyButton = Buttons.Primary(popup.InitialUI, "Multiply", 0, 968, 660, 176, icon: "video");
        popup.MultiplyButton.DoOnClick += popup.OnMultiplyBtnClick;
        popup.ContinueButton = Buttons.Quiet(popup.InitialUI, "Continue", 0, 1146);
        popup.ContinueButton.IsDefault = popup.ContinueButton.IsWayOut = true;
        popup.ContinueButton.DoOnClick += popup.OnContinueClick;
        // A child of the card and not of the offer, so it can show once the offer is gone. Face
        // and text are only fillers until the popup sets them.
        popup.GrantedRewardMultiplierBg = Surfaces.Part(card, MultiplierMeter.Face(default), 0, PlateY, 300, 200)
            .Wide((rect, _) =>
            {
                rect.Top(WideOfferX, WideHeight / 2, 300, 200);
                rect.Scale = WideGranted;
            });
        var plate = popup.GrantedRewardMultiplierBg.Node;
        popup.GrantedRewardMultiplierText = Texts.Centred(plate, "", Lettering.Count(110), 0, 93, 270).Raw();
        plate.Add<CardEntrance>();
        // Off from the start, so that it doesn't cover the meter, which takes up the same place.
        plate.SetActive(false);
    });

    private static MultiplierAmounts MakeAmounts(Node card)
    {
        var cells = new Node("Amounts", card);
        cells.Rect.Top(0, CellTop + CellHeight / 2, Cards.Width, CellHeight).Wide((rect, _) =>
        {
            // One column of three cells is 3 × 224 + 2 × 16 = 704 high, and about 810 when scaled,
            // which fits the wide card's 1020.
            rect.Top(WideAmountsX, WideHeight / 2, CellWidth, 3 * CellHeight + 2 * CellGap);
            rect.Scale = WideAmounts;
        });
        var grid = cells.Add<GridGroup>(grid =>
        {
            (grid.CellSize, grid.Spacing) = (new(CellWidth, CellHeight), new(CellGap, CellGap));
            // Keeps the remaining two cells in the middle when MultiplierAmounts hides the one for
            // chapter progress.
            grid.ChildAlignment = Alignment.MiddleCentre;
        });
        cells.Add(new ShapeFollower { Follow = stage => grid.Columns = stage.IsWide ? 1 : 3 });
        return card.Add(new MultiplierAmounts
        {
            StarCountText = Amount(cells, "star"),
            CoinCountText = Amount(cells, "coin"),
            WaterCountText = Amount(cells, "chapter-token"),
        });
    }

    private static VelkoText Amount(Node cells, string art)
    {
        var cell = Surfaces.Part(cells, Parts.Row with { Radius = 44 }, 0, 0, CellWidth, CellHeight).Node;
        Surfaces.Art(cell, art, 0, 80, 112);
        // The text must stay a direct child of its cell, since MultiplierAmounts hides the cell as
        // the text's parent.
        return Texts.Centred(cell, "", Lettering.Number(56), 0, 184, CellWidth - 32).Raw();
    }

    internal static (MultiplierMeter Meter, IReadOnlyList<VelkoText> Texts) MakeMeter(Node parent)
    {
        var bed = new ArcBedPart(
            Theme.Style.Colour, Parts.Cast(Theme.Style.Shadow.Small), RingRadius + BedMargin, FieldHeight + 2 * BedMargin, BedDegrees);
        // The box is 330 high, so 165 brings its upper edge to 560 - 27 = 533, one BedMargin above
        // the fields.
        Surfaces.Part(parent, bed, 0, RingTop - BedMargin + 165, 880, 330);
        // ToList makes the fields here and just once, after the bed and before the sun; a lazy
        // query would make new ones each time it is read.
        var fields = FieldDegrees.Select((degrees, i) => MakeField(parent, i, degrees)).ToList();
        var selector = Turned(parent, 0);
        var sun = Surfaces.Art(selector, "sun-pin", 0, 0, SunSize).Node;
        sun.Rect.Centre(0, RingRadius - SunInField, SunSize, SunSize);
        // The pivot is the sun's foot, which so stands at radius 1780 - 32 = 1748, a little inside
        // the fields' outer edge.
        sun.Rect.Pivot = new(0.5f, 0);
        // In the order of the fields, so text and field share an index. Inactive nodes are
        // searched too, as the popup need not be showing yet.
        var texts = fields.ConvertAll(field => field.Node.GetInChildren<VelkoText>(inactive: true)!);
        var meter = parent.Add(new MultiplierMeter { RewardSelector = selector, Sun = sun, Fields = fields });
        parent.Add(new Breath { Every = MultiplierMeter.SwingSeconds, Move = meter.Swing });
        return (meter, texts);
    }

    private static PartView MakeField(Node parent, int index, float degrees)
    {
        // The middle field reaches PrizeAngle1 to both sides, the others from PrizeAngle1 to
        // PrizeAngle2, so what is seen matches the prize angles.
        var span = index == RewardMultipliers.Fields / 2 ? 2 * RewardMultipliers.PrizeAngle1 : RewardMultipliers.PrizeAngle2 - RewardMultipliers.PrizeAngle1;
        // Arc length at the field's middle radius, 1780 - 88 = 1692, less the gap: a span of 5
        // degrees gives about 148 - 24 = 124.
        var width = float.DegreesToRadians(span) * (RingRadius - FieldHeight / 2) - Gap;
        var kind = MultiplierMeter.ColourOf(index);
        // Rotation runs against the sign of FieldDegrees: the field at -10.5 is turned by +10.5.
        var field = Surfaces.Part(Turned(parent, -degrees), MultiplierMeter.Face(kind), 0, 0, width, FieldHeight);
        field.Node.Rect.Centre(0, RingRadius - FieldHeight / 2, width, FieldHeight);
        Texts.Centred(field.Node, "", Lettering.Count(TextSizes[index], Theme.Style.Button[kind].Text), 0, 81, width - 12).Raw();
        return field;
    }

    /// <summary>Turns about the middle of the ring what is placed on it.</summary>
    private static Node Turned(Node parent, float degrees)
    {
        var node = new Node("Turned", parent);
        // Has no size and sits on the ring's middle, so a child's height above it is its radius,
        // and turning the node moves the child along the ring.
        node.Rect.Top(0, RingTop + RingRadius, 0, 0);
        node.Rect.RotationZ = degrees;
        return node;
    }
}
