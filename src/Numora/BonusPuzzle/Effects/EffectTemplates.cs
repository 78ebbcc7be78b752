using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.UI.Feedbacks;
using Tolvane.UI.Layout;

namespace Numora.BonusPuzzle.Effects;

internal static class EffectTemplates
{
    private const float GemSize = 66;
    private const float GemSeconds = 0.55f;

    private static readonly Curve Outwards = new(new CurveKey(0, 0, 0, 2.1f), new CurveKey(1, 1));
    private static readonly Curve Upwards = new(new CurveKey(0, 0, 0, 0.35f), new CurveKey(1, 1, 1.9f));

    private static readonly Sprite Square = Sprite.Painted("SquareOnTip", new(24), static (canvas, size) =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.RotateDegrees(45, size.X / 2, size.Y / 2);
        canvas.DrawRoundRect(SKRect.Create(size.X * 0.16f, size.Y * 0.16f, size.X * 0.68f, size.Y * 0.68f), 2, 2, paint);
    });

    /// <summary>A gem on its way to the score, in an arc around the words in the middle.</summary>
    public static Template<FeedbackPlayer> FlyingGem => new(() =>
    {
        var node = new Node("Gem");
        node.Rect.Centre(0, 0, GemSize, GemSize);
        AddTrail(node);
        Surfaces.Art(node, "quiz-gem", 0, GemSize / 2, GemSize);
        return node.Add<FeedbackPlayer>()
            .With(new ScaleStep { RemapZero = 0.4f, RemapOne = 1, Duration = 0.12f })
            .With(new RotationStep { RemapZero = 0, RemapOne = -40, Duration = GemSeconds })
            .With(new CurvedPositionFeedback
            {
                Space = MoveSpace.World,
                Duration = GemSeconds,
                DeterminePositionsOnPlay = true,
                X = new CurvedAxis { Course = Outwards },
                Y = new CurvedAxis { Course = Upwards },
            });
    });

    /// <param name="background">Fills the screen.</param>
    /// <param name="bursts">Lies above the equation.</param>
    public static BonusPuzzleParticleAnimationHandler MakeStreakBorder(Node background, Node bursts)
    {
        var border = Node.Filling("StreakBorder", background);
        border.Add<BannerPadding>();
        var handler = border.Add(new BonusPuzzleParticleAnimationHandler
        {
            Light = Node.Filling("Light", border).Add<EdgeLight>(light => light.Alpha = 0),
            Sides = [MakeEdge(bursts, 1), MakeEdge(bursts, 2)],
            Levels = [MakeEdge(bursts, 3), MakeEdge(bursts, 4)],
            Burst = new Template<BonusPuzzleParticleEffect>(MakeBurst),
            BurstParent = bursts,
        });
        border.Add(new ShapeFollower { Follow = _ => handler.PlaceOnEdges() });
        return handler;
    }

    private static ParticleEmitter MakeEdge(Node border, int seed) => Node.Filling("Squares", border).Add<ParticleEmitter>(emitter =>
    {
        emitter.Seed = seed;
        emitter.Sprite = Square;
        emitter.CoversSides = true;
        emitter.Loop = true;
        emitter.Life = new ValueRange(0.8f, 1.8f);
        emitter.Size = new ValueRange(8, 24);
        emitter.Speed = new ValueRange(40, 150);
        emitter.Spread = 24;
        emitter.AlphaOverLife = static life => Math.Clamp(Math.Min(life / 0.35f, (1 - life) / 0.35f), 0, 1);
    });

    private static BonusPuzzleParticleEffect MakeBurst()
    {
        var node = Node.Point("Burst");
        var emitter = node.Add(new ParticleEmitter
        {
            Sprite = Theme.Art("sparkle"),
            Burst = 12,
            Duration = 0.05f,
            MostParticles = 12,
            Life = new ValueRange(0.5f, 1),
            Speed = new ValueRange(110, 300),
            Size = new ValueRange(16, 44),
            SizeOverLife = static life => 1 - life * life,
            Colours = [SKColors.White],
        });
        return node.Add(new BonusPuzzleParticleEffect { Emitter = emitter });
    }

    private static void AddTrail(Node gem)
    {
        var node = Node.Point("Trail", gem);
        node.Add(new ParticleEmitter
        {
            Sprite = Theme.Art("sparkle"),
            PlayOnEnable = true,
            LocalSpace = false,
            Loop = true,
            Rate = 16,
            Life = 0.3f,
            Speed = 10,
            Size = new ValueRange(14, 26),
        });
    }
}
