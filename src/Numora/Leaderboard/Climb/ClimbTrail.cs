/*
 * Hangs a column of chevrons under a climbing row. Make adds the painted view to the row, so that
 * it travels along, and puts the component on the same node, where Get can find it when the climb
 * is skipped. Leave ends both, the view only after its fade.
 */
using Engine.Motion;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using SkiaSharp;

namespace Numora.Leaderboard;

/// <summary>Arrow heads that follow a climbing row.</summary>
internal sealed class ClimbTrail : Component
{
    private const float Width = 96;
    private const float Height = 250;
    private const float X = 156;
    private const float Seconds = 0.2f;

    private PartView _view = null!;

    public static ClimbTrail Make(Node row)
    {
        // The y is the middle of the part, so half its height plus 20 leaves a gap of 20 below the
        // row.
        var view = Surfaces.Part(row, new ChevronsPart(Theme.Style.Colour.Honey), X, row.Rect.Height + Height / 2 + 20, Width, Height);
        view.Alpha = 0;
        Tween.Alpha(view, 1, Seconds);
        return row.Add(new ClimbTrail { _view = view });
    }

    public void Leave()
    {
        var view = _view;
        // The component goes at once, but the view's node has to outlive it until the fade is
        // over.
        Tween.Alpha(view, 0, Seconds).OnComplete(() => view.Node.Destroy());
        Destroy();
    }

    /// <summary>Four of them, the lower the paler.</summary>
    private sealed record ChevronsPart(SKColor Colour) : Part
    {
        private const int Count = 4;
        private const float Stroke = 20;

        public override void Paint(SKCanvas canvas, SKRect bounds)
        {
            using var paint = new SKPaint
            {
                IsAntialias = true,
                Style = SKPaintStyle.Stroke,
                StrokeWidth = Stroke,
                StrokeCap = SKStrokeCap.Round,
                StrokeJoin = SKStrokeJoin.Round,
            };
            var step = bounds.Height / Count;
            for (var i = 0; i < Count; i++)
            {
                // Half a stroke of inset keeps the round ends within the bounds.
                var top = bounds.Top + i * step + Stroke / 2;
                using var builder = new SKPathBuilder();
                builder.MoveTo(bounds.Left + Stroke / 2, top + step / 2);
                builder.LineTo(bounds.MidX, top);
                builder.LineTo(bounds.Right - Stroke / 2, top + step / 2);
                using var path = builder.Detach();
                // The alphas come to 255, 196, 137 and 79 from top to bottom.
                paint.Color = Colour.WithAlpha((byte)(255 * (1 - i * 0.23f)));
                canvas.DrawPath(path, paint);
            }
        }
    }
}
