using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Numora.Look;

namespace Numora.Trophies;

/// <summary>Lets a trophy fade in and settle on its shelf. One comes after the other, so that no frame has to paint them all.</summary>
internal sealed class CupEntrance : Component
{
    private const float Stagger = 0.04f;
    private const float Seconds = 0.3f;
    private const float Rise = 30;

    private Movement? _coming;

    public required Image Cup { get; init; }

    /// <summary>Its turn, from 0.</summary>
    public required int Turn { get; init; }

    public required float Place { get; init; }

    protected override void OnEnabled()
    {
        Show(0);
        _coming = Tween.Run(this, Seconds, Show, Theme.Style.Motion.Ease.Out, Turn * Stagger);
    }

    protected override void OnDisabled() => _coming?.Stop();

    private void Show(float share)
    {
        Cup.Alpha = share;
        Cup.Node.Rect.AnchoredPosition = Cup.Node.Rect.AnchoredPosition with { Y = Rise * (1 - share) - Place };
    }
}
