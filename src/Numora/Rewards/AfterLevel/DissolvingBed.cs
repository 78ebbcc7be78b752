/*
 * Fades out a tray by drawing its finished picture through clips. Replace switches off the board's
 * own view and puts this graphic on the same node, with one Strip for each strip of the BedPart.
 * Remove and RemoveAll only run tweens that lower opacities and ask for a redraw. Draw then lays
 * down the whole picture at the shadow's opacity, the staying strips in full, and each leaving
 * strip at its own opacity.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Numora.Board;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using SkiaSharp;

namespace Numora.Rewards.AfterLevel;

/// <summary>
/// Takes the place of the tray under a solved board and lets go of it strip by strip. It only ever shows parts of the
/// picture that is there: painting a new one would take longer than a frame.
/// </summary>
internal sealed class DissolvingBed : Graphic
{
    private const float Seconds = 0.3f;

    private readonly PartLayer _picture = new();
    private readonly List<Strip> _strips = [];
    private PartView _view = null!;
    private float _cell;
    private float _margin;
    private float _radius;
    private float _foot;
    /// <summary>
    /// Opacity of the unclipped picture, which also shows what lies outside the strips.
    /// </summary>
    private float _shadow = 1;
    private float _opacity = 1;

    public override float Overhang => _view.Overhang;

    /// <summary>Null where the board has no tray.</summary>
    public static DissolvingBed? Replace(Node board)
    {
        if (board.GetAllInChildren<PartView>().Find(view => view.Part is BedPart) is not { Part: BedPart part } view)
            return null;

        // Switched off but kept: its Part and Overhang are still read on later draws.
        view.Enabled = false;
        return view.Node.Add<DissolvingBed>(bed => bed.Take(view, part));
    }

    public void Remove(IReadOnlyList<Cell> equation)
    {
        // The strip must cover the first and the last cell, so an equation that merely crosses it
        // does not match. Strips already leaving are passed over, and without a match nothing
        // happens. The equation needs at least one cell.
        if (_strips.Find(strip => !strip.IsLeaving && strip.Covers(equation[0]) && strip.Covers(equation[^1])) is not { } leaving)
            return;

        // Only the first strip to go starts this fade; afterwards the value is below 1.
        if (_shadow == 1)
            Tween.Run(this, Seconds, share => Change(() => _shadow = 1 - share));
        leaving.IsLeaving = true;
        Tween.Run(this, Seconds, share => Change(() => leaving.Opacity = 1 - share)).OnComplete(() => _strips.Remove(leaving));
    }

    public void RemoveAll() => Tween.Run(this, Seconds, share => Change(() => _opacity = 1 - share));

    protected override void Draw(in DrawContext context)
    {
        // Comes before the outlines, as they use the measures of the present part.
        FollowBoard();
        if (_shadow > 0)
            DrawPicture(context, _shadow);
        using var staying = Outline(context.Bounds, _strips.Where(strip => !strip.IsLeaving));
        DrawWithin(context, staying, null, 1);
        foreach (var strip in _strips.Where(strip => strip.IsLeaving))
        {
            using var leaving = Outline(context.Bounds, [strip]);
            // Cells shared with a staying strip are cut out here, so a crossing stays whole while
            // the other strip fades.
            DrawWithin(context, leaving, staying, strip.Opacity);
        }
    }

    private void Take(PartView view, BedPart part)
    {
        RaycastTarget = false;
        _view = view;
        Measure(part);
        _strips.AddRange(part.Strips.Select(cells => new Strip(cells)));
    }

    /// <summary>Another window has other cells, also while the board leaves.</summary>
    private void FollowBoard()
    {
        if (_view.Part is BedPart part && part != _picture.Part)
            Measure(part);
    }

    private void Measure(BedPart part)
    {
        _picture.Part = part;
        _cell = part.Cell;
        // Style values are shares of a cell; the 2 added to margin and radius widens the clip a
        // little beyond the bed.
        _margin = part.Style.BedOut * part.Cell + 2;
        _radius = part.Style.BedRadius * part.Cell + 2;
        _foot = part.Style.Foot * part.Cell;
    }

    private void Change(Action change)
    {
        change();
        Redraw();
    }

    private void DrawWithin(in DrawContext context, SKPath shown, SKPath? hidden, float opacity)
    {
        if (shown.IsEmpty)
            return;

        context.Canvas.Save();
        context.Canvas.ClipPath(shown, SKClipOperation.Intersect, true);
        if (hidden != null)
            context.Canvas.ClipPath(hidden, SKClipOperation.Difference, true);
        DrawPicture(context, opacity);
        context.Canvas.Restore();
    }

    /// <summary>
    /// The opacities multiply: a strip at 0.5 while the whole is at 0.5 gets an alpha of 63.
    /// </summary>
    private void DrawPicture(in DrawContext context, float opacity) =>
        _picture.Draw(context, context.Bounds, SKColors.White.WithAlpha((byte)(255 * opacity * _opacity * context.Alpha)));

    private SKPath Outline(SKRect bounds, IEnumerable<Strip> strips)
    {
        using var builder = new SKPathBuilder();
        foreach (var strip in strips)
        {
            var cells = strip.Cells;
            // From cells to canvas: with cells of 40, a strip from column 2 that is 3 wide runs
            // from 80 to 200, before the margin.
            var rect = SKRect.Create(
                bounds.Left + cells.Left * _cell, bounds.Top + cells.Top * _cell, cells.Width * _cell, cells.Height * _cell);
            rect = rect.Grown(_margin);
            rect.Bottom += _foot;
            // All run the same way round, so under the winding rule a crossing of two strips stays
            // filled.
            builder.AddRoundRect(rect, _radius, _radius, SKPathDirection.Clockwise);
        }

        // The path belongs to the caller, who has to dispose of it.
        return builder.Detach();
    }

    private sealed class Strip(SKRect cells)
    {
        public SKRect Cells => cells;

        public bool IsLeaving { get; set; }

        public float Opacity { get; set; } = 1;

        /// <summary>
        /// Tests the middle of the cell, clear of the edges: a strip over columns 2 to 4 ends at 5,
        /// so column 4 is inside with 4.5 and column 5 outside with 5.5.
        /// </summary>
        public bool Covers(Cell cell) => cells.Contains(cell.Column + 0.5f, cell.Row + 0.5f);
    }
}
