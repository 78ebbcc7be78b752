/*
 * Builds the node tree of the chapter intro and hands its parts to the screen. The old landscape
 * lies at the back under a dim veil, the new one sits in a round mask above it, and the words and
 * the tap area go into the content layer. Texts have one place for the tall canvas and another,
 * given to Wide, for a wide window. BuildCircle ties mask, picture and edge to the reveal that
 * later grows them.
 */
using Engine.Drawing;
using Engine.Scene;
using Engine.Typography;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens.Scenes;
using Tolvane.Screens;

namespace Numora.LevelComplete;

internal static class ChapterIntroLayout
{
    /// <summary>
    /// Counted from the upper edge of the canvas; BuildCircle turns it into a height over the
    /// middle.
    /// </summary>
    private const float CircleMiddle = 1180;
    private const float OldVeil = 0.28f;
    private const float TextWidth = 1040;

    /// <summary>In a wide window the words stand higher, so that the landmark stays free.</summary>
    private const float WideNameMiddle = 210;

    /// <summary>Names stay in one line.</summary>
    private const float WideNameWidth = 1600;
    private const float WideDescriptionWidth = 1400;
    private const float WideDescriptionTop = 335;
    private const float WideTapMiddle = 1210;

    public static ITemplate Template => ScreenTemplate.Of<ChapterIntroScreen>((screen, background, content) =>
    {
        screen.OldBg = Backdrop.Make(background);
        Cards.Dim(background, OldVeil);
        screen.Circle = BuildCircle(screen, background);

        screen.ChapterText = Texts.Centred(content, "", Lettering.Scene(124), 0, 716, TextWidth, lines: 2)
            .Wide((rect, _) => rect.Below(0, WideNameMiddle, WideNameWidth, rect.SizeDelta.Y / 2));
        screen.ChapterText.VerticalAlign = VerticalAlign.Bottom;
        // Below takes the middle of the text, so half of its height is added to keep the top at
        // 335: a text 400 high gets its middle at 535.
        screen.DescriptionText = Texts.Centred(content, "", Lettering.Scene(52), 0, 1078, TextWidth, lines: 5).Raw()
            .Wide((rect, _) => rect.Below(0, WideDescriptionTop + rect.SizeDelta.Y / 2, WideDescriptionWidth, rect.SizeDelta.Y));
        screen.DescriptionText.VerticalAlign = VerticalAlign.Top;
        screen.DescriptionText.OutlineWidth = 0.24f;
        screen.DescriptionText.CharacterSpacing = 3.5f;
        var tap = TapAnywhere.Make(content, "TapToContinue", screen.OnTapToContinue);
        tap.IsWayOut = true;
        screen.TapToContinueText = Plates.TapLine(tap.Node, "Tap to continue", 2200).Node.Parent!;
        screen.TapToContinueText.Rect.Wide((rect, _) => rect.Below(0, WideTapMiddle));
    });

    private static CircleReveal BuildCircle(ChapterIntroScreen screen, Node background)
    {
        var circle = Node.Point("Circle", background);
        var picture = Node.Point("Picture", circle);
        screen.NewBg = Backdrop.Make(picture);
        // The edge hangs beside the circle and not in it, since its glow lies outside of the
        // radius at which the mask ends.
        var edge = Node.Point("Edge", background);
        var reveal = circle.Add(new CircleReveal
        {
            Mask = circle.Add(new RectMask { CoversSides = true }),
            Picture = picture,
            Edge = edge.Add<CircleEdge>(light => (light.RaycastTarget, light.CoversSides) = (false, true)),
        });
        // The rise changes with the window's shape: in a wide window the circle opens from the
        // very middle.
        circle.Add(new ShapeFollower
        {
            Follow = stage => reveal.Rise = stage.IsWide ? 0 : Theme.Style.Canvas.Height / 2 - CircleMiddle,
        });
        return reveal;
    }
}
