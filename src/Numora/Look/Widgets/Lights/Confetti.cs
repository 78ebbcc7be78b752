using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Scene;
using Numora.Look.Painters;
using SkiaSharp;

namespace Numora.Look.Widgets;

/// <summary>Paper that is thrown up from a lower corner.</summary>
internal static class Confetti
{
    private static readonly Sprite Paper = Sprite.Painted(
        "Confetti", new Vector2(20), static (canvas, _) => canvas.FillRound(SKRect.Create(0, 4, 20, 12), 3, SKColors.White));

    /// <param name="side">-1 for the left corner.</param>
    public static ParticleEmitter Make(Node content, int side)
    {
        var node = new Node("Confetti", content);
        node.Rect.Top(side * 560, 1900, 0, 0);
        var colour = Theme.Style.Colour;
        return node.Add<ParticleEmitter>(emitter =>
        {
            emitter.Sprite = Paper;
            emitter.Burst = 36;
            emitter.Duration = 0.1f;
            emitter.Life = new ValueRange(1.6f, 2.6f);
            emitter.Speed = new ValueRange(900, 2100);
            emitter.Direction = 90 + side * 18;
            emitter.Spread = 40;
            emitter.Gravity = 1500;
            emitter.Size = new ValueRange(18, 32);
            emitter.Spin = new ValueRange(-360, 360);
            emitter.Colours = [colour.Honey, colour.Coral, colour.Lilac, colour.Sky, colour.Porcelain, colour.JadeLight];
        });
    }
}
