/*
 * Measures how smooth the game runs over a sliding window of recent frames and writes the result,
 * with the renderer's count of drawn graphics, into two labels at each update.
 */
using System.Globalization;
using Engine.Hosting;
using Engine.Scene;
using Engine.Typography;

namespace Tolvane.UI.Widgets;

/// <summary>For developers: the frame rate that the slowest hundredth of the last frames would give, and frames drawn.</summary>
public sealed class FPSAndDrawCallsCounter : Component
{
    private const double TrackingDuration = 5;

    private readonly Queue<(double Time, float Length)> _frames = [];

    public required TextLabel FpsText { get; init; }

    public required TextLabel DrawCallsText { get; init; }

    public float OnePercentLowFPS { get; private set; }

    protected override void OnUpdate()
    {
        var host = GameHost.Require();
        _frames.Enqueue((host.Clock.Unscaled, host.Clock.UnscaledFrameDelta));
        // The frame just added is never older than the limit, so the queue cannot run empty and
        // Peek has a frame to read.
        while (_frames.Peek().Time < host.Clock.Unscaled - TrackingDuration)
            _frames.Dequeue();

        // With 300 frames held, the 3 longest are averaged; at 0.05 s each that shows 20. Below
        // 200 frames the single longest decides.
        OnePercentLowFPS = 1 / _frames.Select(frame => frame.Length).OrderDescending().Take(Math.Max(1, _frames.Count / 100)).Average();
        FpsText.Text = ((int)OnePercentLowFPS).ToString(CultureInfo.InvariantCulture);
        DrawCallsText.Text = host.Renderer.DrawnGraphics.ToString(CultureInfo.InvariantCulture);
    }
}
