/*
 * Keeps the stages of the label's text and answers layout, bounds and letters from them. Each
 * stage is made when first needed: the shaped text from string and font, the typeset text from
 * that plus style and box, the letters from the typeset text. A stage that is dropped must take
 * the typeset text with it, as Reshape does. Layout questions stop at the shaped text and break
 * lines into a list of their own, so measuring does not disturb what is drawn.
 */
using System.Numerics;
using Engine.Running;
using Engine.Scene;

namespace Engine.Typography;

public partial class TextLabel : ILayoutElement
{
    /// <summary>Distance of lines as a share of the size.</summary>
    private const float LineSpacing = 1.3f;

    private readonly List<TextLine> _measured = [];
    private ShapedText? _shaped;
    private TypesetText? _set;
    /// <summary>
    /// The box _set was made for; current only after Set has been read.
    /// </summary>
    private Vector2 _setBox;
    private TextCharacter[] _characters = [];
    private TypesetText? _charactersOf;

    public int LineCount => Set.Lines.Count;

    /// <summary>The size in use, after automatic sizing.</summary>
    public float ActualFontSize => Set.Size;

    /// <summary>Where there is ink, in the label's local space: lower left corner and size, y up.</summary>
    public (Vector2 Min, Vector2 Size) TextBounds
    {
        get
        {
            var ink = Set.Ink;
            var (min, size) = Node.Rect.LocalBounds;
            // Ink counts down from the top edge: with min.Y -25, height 50 and ink.Bottom 40 the
            // lower edge is at -15.
            return (new Vector2(min.X + ink.Left, min.Y + size.Y - ink.Bottom), new Vector2(ink.Width, ink.Height));
        }
    }

    /// <summary>Letters as they are drawn, to move, turn, scale or fade one by one. Their changes last until the text changes.</summary>
    public IReadOnlyList<TextCharacter> Characters
    {
        get
        {
            var set = Set;
            if (_charactersOf != set)
                ListCharacters(set);
            return _characters;
        }
    }

    int ILayoutElement.LayoutPriority => 0;

    /// <summary>The size the text wants within the given room; infinite room wants one line.</summary>
    public Vector2 PreferredSize(float maxWidth = float.PositiveInfinity, float maxHeight = float.PositiveInfinity)
    {
        LineBreaker.Break(Shaped, Style, maxWidth, _measured);
        // Only the height is capped; a word wider than the room shows in the width. Measured at
        // FontSize, even with AutoSize.
        return Vector2.Min(LineBreaker.Extent(_measured, Style), new Vector2(float.PositiveInfinity, maxHeight));
    }

    float ILayoutElement.MinSize(Axis axis) => 0;

    /// <summary>
    /// The height depends on the width the node has now, so widths must be settled before heights
    /// are asked.
    /// </summary>
    float ILayoutElement.PreferredSize(Axis axis) => axis == Axis.Horizontal
        ? MathF.Ceiling(PreferredSize().X)
        : PreferredSize(Node.Rect.CurrentSize.X).Y;

    float ILayoutElement.FlexibleSize(Axis axis) => -1;

    private ShapedText Shaped =>
        _shaped ??= TextShaper.Shape(Text, Part<Fonts>.Require(), new ShapeStyle(Weight, ProportionalFigures, RichText));

    private TypesetText Set
    {
        get
        {
            var box = Node.Rect.Size;
            // A resized node is noticed here by comparison; changed properties clear _set instead.
            if (_set != null && _setBox == box)
                return _set;

            _setBox = box;
            // Passing FontSize as the smallest size leaves nothing to shrink.
            return _set = TextSetter.Set(Shaped, Style, box, AutoSize ? MinFontSize : FontSize);
        }
    }

    private TextStyle Style =>
        new(FontSize, CharacterSpacing / 100, LineSpacing, Stretch, Wrap, Overflow, Align, VerticalAlign, EvenLines);

    private void ListCharacters(TypesetText set)
    {
        var sameText = _charactersOf?.Plain == Shaped.Plain;
        var list = new List<TextCharacter>(set.Glyphs.Length);
        for (var start = 0; start < set.Glyphs.Length;)
        {
            var end = start + 1;
            // Several glyphs may come from one character; they form one letter.
            while (end < set.Glyphs.Length && set.Glyphs[end].Glyph.Index == set.Glyphs[start].Glyph.Index)
                end++;
            // Reused by place in the list, so that letters held by callers keep their changes and
            // stay in use.
            var letter = sameText && list.Count < _characters.Length ? _characters[list.Count] : new TextCharacter(this);
            Describe(letter, set, start, end);
            list.Add(letter);
            start = end;
        }

        _characters = [.. list];
        _charactersOf = set;
    }

    private void Describe(TextCharacter letter, TypesetText set, int start, int end)
    {
        var first = set.Glyphs[start];
        var (min, size) = Node.Rect.LocalBounds;
        var middle = first.X + first.Glyph.Advance * first.Size * (first.Glyph.Kind == GlyphKind.Picture ? 1 : Stretch) / 2;
        // The ellipsis can point past the end of the text.
        letter.Value = first.Glyph.Index < set.Plain.Length ? set.Plain[first.Glyph.Index] : '…';
        letter.IsVisible = first.Glyph.Kind is GlyphKind.Letter or GlyphKind.Picture;
        letter.Baseline = new Vector2(min.X + middle, min.Y + size.Y - first.Y);
        letter.Glyphs = (start, end);
        // Old runs hold the glyph positions of the former set.
        letter.ForgetRuns();
    }
}
