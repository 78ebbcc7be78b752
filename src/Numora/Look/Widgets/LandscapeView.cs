using System.Numerics;
using Engine.Drawing;
using Engine.Hosting;
using Numora.Landscapes;
using SkiaSharp;

namespace Numora.Look.Widgets;

/// <summary>Shows a painted landscape so that it covers the node, and the sides of a window that is wider than the canvas.</summary>
internal sealed class LandscapeView : Graphic
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.None);

    /// <summary>Few enough that no hill or house can be told.</summary>
    private const int EdgeColours = 12;

    /// <summary>Of the picture's width.</summary>
    private const float EdgeShare = 0.04f;
    private const float PassageShare = 0.12f;

    private readonly SKPaint _paint = new();
    private SKImage? _edges;

    public LandscapeView()
    {
        CoversSides = true;
        RaycastTarget = false;
    }

    public required LandscapePicture Picture { get; init; }

    protected override bool HidesWhatLiesBelow => true;

    /// <summary>How large a landscape is drawn in a room, and which of its heights belong there.</summary>
    public static (float Cover, Section Section) Fit(Vector2 room)
    {
        var stage = GameHost.Require().Stage;
        return stage.IsWide && room.X >= stage.Size.X - 1 && room.Y >= stage.Size.Y - 1
            ? (room.Y / Section.Wide.Height, Section.Wide)
            : (Math.Max(room.X / Scenery.Width, room.Y / Scenery.Height), Section.Whole);
    }

    protected override void Draw(in DrawContext context)
    {
        var canvas = context.Canvas;
        var core = context.Core;
        var (cover, section) = Fit(new Vector2(core.Width, core.Height));
        var middle = section.Top + section.Height / 2f;
        var width = (Scenery.Width + 2 * Picture.Side) * cover;
        var target = SKRect.Create(
            core.MidX - width / 2, core.MidY + (Picture.Section.Top - middle) * cover, width, Picture.Section.Height * cover);
        _paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(255 * context.Alpha));
        canvas.ClipRect(context.Bounds);
        if (width < context.Bounds.Width - 1 || target.Top > core.Top + 1)
            DrawWithEdges(canvas, target, context.Bounds);
        else if (canvas.TotalMatrix is { SkewX: 0, SkewY: 0 } matrix && MathF.Abs(width * matrix.ScaleX - Picture.Image.Width) < 1.5f)
            DrawPixelByPixel(canvas, matrix.MapPoint(target.Left, target.Top));
        else
            canvas.DrawImage(Picture.Image, target, Smooth, _paint);
    }

    protected override void OnDestroyed()
    {
        _paint.Dispose();
        _edges?.Dispose();
    }

    // While a window grows, everything keeps its place until the picture for the new size is painted. Where it ends it passes
    // into the blurred colours of its edges: a mirrored picture would show a second sun, the edge itself draws stripes.
    private void DrawWithEdges(SKCanvas canvas, SKRect target, SKRect room)
    {
        var place = SKMatrix.CreateScaleTranslation(
            target.Width / Picture.Image.Width, target.Height / Picture.Image.Height, target.Left, target.Top);
        using var shader = Picture.Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth, place);
        DrawWith(shader, canvas, room);
        _edges ??= BlurEdges(Picture.Image);
        var beside = SKMatrix.CreateScaleTranslation(room.Width / _edges.Width, target.Height / _edges.Height, room.Left, target.Top);
        using var colours = _edges.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth, beside);
        var passage = PassageShare * target.Height;
        if (target.Top > room.Top)
            DrawPassage(canvas, room, colours, new SKPoint(0, target.Top), new SKPoint(0, target.Top + passage));
        if (target.Bottom < room.Bottom)
            DrawPassage(canvas, room, colours, new SKPoint(0, target.Bottom), new SKPoint(0, target.Bottom - passage));
        if (target.Left <= room.Left)
            return;

        passage = PassageShare * target.Width;
        DrawPassage(canvas, room, colours, new SKPoint(target.Left, 0), new SKPoint(target.Left + passage, 0));
        DrawPassage(canvas, room, colours, new SKPoint(target.Right, 0), new SKPoint(target.Right - passage, 0));
    }

    /// <summary>Only the colours before one place, only the picture after the other.</summary>
    private void DrawPassage(SKCanvas canvas, SKRect room, SKShader colours, SKPoint from, SKPoint to)
    {
        using var fading = SKShader.CreateLinearGradient(from, to, [SKColors.White, SKColors.Empty], SKShaderTileMode.Clamp);
        using var edge = SKShader.CreateCompose(colours, fading, SKBlendMode.DstIn);
        DrawWith(edge, canvas, room);
    }

    private void DrawWith(SKShader shader, SKCanvas canvas, SKRect room)
    {
        _paint.Shader = shader;
        canvas.DrawRect(room, _paint);
        _paint.Shader = null;
    }

    /// <summary>The colours of the left and the right edge, from top to bottom.</summary>
    private static SKImage BlurEdges(SKImage picture)
    {
        using var surface = SKSurface.Create(new SKImageInfo(2, EdgeColours, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        var averaging = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        var strip = picture.Width * EdgeShare;
        surface.Canvas.DrawImage(picture, SKRect.Create(0, 0, strip, picture.Height), new SKRect(0, 0, 1, EdgeColours), averaging, null);
        surface.Canvas.DrawImage(
            picture, SKRect.Create(picture.Width - strip, 0, strip, picture.Height), new SKRect(1, 0, 2, EdgeColours), averaging, null);
        return surface.Snapshot();
    }

    // Several times faster than a scaled picture, and sharp.
    private void DrawPixelByPixel(SKCanvas canvas, SKPoint corner)
    {
        canvas.ResetMatrix();
        canvas.DrawImage(Picture.Image, MathF.Round(corner.X), MathF.Round(corner.Y), SKSamplingOptions.Default, _paint);
    }
}
