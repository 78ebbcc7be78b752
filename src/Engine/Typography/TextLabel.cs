using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Typography;

public enum FontWeight
{
    SemiBold,
    Bold,
    ExtraBold,
}

public enum HorizontalAlign
{
    Left,
    Centre,
    Right,

    /// <summary>The middle of the ink, not of the advance: for numbers on tiles.</summary>
    InkCentre,
}

public enum VerticalAlign
{
    Top,

    /// <summary>Centred on the capitals of the lines.</summary>
    Middle,
    Bottom,
}

public enum Overflow
{
    Visible,
    Ellipsis,
}

/// <summary>
/// One text. Rich text knows &lt;color=#RRGGBB&gt;, &lt;size=n&gt;, &lt;b&gt;, &lt;i&gt; and &lt;sprite=n&gt;. The shaped text is kept until the
/// string, font or width changes; colour does not reshape it.
/// </summary>
public partial class TextLabel : Graphic
{
    private string _text = "";

    /// <summary>The raw text, shown as it stands.</summary>
    public string Text
    {
        get => _text;
        set
        {
            if (_text == value)
                return;

            _text = value;
            Reshape();
        }
    }

    public FontWeight Weight { get; set; } = FontWeight.ExtraBold;

    /// <summary>Size in canvas units; with <see cref="AutoSize"/> the largest one.</summary>
    public float FontSize { get; set; } = 40;

    public bool AutoSize { get; set; }

    public float MinFontSize { get; set; } = 32;

    /// <summary>Extra space between letters in hundredths of the size.</summary>
    public float CharacterSpacing { get; set; }

    /// <summary>Distance of lines as a share of the size.</summary>
    public float LineSpacing { get; set; } = 1.3f;

    /// <summary>Widens or narrows the letters.</summary>
    public float Stretch { get; set; } = 1;

    /// <summary>Figures all equally wide (counters), or as they fall (beside letters).</summary>
    public bool ProportionalFigures { get; set; }

    public bool RichText { get; set; } = true;

    public bool Wrap { get; set; } = true;

    public Overflow Overflow { get; set; }

    public HorizontalAlign Align { get; set; } = HorizontalAlign.Centre;

    public VerticalAlign VerticalAlign { get; set; } = VerticalAlign.Middle;

    /// <summary>Width of the outline's stroke as a share of the size, round joins, drawn behind the text.</summary>
    public float OutlineWidth { get; set; }

    public SKColor OutlineColour { get; set; } = SKColors.Black;

    /// <summary>Shifts a second outline below the first, as a share of the size.</summary>
    public float OutlineDrop { get; set; }

    /// <summary>Text, font or another property that changes the shape has been set.</summary>
    public event Action<TextLabel>? Changed;

    /// <summary>The size the text wants within the given room; infinite room wants one line.</summary>
    public Vector2 PreferredSize(float maxWidth = float.PositiveInfinity, float maxHeight = float.PositiveInfinity)
    {
        using var font = new SKFont(Hosting.GameHost.Require().Fonts.Face(Weight), FontSize);
        return new Vector2(font.MeasureText(_text), FontSize * LineSpacing);
    }

    public int LineCount => 1;

    /// <summary>Letters as they are drawn, to move, turn, scale or fade one by one; see <see cref="TextCharacter"/>.</summary>
    public IReadOnlyList<TextCharacter> Characters => throw new NotImplementedException();

    protected internal override void Draw(in DrawContext context)
    {
        using var font = new SKFont(Hosting.GameHost.Require().Fonts.Face(Weight), FontSize);
        using var paint = new SKPaint { IsAntialias = true, Color = Colour.WithAlpha((byte)MathF.Round(context.Alpha * 255)) };
        var free = context.Bounds.Width - font.MeasureText(_text);
        var share = Align switch { HorizontalAlign.Left => 0, HorizontalAlign.Right => 1, _ => 0.5f };
        context.Canvas.DrawText(_text, context.Bounds.Left + free * share, context.Bounds.MidY + 0.35f * FontSize, SKTextAlign.Left, font, paint);
    }

    private void Reshape()
    {
        Changed?.Invoke(this);
        Layout.LayoutManager.MarkDirty(Node);
        Redraw();
    }
}

/// <summary>One drawn letter; setting a value redraws the text letter by letter.</summary>
public sealed class TextCharacter
{
    public required char Value { get; init; }

    public bool IsVisible { get; init; }

    /// <summary>Middle of the letter on its baseline, in the label's local space, y up.</summary>
    public Vector2 Baseline { get; init; }

    public Vector2 Offset { get; set; }

    /// <summary>Degrees, counter-clockwise, about <see cref="Baseline"/>.</summary>
    public float Turn { get; set; }

    public float Scale { get; set; } = 1;

    public float Opacity { get; set; } = 1;
}
