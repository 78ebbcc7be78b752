/*
 * Sets the mark that the engine's redraw is compared with. The constructor paints the graphics of
 * a Board once into images and shapes its numbers into text blobs; Draw then only copies these to
 * a surface of its own. Whatever can be prepared is therefore outside the measured time. The
 * places are taken once, so later changes to the board do not show here.
 */
using Engine.Drawing;
using Engine.Scene;
using SkiaSharp;

namespace FrameBench;

/// <summary>
/// The same board, drawn by hand as well as the drawing library can: finished pictures at whole pixels and finished
/// texts, nothing else.
/// </summary>
internal sealed class HandDrawn : IDisposable
{
    /// <summary>
    /// The order is the order of painting: background, bed, then cells, with the texts above them
    /// all.
    /// </summary>
    private readonly List<(SKImage Picture, float X, float Y)> _pictures = [];
    private readonly List<(SKTextBlob Text, float X, float Y)> _texts = [];
    private readonly SKSurface _surface = SKSurface.Create(new SKImageInfo(1179, 2556));
    private readonly SKPaint _ink = new() { Color = SKColors.Black, IsAntialias = true };

    public HandDrawn(Board board)
    {
        // Cells are looked up by their Part, so those with equal parts share one image; background
        // and bed are their own keys.
        var kept = new Dictionary<object, SKImage>();
        Add(board.Background, 0, board.Background, kept);
        Add(board.Bed, board.Bed.Overhang, board.Bed, kept);
        foreach (var (face, _) in board.Cells)
            Add(face, face.Overhang, face.Part!, kept);
        AddTexts(board);
    }

    public void Draw()
    {
        var canvas = _surface.Canvas;
        canvas.Clear(SKColors.Black);
        foreach (var (picture, x, y) in _pictures)
            canvas.DrawImage(picture, x, y, SKSamplingOptions.Default);
        foreach (var (text, x, y) in _texts)
            canvas.DrawText(text, x, y, _ink);
    }

    public void Dispose()
    {
        _surface.Dispose();
        _ink.Dispose();
    }

    /// <summary>
    /// Turns a centre measured from the bottom into a top left corner measured from the top, moved
    /// out by the overhang. A cell of 98 centred at (100, 1807) without overhang gives (51, 700).
    /// Rounding keeps the images on whole pixels, and 2556 has to match the height of the surface.
    /// </summary>
    private static (float X, float Y) Corner(Node node, float overhang)
    {
        var (centre, size) = (node.Rect.WorldCentre, node.Rect.Size);
        return (MathF.Round(centre.X - size.X / 2 - overhang), MathF.Round(2556 - centre.Y - size.Y / 2 - overhang));
    }

    private void Add(Graphic graphic, float overhang, object key, Dictionary<object, SKImage> kept)
    {
        if (!kept.TryGetValue(key, out var picture))
            kept[key] = picture = Paint(graphic, overhang);
        var (x, y) = Corner(graphic.Node, overhang);
        _pictures.Add((picture, x, y));
    }

    private static SKImage Paint(Graphic graphic, float overhang)
    {
        var size = graphic.Node.Rect.Size;
        // The image has room for the overhang on all four sides, and the shift below puts the
        // graphic's own corner at (overhang, overhang). Corner subtracts the same amount, so both
        // must get the same value.
        using var surface = SKSurface.Create(
            new SKImageInfo((int)MathF.Ceiling(size.X + 2 * overhang), (int)MathF.Ceiling(size.Y + 2 * overhang)));
        surface.Canvas.Translate(overhang, overhang);
        graphic.Draw(new DrawContext(surface.Canvas, SKRect.Create(size.X, size.Y), 1, 1));
        return surface.Snapshot().ToRasterImage(true);
    }

    private void AddTexts(Board board)
    {
        using var face = SKTypeface.FromFile(Path.Combine(board.Game.Host.ContentFolder, "font", "NumoraRound-ExtraBold.ttf"));
        using var font = new SKFont(face, 54) { Subpixel = true };
        foreach (var (cell, number) in board.Cells)
        {
            var (x, y) = Corner(cell.Node, 0);
            // Half of the space left beside the text centres it: a text 60 wide starts 19 into the
            // cell. The 68 leads from the top of the cell to the baseline.
            _texts.Add((SKTextBlob.Create(number.Text, font)!, x + (Board.Cell - font.MeasureText(number.Text)) / 2, y + 68));
        }
    }
}
