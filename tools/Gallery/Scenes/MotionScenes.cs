/*
 * Starts movements as each page is built, so the moments in List catch them part of the way. Eases
 * runs eight tweens side by side, Feedbacks plays one step on each of six pictures and a counting
 * text, and Flight chains steps into a burst of coins that ends at a pill.
 */
using System.Numerics;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;

namespace Gallery.Scenes;

/// <summary>Eases and authored steps, at three moments each.</summary>
internal static class MotionScenes
{
    public static GalleryScene[] List { get; } =
    [
        new("eases", Eases) { Moments = [0.25, 0.5, 0.75] },
        new("feedbacks", Feedbacks) { Moments = [0.15, 0.4, 0.9] },
        new("flight", Flight) { Moments = [0.15, 0.4, 0.7] },
    ];

    private static void Eases(Node page)
    {
        (string Name, Ease Ease)[] eases =
        [
            ("linear", Ease.Linear), ("out quad", Ease.OutQuad), ("in-out quad", Ease.InOutQuad), ("in cubic", Ease.InCubic),
            ("out cubic", Ease.OutCubic), ("out back", Ease.OutBack), ("out bounce", Ease.OutBounce), ("in bounce", Ease.InBounce),
        ];
        for (var i = 0; i < eases.Length; i++)
        {
            var y = 200 + i * 180;
            Texts.FromLeft(page, eases[i].Name, Lettering.Text(40), 60, y - 70, 400).Raw();
            Surfaces.Part(page, Parts.BarTrack(onLight: true), 0, y, 940, 14);
            var coin = Surfaces.Art(page, "coin", -470, y, 90).Node;
            // Runs the length of the 940 track in 1 second, so the moments are also shares of the
            // time: the linear coin is at -235 after 0.25.
            Tween.AnchoredX(coin.Rect, 470, 1, eases[i].Ease);
        }
    }

    private static void Feedbacks(Node page)
    {
        // Steps last 0.8, so the moment at 0.9 shows where each comes to rest.
        Add(page, 0, "scale", new ScaleStep { RemapOne = 1.5f, Duration = 0.8f });
        Add(page, 1, "turn", new RotationStep { RemapOne = 180, Duration = 0.8f });
        Add(page, 2, "shake", new ShakeStep { Turn = 20, Way = new Vector2(14, 0), Duration = 0.8f });
        Add(page, 3, "squash", new SquashStep { Duration = 0.8f });
        Add(page, 4, "fade", new GroupAlphaStep { RemapOne = 0.1f, Duration = 0.8f });
        Add(page, 5, "colour", new ColourStep { RemapOne = Theme.Style.Colour.Coral, Duration = 0.8f });
        var count = Texts.Centred(page, "0", Lettering.Display(120), 0, 1500, 900).Raw();
        count.Node.Add<FeedbackPlayer>().With(new CountStep { To = 350, Format = "<sprite=\"4\"> 0", Duration = 0.8f }).Play();
    }

    private static void Add(Node page, int index, string name, FeedbackStep step)
    {
        // Two columns, and rows 380 apart: index 3 gives 260, 640.
        var (x, y) = (index % 2 == 0 ? -260 : 260, 260 + index / 2 * 380);
        Texts.Centred(page, name, Lettering.Text(44), x, y + 160, 400).Raw();
        Surfaces.Art(page, "chapter-token", x, y, 200).Node.Add<FeedbackPlayer>().With(step).Play();
    }

    private static void Flight(Node page)
    {
        var goal = Surfaces.Part(page, Parts.Pill, 380, 200, 260, 110).Node;
        for (var i = 0; i < 8; i++)
        {
            var coin = Surfaces.Art(page, "coin", 0, 1300, 110).Node;
            // Eight directions on a circle of radius 260: coin 0 goes by (260, 0), coin 2 by (0,
            // 260).
            var burst = new Vector3(260 * MathF.Cos(i * MathF.Tau / 8), 260 * MathF.Sin(i * MathF.Tau / 8), 0);
            // Worked out before anything moves: start is where the burst will have brought the
            // coin. Coin and goal are both children of the page, so their positions compare.
            var (start, end) = (coin.Rect.Position + burst, goal.Rect.Position);
            // The two later steps wait 0.25, the length of the burst, then run together, one for
            // each axis, so that x and y can follow different curves. Coin 7 starts at 0.14 and
            // lands at 0.14 + 0.65 = 0.79.
            coin.Add<FeedbackPlayer>(player => player.InitialDelay = i * 0.02f)
                .With(new PositionStep { Relative = true, Destination = burst, Duration = 0.25f })
                .With(new PositionStep { Delay = 0.25f, Duration = 0.4f, X = new AxisCourse { RemapZero = start.X, RemapOne = end.X } })
                .With(new PositionStep { Delay = 0.25f, Duration = 0.4f, Y = new AxisCourse { RemapZero = start.Y, RemapOne = end.Y, Course = Curve.Straight } })
                .Play();
        }
    }
}
