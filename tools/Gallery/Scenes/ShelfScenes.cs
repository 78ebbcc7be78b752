/*
 * Sets up gallery pages for single components: bent text and rows, slanting cuts, an inverted
 * mask, page dots, and notices that fade. Each builder puts its parts on the page it is given;
 * Bent, Half, Dot and Fade make the pieces that are needed more than once. Two scenes also have a
 * Play method, which is called with the picture's index, counted from 0, before the time up to
 * that picture runs. It finds the components again through the stage, since the builders keep no
 * reference to them.
 */
using Engine.Drawing;
using Engine.Drawing.Effects;
using Engine.Hosting.Headless;
using Engine.Input;
using Engine.Layout;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Localisation;
using Tolvane.Screens.Notices;
using Tolvane.UI.Layout;
using Tolvane.UI.Widgets;

namespace Gallery.Scenes;

/// <summary>Components that no screen uses yet, as the features to come may take them from the shelf.</summary>
internal static class ShelfScenes
{
    private const float PictureSize = 900;
    private const float DotSize = 28;

    /// <summary>
    /// Goes from 0 at the start to 1 in the middle and back to 0 at the end. Title and badges both
    /// use it with a height of 120, which gives them the same bow; change the height in both places
    /// or they part.
    /// </summary>
    private static readonly Curve Hill = new(new CurveKey(0, 0, 0, 4), new CurveKey(0.5f, 1), new CurveKey(1, 0, -4, 0));

    public static GalleryScene[] List { get; } =
    [
        new("curved-title", CurvedTitle),
        new("face-off", FaceOff),
        new("picture-pages", Pages) { Moments = [0.3, 0.8], Play = TurnPage },
        new("spotlight", Spotlight),
        new("score-notices", Notices) { Moments = [0.1, 0.6, 1.2], Play = Announce },
    ];

    /// <summary>A title with its shadow, and badges under the same bow.</summary>
    private static void CurvedTitle(Node page)
    {
        var shadow = Bent(page, Lettering.Display(120, Theme.Style.Colour.Biscuit), 412);
        // Added after the shadow so that it lies on top, and 12 higher, which leaves the shadow's
        // lower edge in view.
        var title = Bent(page, Lettering.Display(120, Theme.Style.Colour.Plum), 400);
        page.Add(new NestedTextSetter { Texts = [shadow, title] }).SetText("Duel leagues");
        var row = new Node("Badges", page);
        row.Rect.Top(0, 700, 1100, 420);
        // The badges all start at 0, 0, because the curved layout on the row gives them their
        // places.
        for (var i = 0; i < 5; i++)
            Surfaces.Art(row, $"duel-badge-{i * 2}", 0, 0, 180);
        row.Add<VelkoCurvedLayout>(arc =>
        {
            (arc.CellSize, arc.ArcHeight, arc.Spacing, arc.ChildAlignment) = (new(180), 120, 24, Alignment.MiddleCentre);
            arc.Curve = Hill.At;
        });
    }

    private static VelkoText Bent(Node page, Lettering lettering, float y)
    {
        // Starts empty: the NestedTextSetter writes the same words into title and shadow at once,
        // so the two can't differ.
        var text = Texts.Centred(page, "", lettering, 0, y, 1000);
        text.Node.Add(new VelkoCurvedText { VertexCurve = Hill, CurveScale = 120 });
        return text;
    }

    /// <summary>Everything goes dark except for what matters.</summary>
    private static void Spotlight(Node page)
    {
        // The badges stand 380 apart and are 320 wide, so the outer two begin 220 from the middle,
        // just beyond the hole's radius of 200.
        for (var i = 0; i < 3; i++)
            Surfaces.Art(page, $"duel-badge-{i * 4}", (i - 1) * 380, 700, 320);
        var hole = new Node("Hole", page);
        hole.Rect.Top(0, 700, 400, 400);
        // Half of the node's 400 as radius turns the square mask into a circle. The inverted mask
        // then keeps Dark, a child of the hole, out of that circle and lets it show around it.
        hole.Add<RectMask>(mask => mask.Radius = 200);
        hole.Add<InvertedUIMask>();
        var dark = new Node("Dark", hole);
        dark.Rect.Centre(0, 0, 2400, 5000);
        dark.Add<Image>(image => image.Colour = Theme.Style.Colour.Ink.WithAlpha(200));
    }

    /// <summary>Two players, parted by a slanting line.</summary>
    private static void FaceOff(Node page)
    {
        // Only this half's cut is kept, as the line needs one target to follow. Both halves are
        // cut at the same angle, so either edge would give the same slope.
        var upper = Half(page, Theme.Style.Colour.Jade, "flags/flag-PT", -260, 150, inverted: false);
        Half(page, Theme.Style.Colour.Coral, "flags/flag-IN", 260, 450, inverted: true);
        var line = Surfaces.Part(page, new FlatPart(Theme.Style.Colour.Porcelain), 0, 700, 1220, 16).Node;
        line.Add(new DiagonalCutAligner { Target = upper });
    }

    private static DiagonalCut Half(Node page, SKColor colour, string flag, float x, float y, bool inverted)
    {
        // Both cards have the same place and size; only the inverted cut makes them two halves of
        // one area. The flags sit at 150 and 450 of the height of 600, a quarter and three
        // quarters of the way down.
        var card = Surfaces.Part(page, new FlatPart(colour, 60), 0, 700, 1060, 600).Node;
        var cut = card.Add<DiagonalCut>(effect => (effect.Angle, effect.Inverted) = (30, inverted));
        Surfaces.Art(card, flag, x, y, 260);
        return cut;
    }

    /// <summary>A picture in a frame of its own size, and a dot for each of them.</summary>
    private static void Pages(Node page)
    {
        var frame = Surfaces.Part(page, Parts.Card(), 0, 800, PictureSize, PictureSize).Node;
        var picture = Surfaces.Art(frame, "duel-badge-10", 0, PictureSize / 2, PictureSize - 80);
        // Lets the frame follow the picture's size, so the square it is made with is only a
        // beginning.
        frame.Add(new RectTransformImageFit { Image = picture, RectTransformToChange = frame.Rect });
        var dots = new Node("Dots", page);
        dots.Rect.Top(0, 1400, 600, 80);
        dots.Add<HorizontalGroup>(group => (group.Spacing, group.ChildAlignment) = (30, Alignment.MiddleCentre));
        dots.Add(new NavigationDotHandler { NavigationDotTemplate = new Template<NavigationDot>(Dot) })
            .Initialize(dotCount: 5, interactive: true, activeDotIndex: 0);
    }

    private static NavigationDot Dot()
    {
        // The node is twice as wide and high as the dot, 56 against 28, which gives a finger more
        // room than the eye sees. The image's y of 28 is the middle of that height.
        var node = new Node("Dot");
        node.Rect.Centre(0, 0, 2 * DotSize, 2 * DotSize);
        node.Add<HitArea>();
        var image = Surfaces.Part(node, new FlatPart(SKColors.White), 0, DotSize, DotSize, DotSize);
        return node.Add(new NavigationDot
        {
            Image = image,
            Button = Buttons.On(node),
            ActiveColor = Theme.Style.Colour.Plum,
            DisabledColor = Theme.Style.Colour.Biscuit,
        });
    }

    private static void TurnPage(HeadlessGame game, int picture)
    {
        // The first picture shows dot 0 active, as Initialize left it. Before the second the third
        // dot is tapped, with half a second left for the change.
        if (picture == 1)
            game.Tap(game.Host.Stage.Root.GetAllInChildren<NavigationDot>().ElementAt(2).Node);
    }

    /// <summary>A notice and a score that belong to their screen.</summary>
    private static void Notices(Node page)
    {
        var notice = Plates.Chip(page, "", 0, 500, 60, 110);
        // The fade goes on the plate around the text, so that plate and words come and go as one.
        var plate = notice.Node.Parent!;
        page.Add(new GenericWidgetToasterController { ToasterText = notice, ToasterIn = Fade(plate, 0, 1), ToasterOut = Fade(plate, 1, 0) });
        var score = Surfaces.Art(page, "quiz-gem", 0, 900, 260).Node;
        var count = Texts.Centred(score, "", Lettering.Scene(90), 0, 200, 300).Raw();
        page.Add(new AnimatingScoreHolderController { ScoreText = count, ScoreHolderIn = Fade(score, 0, 1), ScoreHolderOut = Fade(score, 1, 0) });
    }

    private static FeedbackPlayer Fade(Node node, float from, float to)
    {
        // The fades in and out of a node share one CanvasGroup. Each call sets it to 0, so the
        // node starts hidden, even after the call for the way out, which begins at 1.
        node.GetOrAdd<CanvasGroup>().Alpha = 0;
        return node.Add<FeedbackPlayer>().With(new GroupAlphaStep { RemapZero = from, RemapOne = to, Duration = 0.3f });
    }

    private static void Announce(HeadlessGame game, int picture)
    {
        var notice = game.Host.Stage.Root.GetInChildren<GenericWidgetToasterController>()!;
        var score = game.Host.Stage.Root.GetInChildren<AnimatingScoreHolderController>()!;
        // Both are shown before the first picture, which at 0.1 falls within their fade of 0.3.
        // Nothing is done before the second, when they have fully come. The notice is then sent
        // away, and the third shows the score without it.
        if (picture == 0)
        {
            notice.SetToasterText("Level complete!");
            notice.ShowToaster();
            score.SetScore(41);
            score.ShowScoreHolder();
        }
        else if (picture == 2)
        {
            notice.HideToaster();
        }
    }
}
