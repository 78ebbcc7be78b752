using System.Globalization;
using SkiaSharp;

namespace Engine.Typography;

/// <summary>A stretch of text in one style, or an inline picture.</summary>
/// <param name="Text">Plain text without tags; one space for a picture.</param>
/// <param name="Colour">Null takes the label's.</param>
/// <param name="Size">A length in canvas units, or a share of the label's size when <paramref name="Relative"/>.</param>
/// <param name="Relative">How <paramref name="Size"/> counts.</param>
/// <param name="Bold">One weight heavier than the label.</param>
/// <param name="Italic">Slanted.</param>
/// <param name="Sprite">Number of the inline picture, or -1.</param>
internal sealed record TextSpan(
    string Text, SKColor? Colour = null, float Size = 1, bool Relative = true, bool Bold = false, bool Italic = false, int Sprite = -1)
{
    public float SizeAt(float labelSize) => Relative ? Size * labelSize : Size;
}

/// <summary>Reads the tags of rich text. What is no known tag is shown as it stands.</summary>
internal static class RichText
{
    public static List<TextSpan> Parse(string text)
    {
        var spans = new List<TextSpan>();
        var style = new Stack<(string Tag, TextSpan Former)>();
        var present = new TextSpan("");
        var start = 0;
        for (var i = text.IndexOf('<'); i >= 0; i = text.IndexOf('<', i))
        {
            var end = text.IndexOf('>', i);
            if (end < 0)
                break;

            var tag = text[(i + 1)..end];
            var next = Apply(tag, present, style);
            if (next == null)
            {
                i++;
                continue;
            }

            Add(spans, present, text[start..i]);
            if (next.Text.Length > 0)
                spans.Add(next);
            else
                present = next;
            start = i = end + 1;
        }

        Add(spans, present, text[start..]);
        return spans;
    }

    private static void Add(List<TextSpan> spans, TextSpan style, string text)
    {
        if (text.Length > 0)
            spans.Add(style with { Text = text });
    }

    /// <summary>The style after the tag, a span with text for what the tag itself shows, or null for no tag.</summary>
    private static TextSpan? Apply(string tag, TextSpan present, Stack<(string Tag, TextSpan Former)> open)
    {
        if (tag.StartsWith('/'))
            return Close(tag[1..], open);

        var split = tag.IndexOf('=');
        var name = (split < 0 ? tag : tag[..split]).Trim().ToLowerInvariant();
        var value = split < 0 ? "" : tag[(split + 1)..].Trim().Trim('"');
        var next = (name, value) switch
        {
            ("br", "") => present with { Text = "\n" },
            ("sprite", _) when int.TryParse(value, out var number) => present with { Text = " ", Sprite = number },
            ("b", "") => present with { Bold = true },
            ("i", "") => present with { Italic = true },
            ("color", _) when SKColor.TryParse(value, out var colour) => present with { Colour = colour },
            ("size", _) => Resize(present, value),
            _ => null,
        };
        if (next is { Text: "" })
            open.Push((name, present));
        return next;
    }

    private static TextSpan? Close(string name, Stack<(string Tag, TextSpan Former)> open) =>
        open.Count > 0 && open.Peek().Tag == name.Trim().ToLowerInvariant() ? open.Pop().Former : null;

    private static TextSpan? Resize(TextSpan present, string value)
    {
        var relative = value.EndsWith('%');
        if (!float.TryParse(value.TrimEnd('%'), NumberStyles.Float, CultureInfo.InvariantCulture, out var size) || size <= 0)
            return null;

        return present with { Size = relative ? size / 100 : size, Relative = relative };
    }
}
