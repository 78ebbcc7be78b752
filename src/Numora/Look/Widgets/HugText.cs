using Engine.Scene;
using Engine.Typography;

namespace Numora.Look.Widgets;

/// <summary>Makes its node as wide as a text wants, with room on both sides.</summary>
internal sealed class HugText : Component
{
    private bool _fitting;

    public required TextLabel Label { get; init; }

    /// <summary>Room on each side of the text.</summary>
    public required float Padding { get; set; }

    public float MinWidth { get; init; }

    public float MaxWidth { get; set; } = float.PositiveInfinity;

    /// <summary>Text sizes to try in turn while the text is too wide; what is still too wide then is drawn smaller.</summary>
    public IReadOnlyList<float> Sizes { get; init; } = [];

    /// <summary>There is less room now, or more.</summary>
    public void Limit(float width)
    {
        MaxWidth = width;
        Fit(Label);
    }

    protected override void OnEnabled()
    {
        Label.Changed += Fit;
        Fit(Label);
    }

    protected override void OnDisabled() => Label.Changed -= Fit;

    private void Fit(TextLabel label)
    {
        // Trying sizes changes the label, which calls back here.
        if (_fitting)
            return;

        _fitting = true;
        var width = label.PreferredSize().X;
        for (var i = 0; i < Sizes.Count && (i == 0 || width + 2 * Padding > MaxWidth); i++)
        {
            label.FontSize = Sizes[i];
            width = label.PreferredSize().X;
        }

        Node.Rect.SetSize(Axis.Horizontal, Math.Clamp(width + 2 * Padding, MinWidth, MaxWidth));
        _fitting = false;
    }
}
