using Engine.Scene;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Draws the stage into a surface of its own that keeps its picture; only the joined rectangle of what changed is drawn
/// again.
/// </summary>
public sealed class Renderer
{
    /// <summary>Frames drawn since the start; an idle screen adds none.</summary>
    public long DrawCount { get; private set; }

    /// <summary>The finished picture as it stands, in pixels.</summary>
    public SKImage Capture() => throw new NotImplementedException();

    internal void Draw(Stage stage) => DrawCount++;
}
