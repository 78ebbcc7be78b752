using System.Numerics;

namespace Engine.Typography;

/// <summary>One drawn letter; setting a value redraws the text letter by letter.</summary>
public sealed class TextCharacter
{
    private readonly TextLabel _label;
    private Vector2 _offset;
    private float _turn;
    private float _scale = 1;
    private float _opacity = 1;
    private TextRun[]? _runs;

    internal TextCharacter(TextLabel label) => _label = label;

    public char Value { get; internal set; }

    /// <summary>False for spaces.</summary>
    public bool IsVisible { get; internal set; }

    /// <summary>Middle of the letter on its baseline, in the label's local space, y up.</summary>
    public Vector2 Baseline { get; internal set; }

    public Vector2 Offset
    {
        get => _offset;
        set => Set(ref _offset, value);
    }

    /// <summary>Degrees, counter-clockwise, about <see cref="Baseline"/>.</summary>
    public float Turn
    {
        get => _turn;
        set => Set(ref _turn, value);
    }

    /// <summary>About the middle of the letter.</summary>
    public float Scale
    {
        get => _scale;
        set => Set(ref _scale, value);
    }

    public float Opacity
    {
        get => _opacity;
        set => Set(ref _opacity, value);
    }

    /// <summary>The glyphs that make the letter: from the first to before the second index.</summary>
    internal (int Start, int End) Glyphs { get; set; }

    internal TextRun[] Runs(TypesetText set, float stretch) =>
        _runs ??= TextSetter.MakeRuns(set.Glyphs[Glyphs.Start..Glyphs.End], stretch);

    internal void ForgetRuns() => _runs = null;

    internal bool IsChanged => _offset != Vector2.Zero || _turn != 0 || _scale != 1 || _opacity != 1;

    private void Set<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value))
            return;

        field = value;
        _label.Redraw();
    }
}
