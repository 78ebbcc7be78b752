/*
 * Places icon and text anew whenever the label changes or the node is resized, listening to the
 * label only while enabled.
 */
using Engine.Drawing;
using Engine.Scene;
using Engine.Typography;

namespace Numora.Look.Widgets;

/// <summary>Keeps an icon left of a centred text, and both together in the middle.</summary>
internal sealed class InlineIcon : Component
{
    private const float Gap = 0.3f;

    public required TextLabel Label { get; init; }

    public required Image Icon { get; init; }

    protected override void OnEnabled()
    {
        Label.Changed += Place;
        Place(Label);
    }

    protected override void OnDisabled() => Label.Changed -= Place;

    protected override void OnRectChanged() => Place(Label);

    private void Place(TextLabel label)
    {
        // Icon 40 wide, font size 50, text 100: the label starts at 55, which shifts its middle by
        // 27.5, and the icon centres at -57.5. Together they span -77.5 to 77.5.
        var size = Icon.Node.Rect.Width + label.FontSize * Gap;
        var room = Node.Rect.Width - 2 * size;
        var text = Math.Min(label.PreferredSize().X, room);
        label.Node.Rect.Fill(left: size, right: 0);
        Icon.Node.Rect.Centre(-text / 2 - label.FontSize * Gap / 2, 0, Icon.Node.Rect.Width, Icon.Node.Rect.Height);
    }
}
