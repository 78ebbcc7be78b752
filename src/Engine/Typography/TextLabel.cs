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
    /// <summary>Text, font or another property that changes the shape has been set.</summary>
    public event Action<TextLabel>? Changed;

    /// <summary>The raw text, shown as it stands.</summary>
    public string Text { get; set => Reshape(ref field, value ?? ""); } = "";

    public FontWeight Weight { get; set => Reshape(ref field, value); } = FontWeight.ExtraBold;

    /// <summary>Figures all equally wide (counters), or as they fall (beside letters).</summary>
    public bool ProportionalFigures { get; set => Reshape(ref field, value); }

    public bool RichText { get; set => Reshape(ref field, value); } = true;

    /// <summary>Size in canvas units; with <see cref="AutoSize"/> the largest one.</summary>
    public float FontSize { get; set => Reset(ref field, value); } = 40;

    /// <summary>Shrinks the text, down to <see cref="MinFontSize"/>, until it fits the rectangle.</summary>
    public bool AutoSize { get; set => Reset(ref field, value); }

    public float MinFontSize { get; set => Reset(ref field, value); } = 32;

    /// <summary>Extra space between letters in hundredths of the size.</summary>
    public float CharacterSpacing { get; set => Reset(ref field, value); }

    /// <summary>Widens or narrows the letters.</summary>
    public float Stretch { get; set => Reset(ref field, value); } = 1;

    public bool Wrap { get; set => Reset(ref field, value); } = true;

    /// <summary>Lines are about as wide as each other, instead of a last one with a single word.</summary>
    public bool EvenLines { get; set => Reset(ref field, value); }

    public Overflow Overflow { get; set => Reset(ref field, value); }

    public HorizontalAlign Align { get; set => Reset(ref field, value); } = HorizontalAlign.Centre;

    public VerticalAlign VerticalAlign { get; set => Reset(ref field, value); } = VerticalAlign.Middle;

    /// <summary>Width of the outline's stroke as a share of the size, round joins, drawn behind the text.</summary>
    public float OutlineWidth { get; set => Set(ref field, value); }

    public SKColor OutlineColour { get; set => Set(ref field, value); } = SKColors.Black;

    /// <summary>Shifts a second outline below the first, as a share of the size.</summary>
    public float OutlineDrop { get; set => Set(ref field, value); }

    /// <summary>Other glyphs are needed.</summary>
    private void Reshape<T>(ref T field, T value)
    {
        if (!Change(ref field, value))
            return;

        _shaped = null;
        ShapeChanged();
    }

    /// <summary>The same glyphs need other places.</summary>
    private void Reset<T>(ref T field, T value)
    {
        if (Change(ref field, value))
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
