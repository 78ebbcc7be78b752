/*
 * Draws a half-circle track, a gradient arc over its first part, and a sun node at that arc's end.
 * Make builds the node tree, and Climb runs a tween that calls Show with a growing share. Show
 * stores the share for Draw and moves the sun, so arc and sun stay together. Shares run from 0 at
 * the left end to 1 at the right.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Numora.Look.Painters;
using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Widgets;

/// <summary>A sun that climbs along a half circle, up to a share of its way.</summary>
internal sealed class SunArc : Graphic
{
    private const float Radius = 62;
    private const float TrackWidth = 9.5f;
    private const float FillWidth = 6.5f;
    private const float SunRadius = 11;
    private const float HaloRadius = 27;
    private const float ClimbSeconds = 0.8f;

    private readonly SKPaint _track = Shapes.Line(Theme.Style.Colour.PlumDeep, TrackWidth);
    private readonly SKPaint _fill = Shapes.Line(SKColors.White, FillWidth);
    /// <summary>
    /// Set by Make alone, before its first Show, which needs it; an arc added to a node in any
    /// other way has no sun to move.
    /// </summary>
    private Node _sun = null!;
    private float _share;

    public override float Overhang => TrackWidth;

    /// <param name="y">The centre of the circle, down from the parent's upper edge.</param>
    public static SunArc Make(Node parent, float x, float y)
    {
        var node = new Node("SunArc", parent);
        node.Rect.Top(x, y - Radius / 2, 2 * Radius, Radius);
        var arc = node.Add<SunArc>(arc => arc.RaycastTarget = false);
        arc._sun = new Node("Sun", node);
        arc._sun.Rect.Bottom(0, 0, 2 * SunRadius, 2 * SunRadius);
        Lights.Glow(arc._sun, 0, SunRadius, HaloRadius, Theme.Style.Colour.Honey, 0.6f);
        var face = new Tone(new SKColor(0xFF, 0xF3, 0xC8), new SKColor(0xFF, 0xC2, 0x4B));
        Surfaces.Part(arc._sun, new RaisedPart(face, Theme.Style.Colour.HoneyDeep, 1, SunRadius), 0, SunRadius, 2 * SunRadius, 2 * SunRadius);
        arc.Show(0);
        return arc;
    }

    /// <summary>Climbs from the left; <paramref name="each"/> hears the share that is reached, to count along.</summary>
    public Movement Climb(float share, Action<float>? each = null) => Tween.Run(
        this, ClimbSeconds, time =>
        {
            // The share scales the eased time: a climb to 0.5 passes 0.25 when the time is 0.5.
            Show(share * time);
            each?.Invoke(_share);
        }, Theme.Style.Motion.Ease.Out);

    public void Show(float share)
    {
        _share = share;
        var (sin, cos) = MathF.SinCos(MathF.PI * share);
        // Measured from the middle of the lower edge: share 0 gives (-62, 0), 0.5 gives (0, 62) at
        // the top, 1 gives (62, 0).
        _sun.Rect.AnchoredPosition = new(-Radius * cos, Radius * sin);
        Redraw();
    }

    protected override void Draw(in DrawContext context)
    {
        var centre = new SKPoint(context.Bounds.MidX, context.Bounds.Bottom);
        var circle = Shapes.Around(centre, Radius);
        _track.Color = Theme.Style.Colour.PlumDeep.WithAlpha((byte)(255 * context.Alpha));
        _fill.Color = SKColors.White.WithAlpha((byte)(255 * context.Alpha));
        // Built at the first drawing, from the bounds of that moment, and kept until the arc is
        // destroyed. With a shader set, the paint's colour contributes only its alpha, which fades
        // the gradient.
        _fill.Shader ??= SKShader.CreateLinearGradient(
            new SKPoint(0, circle.Top), new SKPoint(0, centre.Y), [Theme.Style.Progress.Gold.Top, Theme.Style.Progress.Gold.Bottom], SKShaderTileMode.Clamp);
        context.Canvas.DrawArc(circle, 180, 180, false, _track);
        // Starts at the left end and runs clockwise over the top: a share of 0.25 sweeps 45
        // degrees.
        if (_share > 0)
            context.Canvas.DrawArc(circle, 180, 180 * _share, false, _fill);
    }

    protected override void OnDestroyed()
    {
        _fill.Shader?.Dispose();
        _fill.Dispose();
        _track.Dispose();
    }
}
