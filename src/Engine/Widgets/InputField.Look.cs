using System.Numerics;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Scene;
using SkiaSharp;

namespace Engine.Widgets;

/// <summary>The shown text with its caret, selection and unfinished input.</summary>
public sealed partial class InputField
{
    private const float BlinkSeconds = 0.5f;
    private const float CaretWidth = 4;

    private readonly SKPaint _paint = new() { IsAntialias = true };
    private Painting _marks = null!;
    private string _composition = "";
    private int _compositionCaret;
    private float _shift;
    private float _blink;

    public SKColor CaretColour { get; set; } = new(0x3B, 0x30, 0x60);

    public SKColor SelectionColour { get; set; } = new(0x8F, 0xC8, 0xF3, 0x80);

    private int ShownCaret => _edited.Caret + (_composition.Length > 0 ? _compositionCaret : 0);

    protected internal override void OnUpdate()
    {
        if (!IsEditing)
            return;

        var former = IsCaretLit;
        _blink += GameHost.Require().Clock.UnscaledDelta;
        if (IsCaretLit != former)
            _marks.Redraw();
    }

    protected internal override void OnRectChanged() => Show();

    protected override void OnDestroyed() => _paint.Dispose();

    private bool IsCaretLit => (int)(_blink / BlinkSeconds) % 2 == 0;

    private void MakeMarks()
    {
        var node = new Node("Caret", Label.Node);
        node.Rect.Fill();
        _marks = node.Add<Painting>(marks =>
        {
            marks.RaycastTarget = false;
            marks.Reach = CaretWidth;
            marks.Painter = DrawMarks;
        });
    }

    private void Show()
    {
        if (_marks == null)
            return;

        Label.Text = _composition.Length == 0 ? Text : Text.Insert(_edited.Caret, _composition);
        Placeholder?.SetActive(Label.Text.Length == 0);
        _blink = 0;
        KeepCaretInView();
        _marks.Redraw();
        if (IsEditing)
            TellWindow();
    }

    private void KeepCaretInView()
    {
        var width = Label.Node.Rect.Width;
        var caret = Label.CaretAt(ShownCaret);
        var fits = Label.CaretAt(Label.Text.Length) - Label.CaretAt(0) <= width;
        var shift = fits || !IsEditing ? 0 : Math.Clamp(_shift, CaretWidth - caret, width - CaretWidth - caret);
        Label.Node.Rect.AnchoredPosition += new Vector2(shift - _shift, 0);
        _shift = shift;
    }

    private void TellWindow()
    {
        var rect = Node.Rect;
        var corner = rect.LocalToWorld(new Vector3(rect.LocalBounds.Min, 0));
        GameHost.Require().Input.TextInput?.Begin(
            new Vector2(corner.X, corner.Y), rect.Size, Math.Clamp(Label.CaretAt(ShownCaret) + _shift, 0, rect.Width));
    }

    private void DrawMarks(DrawContext context)
    {
        if (!IsEditing)
            return;

        var middle = context.Bounds.MidY;
        var half = Label.ActualFontSize * 0.6f;
        if (_composition.Length > 0)
            Fill(context, _edited.Caret, _edited.Caret + _composition.Length, middle + half - CaretWidth, middle + half, CaretColour);
        else if (_edited.Start != _edited.End)
            Fill(context, _edited.Start, _edited.End, middle - half, middle + half, SelectionColour);
        if (!IsCaretLit)
            return;

        var caret = context.Bounds.Left + Label.CaretAt(ShownCaret);
        _paint.Color = Fade(CaretColour, context.Alpha);
        context.Canvas.DrawRoundRect(
            new SKRect(caret - CaretWidth / 2, middle - half, caret + CaretWidth / 2, middle + half), CaretWidth / 2, CaretWidth / 2, _paint);
    }

    private void Fill(in DrawContext context, int from, int to, float top, float bottom, SKColor colour)
    {
        var left = context.Bounds.Left;
        _paint.Color = Fade(colour, context.Alpha);
        context.Canvas.DrawRect(new SKRect(left + Label.CaretAt(from), top, left + Label.CaretAt(to), bottom), _paint);
    }

    private static SKColor Fade(SKColor colour, float alpha) => colour.WithAlpha((byte)MathF.Round(colour.Alpha * alpha));
}
