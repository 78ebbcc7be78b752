/*
 * Draws the caret, the selection and the line under unfinished input, and moves a long text so
 * that the caret stays visible. MakeWindow builds the nodes once; after that, each change of text,
 * caret, focus or size goes through Show, which updates the label, then the shift, then the marks.
 * The marks stay in place while the label moves, so they add _shift to the label's positions
 * themselves.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Running;
using Engine.Scene;
using Engine.Timing;
using SkiaSharp;

namespace Engine.Widgets;

/// <summary>The shown text with its caret, selection and unfinished input.</summary>
public sealed partial class InputField
{
    private const float BlinkSeconds = 0.5f;
    private const float CaretWidth = 4;

    /// <summary>Half of it, as a share of the text size.</summary>
    private const float MarkHeight = 0.6f;

    private readonly SKPaint _paint = new() { IsAntialias = true };
    private Painting _marks = null!;
    private Painting _behind = null!;
    private string _composition = "";
    private int _compositionCaret;
    private float _shift;
    private float _blink;

    public SKColor CaretColour { get; set; } = new(0x3B, 0x30, 0x60);

    public SKColor SelectionColour { get; set; } = new(0xBF, 0xE2, 0xFA);

    /// <summary>
    /// Index in the shown text, not in Text: with the caret at 3 and the input's own caret at 2 it
    /// is 5. The input's caret counts only while there is input, as it is not reset afterwards.
    /// </summary>
    private int ShownCaret => _edited.Caret + (_composition.Length > 0 ? _compositionCaret : 0);

    protected internal override void OnUpdate()
    {
        if (!IsEditing)
            return;

        var former = IsCaretLit;
        _blink += Part<GameClock>.Require().UnscaledDelta;
        // Redraws only when the caret turns on or off, not on each update.
        if (IsCaretLit != former)
            _marks.Redraw();
    }

    protected internal override void OnRectChanged() => Show();

    protected override void OnDestroyed() => _paint.Dispose();

    /// <summary>
    /// Lit in even half seconds: at 0.3 the quotient is 0 and the caret shows, at 0.7 it is 1 and
    /// the caret is hidden.
    /// </summary>
    private bool IsCaretLit => (int)(_blink / BlinkSeconds) % 2 == 0;

    /// <summary>A window in the label's place: the text moves behind it, the selection lies under the text, the caret above.</summary>
    private void MakeWindow()
    {
        var label = Label.Node;
        var window = new Node("Window");
        window.Rect.TakePlaceOf(label.Rect);
        window.Add<RectMask>(mask => mask.Padding = CaretWidth);
        _behind = window.Add<Painting>(marks => SetUp(marks, DrawBehind));
        // Parent and index are read while the label still has its old place; only then does it
        // move into the window.
        window.SetParent(label.Parent);
        window.SiblingIndex = label.SiblingIndex;
        label.SetParent(window);
        label.Rect.Fill();
        // Added after the label and therefore drawn above it.
        var caret = Node.Filling("Caret", window);
        _marks = caret.Add<Painting>(marks => SetUp(marks, DrawCaret));
    }

    private static void SetUp(Painting marks, Action<DrawContext> painter)
    {
        marks.RaycastTarget = false;
        marks.Reach = CaretWidth;
        marks.Painter = painter;
    }

    private void Show()
    {
        // Text can be set before the window is made. MakeWindow assigns _marks last, so once it is
        // there _behind is too.
        if (_marks == null)
            return;

        Label.Text = _composition.Length == 0 ? Text : Text.Insert(_edited.Caret, _composition);
        Placeholder?.SetActive(Label.Text.Length == 0);
        // Starts the blinking afresh, so the caret is lit right after each change.
        _blink = 0;
        KeepCaretInView();
        _behind.Redraw();
        _marks.Redraw();
        if (IsEditing)
            TellWindow();
    }

    private void KeepCaretInView()
    {
        var width = Label.Node.Rect.Width;
        var caret = Label.CaretAt(ShownCaret);
        var fits = Label.CaretAt(Label.Text.Length) - Label.CaretAt(0) <= width;
        // Moves no further than needed to keep the caret CaretWidth inside both edges. With width
        // 200 and a caret at 300 the range is -296 to -104, so a shift of 0 becomes -104; back at
        // 250 it may stay.
        var shift = fits || !IsEditing ? 0 : Math.Clamp(_shift, CaretWidth - caret, width - CaretWidth - caret);
        // Only the difference is added, which preserves the position the label had without a
        // shift.
        Label.Node.Rect.AnchoredPosition += new Vector2(shift - _shift, 0);
        _shift = shift;
    }

    private void TellWindow()
    {
        var rect = Label.Node.Parent!.Rect;
        var corner = rect.LocalToWorld(new Vector3(rect.LocalBounds.Min, 0));
        Part<InputSystem>.Require().TextInput?.Begin(
            corner.AsVector2(), rect.Size, Math.Clamp(Label.CaretAt(ShownCaret) + _shift, 0, rect.Width));
    }

    private void DrawBehind(DrawContext context)
    {
        if (!IsEditing)
            return;

        var (middle, half) = (context.Bounds.MidY, Label.ActualFontSize * MarkHeight);
        // Unfinished input takes precedence over the selection and gets a thin line at the lower
        // edge: at font size 50, from 26 to 30 below the middle.
        if (_composition.Length > 0)
            Fill(context, _edited.Caret, _edited.Caret + _composition.Length, middle + half - CaretWidth, middle + half, CaretColour);
        else if (_edited.Start != _edited.End)
            Fill(context, _edited.Start, _edited.End, middle - half, middle + half, SelectionColour);
    }

    private void DrawCaret(DrawContext context)
    {
        if (!IsEditing || !IsCaretLit)
            return;

        var (middle, half) = (context.Bounds.MidY, Label.ActualFontSize * MarkHeight);
        // Both ends are the same, so the caret gets its whole width from growing by half of it to
        // each side.
        Fill(context, ShownCaret, ShownCaret, middle - half, middle + half, CaretColour, CaretWidth / 2);
    }

    private void Fill(in DrawContext context, int from, int to, float top, float bottom, SKColor colour, float grow = 0)
    {
        var left = context.Bounds.Left + _shift;
        var area = new SKRect(left + Label.CaretAt(from) - grow, top, left + Label.CaretAt(to) + grow, bottom);
        _paint.Color = Fade(colour, context.Alpha);
        context.Canvas.DrawRoundRect(area, CaretWidth / 2, CaretWidth / 2, _paint);
    }

    private static SKColor Fade(SKColor colour, float alpha) => colour.WithAlpha((byte)MathF.Round(colour.Alpha * alpha));
}
