/*
 * Holds the templates from which guides make what they show. Overlay, Light, Hand and Bubble each
 * yield a node with a VelkoActionElement on it, which the steps of a guide then place and show.
 * All but the overlay go through Fading, start invisible and carry players for coming and going.
 * The bubble also gets a BubblePlace, which needs a target before it moves anything.
 */
using Engine.Drawing;
using Engine.Input;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Constants;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Numora.Tutorial;
using SkiaSharp;
using Tolvane.Sequences.Velko.Steps;

namespace Numora.Guides;

/// <summary>What guides show: a layer that keeps all taps, a light, a hand and a speech bubble.</summary>
internal static class GuideElements
{
    public const float BubbleWidth = 760;
    public const float BubbleHeight = 216;

    private const float FadeSeconds = 0.25f;
    private const float BubbleRadius = 56;
    private const float BubbleText = 54;
    private const float TextMargin = 48;
    private const float TextRise = 6;

    /// <summary>Above and below, so that longer texts become smaller rather than three lines.</summary>
    private const float TextSpace = 24;
    private const float ArrowWidth = 88;
    private const float ArrowHeight = 52;
    private const float RingMargin = 18;
    private const float RingWidth = 9;
    private const float RingRadius = 68;
    private const float RingSeconds = 1.8f;
    private const float RingFade = 0.45f;

    public static Template<VelkoActionElement> Overlay { get; } = new(() =>
    {
        var node = Node.Filling("Overlay");
        node.Tag = GameConstants.BLACK_OVERLAY;
        node.Add<HitArea>(hit => hit.CoversSides = true);
        return node.Add(new VelkoActionElement());
    });

    public static Template<VelkoActionElement> Light { get; } = new(() =>
    {
        var node = new Node("Light");
        var dark = new Node("Dark", node);
        dark.Add<TargetLight>();
        var ring = new Node("Ring", node);
        // Negative margins let the ring stand 18 outside the light on each side, and it follows
        // the light's size.
        ring.Rect.Fill(-RingMargin, -RingMargin, -RingMargin, -RingMargin);
        var outline = new FlatPart(SKColors.Transparent, RingRadius) { Border = new Border(Theme.Style.Colour.Honey, RingWidth) };
        Breath.Glow(Surfaces.On(ring, outline), RingSeconds, RingFade);
        return Fading(node);
    });

    public static Template<VelkoActionElement> Hand { get; } = new(() =>
    {
        var node = Node.Point("Hand");
        FtueHandLayout.Pointing(node);
        return Fading(node);
    });

    public static Template<VelkoActionElement> Bubble { get; } = new(() =>
    {
        var node = new Node("Bubble");
        node.Rect.Centre(0, 0, BubbleWidth, BubbleHeight);
        Surfaces.On(node, Parts.Card(BubbleRadius) with { Shadow = Parts.Cast(Theme.Style.Shadow.Board) });
        var arrow = new Node("Arrow", node);
        // Only the size lasts: BubblePlace moves and turns the arrow. It puts the middle 14
        // outside the bubble's edge, so of the height of 52 the outer 40 stand out and 12 overlap
        // the card.
        arrow.Rect.Centre(0, 0, ArrowWidth, ArrowHeight);
        var text = Texts.Centred(node, "", Lettering.Text(BubbleText), 0, 0, BubbleWidth - 2 * TextMargin, lines: 2);
        // One margin is larger by twice the rise, since the middle shifts by only half the
        // difference: 24 against 36 moves the text by 6. A height of 216 - 24 - 36 = 156 is left
        // for two lines.
        text.Node.Rect.Fill(TextMargin, TextSpace, TextMargin, TextSpace + 2 * TextRise);
        // The view has no part yet; BubblePlace gives it one in the colour that suits its side of
        // the bubble.
        node.Add(new BubblePlace { Arrow = arrow.Add<PartView>(view => view.RaycastTarget = false) });
        return Fading(node);
    });

    /// <summary>
    /// Both players work on the same group. It begins at 0, so an element stays unseen until its
    /// show player has run.
    /// </summary>
    private static VelkoActionElement Fading(Node node)
    {
        var group = node.Add<CanvasGroup>(group => group.Alpha = 0);
        return node.Add(new VelkoActionElement
        {
            ShowAnimPlayer = node.Add<FeedbackPlayer>().With(new GroupAlphaStep { Group = group, RemapZero = 0, RemapOne = 1, Duration = FadeSeconds }),
            HideAnimPlayer = node.Add<FeedbackPlayer>().With(new GroupAlphaStep { Group = group, RemapZero = 1, RemapOne = 0, Duration = FadeSeconds }),
        });
    }
}
