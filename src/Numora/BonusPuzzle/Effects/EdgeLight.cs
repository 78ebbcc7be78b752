using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Numora.BonusPuzzle.Effects;

/// <summary>Light that comes in from all four edges of the window. Each edge is one finished picture in its own colour and size.</summary>
internal sealed class EdgeLight : Graphic
{
    private static readonly float[] Places = [0, 0.07f, 0.22f, 0.5f, 1];
    private static readonly float[] Strengths = [0.64f, 0.42f, 0.22f, 0.07f, 0];

    private SKColor _painted;
    private Sprite[] _edges = [];

    public EdgeLight() => (CoversSides, RaycastTarget) = (true, false);

    /// <summary>How far the light reaches.</summary>
    public float Depth { get; set => Set(ref field, value); }

    protected override void Draw(in DrawContext context)
    {
        if (context.Alpha <= 0 || Depth <= 0)
            return;

        Paint(Colour.WithAlpha(255));
        var (bounds, veil) = (context.Bounds, SKColors.White.WithAlpha((byte)MathF.Round(255 * context.Alpha)));
        ReadOnlySpan<SKRect> places =
        [
            new(bounds.Left, bounds.Top, bounds.Left + Depth, bounds.Bottom),
            new(bounds.Right - Depth, bounds.Top, bounds.Right, bounds.Bottom),
            new(bounds.Left, bounds.Top, bounds.Right, bounds.Top + Depth),
            new(bounds.Left, bounds.Bottom - Depth, bounds.Right, bounds.Bottom),
        ];
        for (var i = 0; i < places.Length; i++)
            _edges[i].Draw(context.Canvas, places[i], veil, context.PixelScale);
    }

    private void Paint(SKColor colour)
    {
        if (_painted == colour)
            return;

        _painted = colour;
        _edges = [Edge(colour, new(0, 0), new(1, 0)), Edge(colour, new(1, 0), new(0, 0)), Edge(colour, new(0, 0), new(0, 1)), Edge(colour, new(0, 1), new(0, 0))];
    }

    /// <param name="colour">Of the light.</param>
    /// <param name="from">The bright side, as a share of the picture.</param>
    /// <param name="to">The dark side.</param>
    private static Sprite Edge(SKColor colour, Vector2 from, Vector2 to) => Sprite.Painted("EdgeLight", Vector2.One, (canvas, size) =>
    {
        var colours = Array.ConvertAll(Strengths, strength => colour.WithAlpha((byte)(255 * strength)));
        using var fading = SKShader.CreateLinearGradient(At(from * size), At(to * size), colours, Places, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fading };
        canvas.DrawPaint(paint);
    });

    private static SKPoint At(Vector2 place) => new(place.X, place.Y);
}
