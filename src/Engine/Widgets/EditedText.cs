using System.Globalization;

namespace Engine.Widgets;

/// <summary>
/// A line of text with a caret and a selection. Steps are whole characters as the player sees them; the limit counts
/// UTF-16 units.
/// </summary>
internal sealed class EditedText
{
    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>The other end of the selection; the caret itself when nothing is selected.</summary>
    public int Anchor { get; private set; }

    /// <summary>0 for none.</summary>
    public int Limit { get; set; }

    public Func<char, bool>? Accepts { get; set; }

    public int Start => Math.Min(Caret, Anchor);

    public int End => Math.Max(Caret, Anchor);

    public string Selected => Text[Start..End];

    public void Reset(string text)
    {
        Text = text;
        Caret = Anchor = text.Length;
    }

    public void SelectAll() => (Anchor, Caret) = (0, Text.Length);

    public void MoveTo(int index, bool select)
    {
        Caret = Math.Clamp(index, 0, Text.Length);
        if (!select)
            Anchor = Caret;
    }

    /// <summary>To the next character or word; a selection is first left at its end.</summary>
    public void Step(bool forward, bool word, bool select)
    {
        if (Start != End && !select && !word)
            MoveTo(forward ? End : Start, select: false);
        else
            MoveTo(word ? WordFrom(Caret, forward) : CharacterFrom(Caret, forward), select);
    }

    /// <summary>Replaces the selection by as much of the text as is allowed and fits.</summary>
    public void Insert(string text)
    {
        var allowed = string.Concat(text.Where(letter => !char.IsControl(letter) && (Accepts?.Invoke(letter) ?? true)));
        var room = Limit > 0 ? Math.Max(0, Limit - (Text.Length - (End - Start))) : int.MaxValue;
        var fitting = Cut(allowed, room);
        var at = Start + fitting.Length;
        Text = Text[..Start] + fitting + Text[End..];
        MoveTo(at, select: false);
    }

    /// <summary>Takes away the selection, or the character or word beside the caret.</summary>
    public void Delete(bool forward, bool word)
    {
        if (Start == End)
            Step(forward, word, select: true);
        Insert("");
    }

    private int CharacterFrom(int index, bool forward)
    {
        var ends = StringInfo.ParseCombiningCharacters(Text);
        return forward
            ? ends.FirstOrDefault(end => end > index, Text.Length)
            : ends.LastOrDefault(end => end < index, 0);
    }

    private int WordFrom(int index, bool forward)
    {
        var step = forward ? 1 : -1;
        var at = index;
        while (IsInside(at, step) && !IsWord(at, step))
            at += step;
        while (IsInside(at, step) && IsWord(at, step))
            at += step;
        return at;
    }

    private bool IsInside(int index, int step) => step > 0 ? index < Text.Length : index > 0;

    private bool IsWord(int index, int step) => char.IsLetterOrDigit(Text[step > 0 ? index : index - 1]);

    private static string Cut(string text, int length)
    {
        if (text.Length <= length)
            return text;

        var end = StringInfo.ParseCombiningCharacters(text).LastOrDefault(start => start <= length, 0);
        return text[..end];
    }
}
