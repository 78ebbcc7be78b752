namespace Engine.Typography;

/// <summary>Places between the characters of a text of one line, for editing.</summary>
public partial class TextLabel
{
    /// <summary>Distance of a caret before that character from the label's left edge.</summary>
    public float CaretAt(int index)
    {
        var set = Set;
        foreach (var glyph in set.Glyphs)
            if (glyph.Glyph.Index >= index)
                return glyph.X;

        if (set.Glyphs.Length > 0)
            return set.Glyphs[^1].X + LineBreaker.Advance(set.Glyphs[^1].Glyph, Style with { Size = set.Size });

        return Align switch { HorizontalAlign.Left => 0, HorizontalAlign.Right => _setBox.X, _ => _setBox.X / 2 };
    }

    /// <summary>The character before which a caret stands nearest to that distance from the left edge.</summary>
    public int IndexAt(float x)
    {
        var nearest = 0;
        for (var index = 1; index <= Text.Length; index++)
            if (Math.Abs(CaretAt(index) - x) < Math.Abs(CaretAt(nearest) - x))
                nearest = index;
        return nearest;
    }
}
