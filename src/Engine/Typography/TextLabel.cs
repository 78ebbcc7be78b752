using Engine.Drawing;
using Engine.Scene;
using SkiaSharp;

namespace Engine.Typography;

/// <summary>
/// One text. Rich text knows &lt;color=#RRGGBB&gt;, &lt;size=n&gt;, &lt;b&gt;, &lt;i&gt;, &lt;br&gt; and &lt;sprite=n&gt;. The shaped text is kept until the
/// string, font or width changes; colour does not reshape it.
/// </summary>
public partial class TextLabel : Graphic
{
    private string _text = "";
    private FontWeight _weight = FontWeight.ExtraBold;
    private bool _proportionalFigures;
    private bool _richText = true;
    private float _fontSize = 40;
    private bool _autoSize;
    private float _minFontSize = 32;
    private float _characterSpacing;
    private float _stretch = 1;
    private bool _wrap = true;
    private bool _evenLines;
    private Overflow _overflow;
    private HorizontalAlign _align = HorizontalAlign.Centre;
    private VerticalAlign _verticalAlign = VerticalAlign.Middle;
    private float _outlineWidth;
    private SKColor _outlineColour = SKColors.Black;
    private float _outlineDrop;

    /// <summary>Text, font or another property that changes the shape has been set.</summary>
    public event Action<TextLabel>? Changed;

    /// <summary>The raw text, shown as it stands.</summary>
    public string Text
    {
        get => _text;
        set => Reshape(ref _text, value ?? "");
    }

    public FontWeight Weight
    {
        get => _weight;
        set => Reshape(ref _weight, value);
    }

    /// <summary>Figures all equally wide (counters), or as they fall (beside letters).</summary>
    public bool ProportionalFigures
    {
        get => _proportionalFigures;
        set => Reshape(ref _proportionalFigures, value);
    }

    public bool RichText
    {
        get => _richText;
        set => Reshape(ref _richText, value);
    }

    /// <summary>Size in canvas units; with <see cref="AutoSize"/> the largest one.</summary>
    public float FontSize
    {
        get => _fontSize;
        set => Reset(ref _fontSize, value);
    }

    /// <summary>Shrinks the text, down to <see cref="MinFontSize"/>, until it fits the rectangle.</summary>
    public bool AutoSize
    {
        get => _autoSize;
        set => Reset(ref _autoSize, value);
    }

    public float MinFontSize
    {
        get => _minFontSize;
        set => Reset(ref _minFontSize, value);
    }

    /// <summary>Extra space between letters in hundredths of the size.</summary>
    public float CharacterSpacing
    {
        get => _characterSpacing;
        set => Reset(ref _characterSpacing, value);
    }

    /// <summary>Widens or narrows the letters.</summary>
    public float Stretch
    {
        get => _stretch;
        set => Reset(ref _stretch, value);
    }

    public bool Wrap
    {
        get => _wrap;
        set => Reset(ref _wrap, value);
    }

    /// <summary>Lines are about as wide as each other, instead of a last one with a single word.</summary>
    public bool EvenLines
    {
        get => _evenLines;
        set => Reset(ref _evenLines, value);
    }

    public Overflow Overflow
    {
        get => _overflow;
        set => Reset(ref _overflow, value);
    }

    public HorizontalAlign Align
    {
        get => _align;
        set => Reset(ref _align, value);
    }

    public VerticalAlign VerticalAlign
    {
        get => _verticalAlign;
        set => Reset(ref _verticalAlign, value);
    }

    /// <summary>Width of the outline's stroke as a share of the size, round joins, drawn behind the text.</summary>
    public float OutlineWidth
    {
        get => _outlineWidth;
        set => Set(ref _outlineWidth, value);
    }

    public SKColor OutlineColour
    {
        get => _outlineColour;
        set => Set(ref _outlineColour, value);
    }

    /// <summary>Shifts a second outline below the first, as a share of the size.</summary>
    public float OutlineDrop
    {
        get => _outlineDrop;
        set => Set(ref _outlineDrop, value);
    }

    /// <summary>Other glyphs are needed.</summary>
    private void Reshape<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        _shaped = null;
        ShapeChanged();
    }

    /// <summary>The same glyphs need other places.</summary>
    private void Reset<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        ShapeChanged();
    }

    private void ShapeChanged()
    {
        _set = null;
        LayoutManager.MarkDirty(Node);
        Redraw();
        Changed?.Invoke(this);
    }
}
