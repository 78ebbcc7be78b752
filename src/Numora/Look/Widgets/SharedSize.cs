using Engine.Scene;
using Engine.Typography;

namespace Numora.Look.Widgets;

/// <summary>Keeps some texts as large as each other, also when they change: in another language other words are the longest.</summary>
internal sealed class SharedSize : Component
{
    private IReadOnlyList<TextLabel> _labels = [];
    private float _size;
    private bool _fitting;

    /// <param name="labels">Each in its own room.</param>
    /// <param name="size">At most.</param>
    public void Fit(IReadOnlyList<TextLabel> labels, float size)
    {
        Forget();
        (_labels, _size) = (labels, size);
        foreach (var label in labels)
            label.Changed += Fit;
        Fit(labels[0]);
    }

    protected override void OnDestroyed() => Forget();

    private void Forget()
    {
        foreach (var label in _labels)
            label.Changed -= Fit;
    }

    private void Fit(TextLabel changed)
    {
        // Trying sizes changes the labels, which call back here.
        if (_fitting)
            return;

        _fitting = true;
        foreach (var label in _labels)
            label.FontSize = _size;
        var shared = _labels.Min(label => label.ActualFontSize);
        foreach (var label in _labels)
            label.FontSize = shared;
        _fitting = false;
    }
}
