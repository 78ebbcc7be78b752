using System.Numerics;

namespace Engine.Typography;

/// <summary>One drawn letter; setting a value redraws the text letter by letter.</summary>
public sealed class TextCharacter
{
    private readonly TextLabel _label;
    private TextRun[]? _runs;

    internal TextCharacter(TextLabel label) => _label = label;

    public char Value { get; internal set; }

    /// <summary>False for spaces.</summary>
    public bool IsVisible { get; internal set; }

    /// <summary>Middle of the letter on its baseline, in the label's local space, y up.</summary>
    public Vector2 Baseline { get; internal set; }

    public Vector2 Offset { get; set => Set(ref field, value); }

    /// <summary>Degrees, counter-clockwise, about <see cref="Baseline"/>.</summary>
    public float Turn { get; set => Set(ref field, value); }

    /// <summary>About the middle of the letter.</summary>
    public float Scale { get; set => Set(ref field, value); } = 1;

    public float Opacity { get; set => Set(ref field, value); } = 1;

    /// <summary>The glyphs that make the letter: from the first to before the second index.</summary>
    internal (int Start, int End) Glyphs { get; set; }

    internal TextRun[] Runs(TypesetText set, float stretch) =>
        _runs ??= TextSetter.MakeRuns(set.Glyphs[Glyphs.Start..Glyphs.End], stretch);

    internal void ForgetRuns() => _runs = null;

    internal bool IsChanged => Offset != Vector2.Zero || Turn != 0 || Scale != 1 || Opacity != 1;

    private void Set<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value))
            return;

        field = value;
        _label.Redraw();
    }
}
