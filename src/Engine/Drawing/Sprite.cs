using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// A picture that can be drawn at any size: from an SVG file, decoded bytes, or a painter in code. What it costs to
/// draw is paid once for each size in which it is shown; the result is kept.
/// </summary>
public abstract class Sprite
{
    /// <summary>Natural size in canvas units (pixels of a decoded picture).</summary>
    public abstract Vector2 Size { get; }

    /// <summary>File name without extension, or the painter's name.</summary>
    public string Name { get; init; } = "";

    /// <summary>Draws into the rectangle, tinted by <paramref name="colour"/> (white leaves it as it is).</summary>
    public abstract void Draw(SKCanvas canvas, SKRect target, SKColor colour, float pixelScale);
}
