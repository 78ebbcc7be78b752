/*
 * Builds the node trees of the jigsaw popups, one template for each. A template makes the parts,
 * hands them to the popup's properties and ties the popup's methods to the buttons; texts and
 * pictures that depend on the event are left empty or blank for the popup to fill. Plain positions
 * are for an upright window, and the Wide calls give the place in a wide one. PaintCompletedAhead
 * prepares the costly drawings of PuzzleCompleted and therefore has to use the same measures.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Scene;
using Numora.Jigsaw.Pictures;
using Numora.Jigsaw.Puzzles;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Screens;
using Tolvane.UI.Buttons;

namespace Numora.Jigsaw.Popups;

internal static class JigsawPopupLayouts
{
    private const float ButtonWidth = 640;
    private const float ButtonHeight = 150;
    private const float BigPictureY = 1230;
    /// <summary>
    /// This size, the frame and the halo measures are shared by PuzzleCompleted and
    /// PaintCompletedAhead. Change them here, not in one of the two, or the work done ahead is for
    /// drawings that the popup does not use.
    /// </summary>
    private const float BigPictureSize = 780;
    private const float BigFrame = 22;
    private const float HaloRadius = 1100;
    private const float HaloCore = 330;
    private const float LookBackSize = 292;
    /// <summary>
    /// Leaves 340 - 292 = 48 between neighbouring pictures.
    /// </summary>
    private const float LookBackStep = 340;

    /// <summary>Below the title of the screen with the jigsaw.</summary>
    private const float WideTitleY = 216;
    private const float WidePictureY = 706;
    private const float WideMainY = 1250;
    private const float WideLookBackWidth = 1600;
    private const float WideLookBackHeight = 800;
    private const float WideLookBackSize = 262;
    /// <summary>
    /// All five stand in one row here: 4 * 306 + 262 = 1486, which fits the card's 1600.
    /// </summary>
    private const float WideLookBackStep = 306;
    private const float WideLookBackY = 280;
    private const float WideCollectionY = 560;
    private const float WideCollectionMainY = 1196;

    /// <summary>
    /// White, since the emitter brings its own list of colours; the strip fills only 12 of the 20
    /// units of height.
    /// </summary>
    private static Sprite Paper { get; } = Sprite.Painted(
        "Confetti", new Vector2(20), static (canvas, _) => canvas.FillRound(SKRect.Create(0, 4, 20, 12), 3, SKColors.White));

    public static ITemplate Start => ScreenTemplate.Of<JigsawStartPopup>((popup, background, content) =>
    {
        var card = Cards.Popup(background, content, "", 756, 968);
        card.Close.DoOnClick += popup.ClosePopup;
        // The card is made with an empty title, because the event's name is only known in
        // Initialize.
        popup.EventNameText = card.Title;
        popup.TimerText = Plates.Time(card.Node, 0, 132, plate: new FlatPart(Theme.Style.Colour.Plum));
        // The side photos are made before the middle one and so join the card first. The list has
        // another order: the middle photo leads it and gets picture 0, then left and right get 1
        // and 2.
        var (left, right) = (Photo(card.Node, -240, 458, 300, 11), Photo(card.Node, 240, 458, 300, -11));
        popup.HeroImages = [Photo(card.Node, 0, 418, 336, 0), left, right];
        Texts.Centred(card.Node, "Five pictures, five boxes.", Lettering.Text(52), 0, 702, 840);
        // The start button does not close directly as the cross does: EventStartButton first asks
        // whether the event still runs.
        AddMain(card.Node, "Start", 836, popup.EventStartButton);
    });

    public static ITemplate PuzzleCompleted => ScreenTemplate.Of<JigsawPuzzleCompletedPopup>((popup, background, content) =>
    {
        Cards.Dim(background, 0.74f);
        Lights.Halo(background, BigPictureY, HaloRadius, Theme.Style.Colour.HoneyLight, HaloCore)
            .Rect.Wide((rect, _) => rect.Centre(0, WideRoom.Up(WidePictureY)));
        Texts.Centred(content, "Picture complete!", Lettering.Scene(92), 0, 746, 1080).Wide((rect, _) => rect.Below(0, WideTitleY));
        // Blank until Initialize sets the finished picture.
        popup.Image = Frames.Photo(content, JigsawPictures.Blank, 0, BigPictureY, BigPictureSize, BigPictureSize, BigFrame);
        // The image's parent is its frame. Moving the frame takes the picture, the seams and the
        // shine along, as they all hang below it.
        popup.Image.Node.Parent!.Rect.Wide((rect, _) => rect.Below(0, WidePictureY));
        // The number of rows is not known yet; Initialize puts a new part with the right number in
        // its place.
        popup.Seams = Surfaces.On(Node.Filling("Seams", popup.Image.Node), new SeamsPart(1));
        // Needs the picture's true size, because the band's start, width and height are all
        // reckoned from it.
        popup.Shine = Shine.Make(popup.Image.Node, BigPictureSize);
        AddMain(content, "Continue", 1774, popup.ClosePopup).Wide((rect, _) => rect.Below(0, WideMainY)).IsWayOut = true;
        popup.Particles = [Confetti(content, -1), Confetti(content, 1)];
    });

    public static ITemplate EventCompleted => ScreenTemplate.Of<JigsawEventCompletedPopup>((popup, background, content) =>
    {
        var card = Cards.Popup(background, content, "", 648, 1184, 1080);
        // 648 + 1184 / 2 = 1240 is the middle of the upright card, so the wide card keeps the same
        // middle and only changes its shape.
        card.Node.Rect.Wide(0, 648 + 1184 / 2, WideLookBackWidth, WideLookBackHeight);
        card.Close.DoOnClick += popup.ClosePopup;
        popup.TitleText = card.Title;
        // Three above and two below, the lower ones half a step off the middle, at -170 and 170.
        // The index passed in matters only for the wide row, and it follows the order of this
        // list.
        popup.Pictures =
        [
            LookBack(card.Node, 0, -LookBackStep, 290), LookBack(card.Node, 1, 0, 290), LookBack(card.Node, 2, LookBackStep, 290),
            LookBack(card.Node, 3, -LookBackStep / 2, 640), LookBack(card.Node, 4, LookBackStep / 2, 640),
        ];
        popup.CountText = Texts.Centred(card.Node, "", Lettering.Count(96, Theme.Style.Colour.Ink), 0, 902, 400).Wide(0, 500).Raw();
        AddMain(card.Node, "Continue", 1056, popup.ClosePopup).Wide(0, 668);
    });

    public static ITemplate PowerUpInfo => ScreenTemplate.Of<JigsawPowerUpInfoPopup>((popup, background, content) =>
    {
        var card = Cards.Popup(background, content, "Double pieces", 803, 874, 900);
        card.Close.DoOnClick += popup.ClosePopup;
        Lights.Glow(card.Node, 0, 290, 270, Theme.Style.Colour.LilacLight, 0.5f);
        Surfaces.Art(card.Node, "double-pieces", 0, 290, 310);
        foreach (var (x, y, size) in new[] { (-210, 174, 60), (216, 222, 72), (-180, 376, 42), (196, 398, 44) })
            Surfaces.Art(card.Node, "sparkle", x, y, size).Colour = Theme.Style.Colour.Honey;
        // The same text as in the popup's ShowTime, which fills in the time; change both together.
        popup.TimerText = Texts.Centred(card.Node, "Collect double pieces for {0}", Lettering.Text(56), 0, 574, 640, lines: 2);
        AddMain(card.Node, "Great!", 754, popup.ClosePopup);
    });

    public static ITemplate Collection => ScreenTemplate.Of<JigsawCollectionPopup>((popup, background, content) =>
    {
        Cards.Dim(background, 0.74f);
        // Larger than in PuzzleCompleted, 900 instead of 780, and set 60 higher, at 1170, while
        // the button stays at 1774.
        popup.Image = Frames.Photo(content, JigsawPictures.Blank, 0, BigPictureY - 60, 900, 900, BigFrame);
        var frame = popup.Image.Node.Parent!;
        frame.Rect.Wide((rect, _) => rect.Below(0, WideCollectionY));
        frame.Add<CardEntrance>();
        AddMain(content, "Continue", 1774, popup.ClosePopup).Wide((rect, _) => rect.Below(0, WideCollectionMainY)).IsWayOut = true;
    });

    /// <summary>The popup of a picture comes without a jerk for who holds the answer until it is open.</summary>
    public static async Task<object> PaintCompletedAhead(Sprite picture, int rows)
    {
        // The same radius, colour and core as the halo in PuzzleCompleted.
        Lights.PrepareHalo(HaloRadius, Theme.Style.Colour.HoneyLight, HaloCore);
        await JigsawPictures.Prepare([picture], BigPictureSize);
        // The seams are painted for the full picture without its border, since in the popup they
        // fill the image's node and not the frame.
        return await Theme.Current.Pictures.PaintAhead(
            [(new SeamsPart(rows), new SKSize(BigPictureSize, BigPictureSize)), Frames.PhotoFrame(BigPictureSize, BigPictureSize, BigFrame)]);
    }

    /// <summary>Enter presses it too.</summary>
    private static VelkoButton AddMain(Node parent, string text, float y, Action press)
    {
        var button = Buttons.Primary(parent, text, 0, y, ButtonWidth, ButtonHeight);
        button.IsDefault = true;
        button.DoOnClick += press;
        return button;
    }

    private static Image Photo(Node card, float x, float y, float size, float turn)
    {
        var picture = Frames.Photo(card, JigsawPictures.Blank, x, y, size, size, 14);
        // Turns the frame, so that border and picture tilt as one.
        picture.Node.Parent!.Rect.RotationZ = turn;
        return picture;
    }

    private static LookBackPicture LookBack(Node card, int index, float x, float y)
    {
        var image = Frames.Photo(card, JigsawPictures.Blank, x, y, LookBackSize, LookBackSize, 12);
        var frame = image.Node.Parent!;
        // The index sets the place in the wide row: (index - 2) * 306 gives -612, -306, 0, 306 and
        // 612. The frame is scaled by 262 / 292, about 0.9, rather than laid out anew, so cover
        // and tick shrink with it.
        frame.Rect.Wide((rect, _) =>
        {
            rect.Top((index - 2) * WideLookBackStep, WideLookBackY);
            rect.Scale = WideLookBackSize / LookBackSize;
        });
        var lilac = new Look.Styles.Tone(new(0xBB, 0xAA, 0xEC), new(0x94, 0x80, 0xD6));
        // The cover hangs below the image and carries the piece drawn on it, so switching off this
        // one node bares the whole picture.
        var cover = Surfaces.On(Node.Filling("Cover", image.Node), new FlatPart(lilac, 0)).Node;
        Surfaces.Art(cover, "piece", 0, LookBackSize / 2, 118, SKColors.White.WithAlpha(215));
        // The tick belongs to the frame and not to the cover, or it would vanish with the cover;
        // it stays off until Reveal.
        var tick = Surfaces.Part(frame, new TickPart(Theme.Style.Colour.Jade, 5), 132, 292, 60, 60).Node;
        tick.SetActive(false);
        return frame.Add(new LookBackPicture { Image = image, Cover = cover, Tick = tick });
    }

    /// <summary>Thrown up from a lower corner.</summary>
    private static ParticleEmitter Confetti(Node content, int side)
    {
        // Takes -1 for the left side and 1 for the right; place, seed and direction all follow
        // from that sign.
        var node = new Node("Confetti", content);
        // In a wide window the node is tied to the edge instead of a fixed distance: (side + 1) /
        // 2 is 0 for left and 1 for right.
        node.Rect.Top(side * 560, 1900, 0, 0).Wide((rect, _) => rect.Place(new((side + 1) / 2f, 0), Vector2.Zero, Vector2.Zero));
        var colour = Theme.Style.Colour;
        return node.Add<ParticleEmitter>(emitter =>
        {
            // Seed 1 on the left and 3 on the right, so the two bursts do not share one.
            emitter.Seed = side + 2;
            emitter.Sprite = Paper;
            emitter.Burst = 36;
            emitter.Duration = 0.1f;
            emitter.Life = new ValueRange(1.6f, 2.6f);
            emitter.Speed = new ValueRange(900, 2100);
            // Gives 72 on the left and 108 on the right, 18 to either side of 90, so the two
            // bursts mirror each other.
            emitter.Direction = 90 + side * 18;
            emitter.Spread = 40;
            emitter.Gravity = 1500;
            emitter.Size = new ValueRange(18, 32);
            emitter.Spin = new ValueRange(-360, 360);
            emitter.Colours = [colour.Honey, colour.Coral, colour.Lilac, colour.Sky, colour.Porcelain, colour.JadeLight];
        });
    }
}
