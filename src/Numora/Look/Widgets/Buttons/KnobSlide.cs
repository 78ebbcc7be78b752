using Engine.Motion;
using Engine.Scene;

namespace Numora.Look.Widgets;

/// <summary>Stands on the "on" look of a toggle: its knob is on the right while that shows.</summary>
internal sealed class KnobSlide : Component
{
    private bool _shown;

    public required Node Knob { get; init; }

    /// <summary>From the middle to either side.</summary>
    public required float Reach { get; init; }

    protected override void OnCreated() => Knob.Rect.AnchoredPosition = Knob.Rect.AnchoredPosition with { X = -Reach };

    protected override void OnEnabled() => Slide(Reach);

    protected override void OnDisabled() => Slide(-Reach);

    private void Slide(float x)
    {
        if (!Knob.Alive())
            return;

        // The first look of a screen is no movement, nor is its end.
        if (_shown && Knob.ActiveInHierarchy)
            Tween.AnchoredX(Knob.Rect, x, Theme.Style.Motion.Toggle, Theme.Style.Motion.Ease.InOut);
        else
            Knob.Rect.AnchoredPosition = Knob.Rect.AnchoredPosition with { X = x };
        _shown = true;
    }
}
