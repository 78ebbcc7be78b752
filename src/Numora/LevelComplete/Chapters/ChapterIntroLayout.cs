using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using Engine.Typography;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens.Scenes;
using Tolvane.Screens;

namespace Numora.LevelComplete;

/// <summary>How a new chapter shows itself.</summary>
internal static class ChapterIntroLayout
{
    private const float CircleMiddle = 1180;
    private const float OldVeil = 0.28f;
    private const float TextWidth = 1040;

    public static ITemplate Template => ScreenTemplate.Of<ChapterIntroScreen>((screen, background, content) =>
    {
        screen.OldBg = Backdrop.Make(background, 0);
        Cards.Dim(background, OldVeil);
        screen.Circle = BuildCircle(screen, background);

        screen.ChapterText = Texts.Centred(content, "", Lettering.Scene(124), 0, 716, TextWidth, lines: 2);
        screen.ChapterText.VerticalAlign = VerticalAlign.Bottom;
        screen.DescriptionText = Texts.Centred(content, "", Lettering.Scene(52), 0, 1078, TextWidth, lines: 5).Raw();
        screen.DescriptionText.VerticalAlign = VerticalAlign.Top;
        screen.DescriptionText.OutlineWidth = 0.24f;
        screen.DescriptionText.CharacterSpacing = 3.5f;
        var tap = TapAnywhere.Make(content, "TapToContinue", screen.OnTapToContinue);
        screen.TapToContinueText = Plates.TapLine(tap.Node, "Tap to continue", 2200).Node.Parent!;
    });

    private static CircleReveal BuildCircle(ChapterIntroScreen screen, Node background)
    {
        var middle = new Vector2(0, Theme.Style.Canvas.Height / 2 - CircleMiddle);
        var circle = new Node("Circle", background);
        circle.Rect.Centre(0, middle.Y, 0, 0);
        var picture = new Node("Picture", circle);
        picture.Rect.Centre(0, -middle.Y, 0, 0);
        screen.NewBg = Backdrop.Make(picture, 0);
        var edge = new Node("Edge", background);
        edge.Rect.Centre(0, middle.Y, 0, 0);
        return circle.Add(new CircleReveal
        {
            Mask = circle.Add(new RectMask { CoversSides = true }),
            Picture = picture,
            Middle = middle,
            Edge = edge.Add<CircleEdge>(light => (light.RaycastTarget, light.CoversSides) = (false, true)),
        });
    }
}
