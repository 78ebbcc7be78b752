/*
 * Draws levels side by side into one PNG file. Save gives each level a frame and moves the canvas
 * there, so Draw and its helpers work in coordinates of a single level. Draw prints the title, the
 * board with its solution and below it the rack. Box and Print do the painting and share one
 * paint, whose colour each sets before use. The typeface and the paint live until Dispose.
 */
using Numora.Board;
using SkiaSharp;

namespace LevelWorkshop.Showing;

/// <summary>Many levels on one picture, in the colours of the game, to be judged by eye.</summary>
internal sealed class ContactSheet : IDisposable
{
    private const int Cell = 40;
    /// <summary>
    /// 13 * 40 = 520 pixels, the width of one level's share of the sheet.
    /// </summary>
    private const int Frame = 13 * Cell;
    private const int RackHeight = 170;
    private const int TitleHeight = 40;

    private static readonly SKColor Plum = new(0xFF4B4069);
    private static readonly SKColor Given = new(0xFFF6EAD3);
    private static readonly SKColor Hole = new(0xFF241C3A);
    private static readonly SKColor Tile = new(0xFFFFFFFF);
    private static readonly SKColor Ink = new(0xFF352C50);
    private static readonly SKColor Sign = new(0xFFDCD2F2);
    private static readonly SKColor Faint = new(0xFF8E80B8);

    private readonly SKTypeface _face;
    private readonly SKPaint _paint = new() { IsAntialias = true };

    public ContactSheet(string fontFile) => _face = SKTypeface.FromFile(fontFile);

    /// <param name="levels">Levels with the line to print above each.</param>
    public void Save(IReadOnlyList<(PuzzleLevelData Level, string Title)> levels, int columns, string file)
    {
        // Rounds up, so 7 levels in 3 columns need (7 + 2) / 3 = 3 rows. The number of columns
        // must be at least 1.
        var rows = (levels.Count + columns - 1) / columns;
        // A level takes 520 + 170 - 40 = 650 pixels in height.
        using var surface = SKSurface.Create(new SKImageInfo(columns * Frame, rows * (Frame + RackHeight - Cell)));
        surface.Canvas.Clear(new SKColor(0xFFCFE3DC));
        for (var i = 0; i < levels.Count; i++)
        {
            surface.Canvas.Save();
            // With 3 columns, level 4 goes to column 1 and row 1, which is (520, 650). Restore
            // undoes the shift before the next level.
            surface.Canvas.Translate(i % columns * Frame, i / columns * (Frame + RackHeight - Cell));
            Draw(surface.Canvas, levels[i].Level, levels[i].Title);
            surface.Canvas.Restore();
        }

        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 90);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }

    public void Dispose()
    {
        _face.Dispose();
        _paint.Dispose();
    }

    private void Draw(SKCanvas canvas, PuzzleLevelData level, string title)
    {
        Print(canvas, title, Frame / 2f, TitleHeight / 2f, 22, Ink);
        canvas.Save();
        // Centres the board across the frame and within a height of 11 rows: 9 rows start at 40 +
        // 2 * 40 / 2 = 80.
        canvas.Translate((Frame - level.Columns * Cell) / 2f, TitleHeight + (11 - level.Rows) * Cell / 2f);
        // These boxes are larger than a cell and merge into one background. They reach into the
        // neighbours, so they must all be drawn before the first cell.
        foreach (var cell in level.GridData)
            Box(canvas, cell.Column, cell.Row, 1.12f, Plum);
        for (var i = 0; i < level.GridData.Count; i++)
            DrawCell(canvas, level.GridData[i], level.rackElements!.Contains(i));
        canvas.Restore();

        canvas.Save();
        // Seven tiles of 48 pixels take 336, which leaves 92 on each side; the rack starts at 40 +
        // 456 = 496.
        canvas.Translate((Frame - 7 * 48) / 2f, TitleHeight + 11.4f * Cell);
        // Sorted by value, so the rack does not show the order of the places on the board.
        DrawRack(canvas, level.rackElements!.Select(i => int.Parse(level.GridData[i].Value!)).Order().ToList());
        canvas.Restore();
    }

    private void DrawCell(SKCanvas canvas, CellMetaData cell, bool isTile)
    {
        var isNumber = Equation.IsDigit(cell.Value, out _);
        if (isNumber)
            Box(canvas, cell.Column, cell.Row, 0.92f, isTile ? Hole : Given);
        // Shows the operators as a player knows them; the level data writes division as "_".
        var text = cell.Value switch { "*" => "X", "_" => "/", var value => value! };
        Print(canvas, text, (cell.Column + 0.5f) * Cell, (cell.Row + 0.5f) * Cell, text.Length > 2 ? 18 : 23,
            isTile ? Faint : isNumber ? Ink : Sign);
    }

    private void DrawRack(SKCanvas canvas, List<int> tiles)
    {
        // Box and Print measure in cells of 40 pixels; the scale of 1.2 makes them 48. Three rows
        // of seven end at 496 + 144 = 640, still inside the 650 of the frame.
        canvas.Scale(48f / Cell);
        for (var i = 0; i < tiles.Count; i++)
        {
            Box(canvas, i % 7, i / 7, 0.9f, Tile);
            Print(canvas, $"{tiles[i]}", (i % 7 + 0.5f) * Cell, (i / 7 + 0.5f) * Cell, 22, Ink);
        }
    }

    private void Box(SKCanvas canvas, float column, float row, float size, SKColor colour)
    {
        // Negative for sizes above 1: 0.92 gives 1.6 pixels on each side, 1.12 gives -2.4, which
        // makes the box overlap.
        var inset = Cell * (1 - size) / 2;
        _paint.Color = colour;
        canvas.DrawRoundRect(column * Cell + inset, row * Cell + inset, Cell * size, Cell * size, Cell * 0.2f, Cell * 0.2f, _paint);
    }

    private void Print(SKCanvas canvas, string text, float x, float y, float size, SKColor colour)
    {
        using var font = new SKFont(_face, size);
        _paint.Color = colour;
        // The y of DrawText is the baseline, so about a third of the size is added to centre the
        // digits on y.
        canvas.DrawText(text, x, y + 0.35f * size, SKTextAlign.Center, font, _paint);
    }
}
