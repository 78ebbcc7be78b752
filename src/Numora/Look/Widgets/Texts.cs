using Engine.Scene;
using Engine.Typography;
using Numora.Look.Styles;
using Tolvane.Localisation;

namespace Numora.Look.Widgets;

/// <summary>
/// Writes texts on a parent. <c>y</c> is the middle of the capitals, down from the parent's upper edge. A text given here
/// is an English key and follows the player's language; one that would not fit is drawn smaller.
/// </summary>
internal static class Texts
{
    /// <summary>The smallest size at which anything is written.</summary>
    private const float Smallest = 24;

    /// <param name="x">From the parent's middle.</param>
    public static VelkoText Centred(
        Node parent, string text, Lettering lettering, float x, float y, float width, int lines = 1)
    {
        var label = Make(parent, text, lettering, HorizontalAlign.Centre, lines);
        label.Node.Rect.Top(x, y, width, Height(lettering, lines));
        return label;
    }

    /// <param name="left">Where the text begins, from the parent's left edge.</param>
    public static VelkoText FromLeft(
        Node parent, string text, Lettering lettering, float left, float y, float width, int lines = 1)
    {
        var label = Make(parent, text, lettering, HorizontalAlign.Left, lines);
        label.Node.Rect.Place(new(0, 1), new(left + width / 2, -y), new(width, Height(lettering, lines)));
        return label;
    }

    /// <param name="right">Where the text ends, from the parent's right edge.</param>
    public static VelkoText FromRight(
        Node parent, string text, Lettering lettering, float right, float y, float width, int lines = 1)
    {
        var label = Make(parent, text, lettering, HorizontalAlign.Right, lines);
        label.Node.Rect.Place(new(1, 1), new(-right - width / 2, -y), new(width, Height(lettering, lines)));
        return label;
    }

    /// <summary>A text that is the same in every language: a counter, a name, a time.</summary>
    public static T Raw<T>(this T label) where T : VelkoText
    {
        label.ShouldLocalise = false;
        return label;
    }

    /// <summary>Words that stand together are as large as each other: when one must shrink, all do.</summary>
    /// <param name="labels">Each in its own room.</param>
    /// <param name="size">At most.</param>
    public static void ShareSize(IReadOnlyList<TextLabel> labels, float size) => labels[0].Node.GetOrAdd<SharedSize>().Fit(labels, size);

    /// <summary>A name in a list, where all are equally large: one that would not fit is cut short.</summary>
    public static VelkoText InList(this VelkoText label)
    {
        (label.AutoSize, label.Overflow) = (false, Overflow.Ellipsis);
        return label.Raw();
    }

    /// <summary>Gives a text its voice, size and colour.</summary>
    public static void Apply(this TextLabel label, Lettering lettering)
    {
        label.Weight = lettering.Voice.Weight;
        label.FontSize = lettering.Size;
        label.CharacterSpacing = lettering.Voice.Tracking * 100;
        label.Stretch = lettering.Voice.Stretch;
        label.ProportionalFigures = !lettering.EvenFigures;
        label.Colour = lettering.Colour;
        if (lettering is not { Outlined: true, Voice: SceneVoice scene })
            return;

        label.CharacterSpacing = (lettering.EvenFigures ? scene.TrackingNumbers : scene.Tracking) * 100;
        label.OutlineWidth = scene.Underlay;
        label.OutlineDrop = scene.UnderlayDrop;
        label.OutlineColour = Theme.Style.Colour.PlumDeep;
    }

    private static VelkoText Make(Node parent, string text, Lettering lettering, HorizontalAlign align, int lines) =>
        new Node(text.Length > 0 ? text : "Text", parent).Add<VelkoText>(label =>
        {
            label.Apply(lettering);
            label.Align = align;
            label.Wrap = lines > 1;
            label.EvenLines = true;
            label.AutoSize = true;
            label.MinFontSize = Math.Min(Smallest, lettering.Size);
            label.RaycastTarget = false;
            if (text.Length > 0)
                label.SetText(text);
        });

    private static float Height(Lettering lettering, int lines) => lettering.Size * 1.35f * lines;
}
