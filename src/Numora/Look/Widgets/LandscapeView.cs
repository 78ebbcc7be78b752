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

    private readonly SKPaint _paint = new();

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

    protected override void OnDestroyed() => _paint.Dispose();

    // While a window grows: everything keeps its place until the picture for the new width is painted. Beyond its edges
    // their colours go on: a mirrored picture would show a second sun.
    private void DrawWithEdges(SKCanvas canvas, SKRect target, SKRect room)
    {
        var place = SKMatrix.CreateScaleTranslation(
            target.Width / Picture.Image.Width, target.Height / Picture.Image.Height, target.Left, target.Top);
        using var shader = Picture.Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth, place);
        _paint.Shader = shader;
        canvas.DrawRect(room, _paint);
        _paint.Shader = null;
    }

    // Several times faster than a scaled picture, and sharp.
    private void DrawPixelByPixel(SKCanvas canvas, SKPoint corner)
    {
        canvas.ResetMatrix();
        canvas.DrawImage(Picture.Image, MathF.Round(corner.X), MathF.Round(corner.Y), SKSamplingOptions.Default, _paint);
    }
}
