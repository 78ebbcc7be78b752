/*
 * Draws outlines, simple shapes and gradients on a canvas that it is given and does not dispose.
 * Two paints are shared by the methods, one for areas and one for lines, so each method sets the
 * colour it needs just before it draws. Gradients go through Shaded and lines through Stroke.
 * Shaders and dash effects live for one call and are taken off the shared paint again before they
 * are disposed.
 */
using SkiaSharp;

namespace Numora.Landscapes;

/// <summary>The few ways in which a landscape puts colour on its canvas.</summary>
internal sealed class Brush(SKCanvas canvas) : IDisposable
{
    private const float FarOut = 10_000;

    private readonly SKPaint _fill = new() { IsAntialias = true, IsDither = true };
    private readonly SKPaint _line = new() { IsAntialias = true, IsStroke = true, StrokeJoin = SKStrokeJoin.Round };

    public void Fill(Outline outline, SKColor colour, double edge = 0)
    {
        using var path = outline.Finish();
        _fill.Color = colour;
        canvas.DrawPath(path, _fill);
        // The stroke is centred on the outline, so half of it lies outside: an edge of 8 makes the
        // shape 4 larger all round and rounds its corners.
        if (edge > 0)
            Stroke(path, colour, edge);
    }

    public void Fill(Outline outline, Blend blend, bool sideways = false, SKColor? edge = null)
    {
        using var path = outline.Finish();
        // The gradient spans the tight bounds of the path, so stop 0 lies at the shape's own top
        // or left, not the canvas's.
        using var shader = sideways ? blend.Rightwards(path.TightBounds) : blend.Downwards(path.TightBounds);
        Shaded(shader, () => canvas.DrawPath(path, _fill));
        if (edge is { } colour)
            Stroke(path, colour, 6);
    }

    /// <param name="round">Round ends; otherwise the line is cut where it ends.</param>
    /// <param name="dash">Lengths of dash and gap in turn.</param>
    public void Line(Outline outline, SKColor colour, double width, bool round = false, params float[] dash)
    {
        using var path = outline.Finish();
        using var effect = dash.Length == 0 ? null : SKPathEffect.CreateDash(dash, 0);
        _line.StrokeCap = round ? SKStrokeCap.Round : SKStrokeCap.Butt;
        _line.PathEffect = effect;
        Stroke(path, colour, width);
        // The effect is disposed on return; left in place it would also be used for the next edge.
        _line.PathEffect = null;
    }

    public void Disc(double x, double y, double radius, SKColor colour) => Oval(x, y, radius, radius, colour);

    public void Glow(double x, double y, double radius, Blend blend)
    {
        using var shader = blend.Outwards(new SKPoint((float)x, (float)y), (float)radius);
        Shaded(shader, () => canvas.DrawCircle((float)x, (float)y, (float)radius, _fill));
    }

    public void Oval(double x, double y, double radiusX, double radiusY, SKColor colour)
    {
        _fill.Color = colour;
        canvas.DrawOval((float)x, (float)y, (float)radiusX, (float)radiusY, _fill);
    }

    public void Bar(double x, double y, double width, double height, double radius, SKColor colour)
    {
        _fill.Color = colour;
        canvas.DrawRoundRect((float)x, (float)y, (float)width, (float)height, (float)radius, (float)radius, _fill);
    }

    public void Band(double y, double height, Blend blend)
    {
        var bounds = SKRect.Create(-FarOut, (float)y, 2 * FarOut, (float)height);
        using var shader = blend.Downwards(bounds);
        Shaded(shader, () => canvas.DrawRect(bounds, _fill));
    }

    /// <summary>Draws around (<paramref name="x"/>, <paramref name="y"/>), turned clockwise.</summary>
    public void Turned(double x, double y, double radians, Action draw)
    {
        canvas.Save();
        // Moving before turning makes the given point both the pivot and the origin for draw.
        canvas.Translate((float)x, (float)y);
        canvas.RotateRadians((float)radians);
        draw();
        canvas.Restore();
    }

    public void Dispose()
    {
        _fill.Dispose();
        _line.Dispose();
    }

    private void Stroke(SKPath path, SKColor colour, double width)
    {
        _line.Color = colour;
        _line.StrokeWidth = (float)width;
        canvas.DrawPath(path, _line);
    }

    private void Shaded(SKShader shader, Action draw)
    {
        // The paint's alpha also scales a shader, so a translucent colour left by an earlier Disc
        // would fade the gradient.
        _fill.Color = SKColors.Black;
        _fill.Shader = shader;
        draw();
        _fill.Shader = null;
    }
}
