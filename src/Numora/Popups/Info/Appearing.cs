/*
 * Replays a delayed fade and rise each time its node is enabled. OnEnabled hides the node at once
 * and starts the tween, and Show sets both values from the eased share.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Numora.Look;

namespace Numora.Popups.Info;

/// <summary>Fades its node in after a while, and lets it rise to its place.</summary>
internal sealed class Appearing : Component
{
    private const float Seconds = 0.35f;

    /// <summary>
    /// Resting height, kept from the first enabling: during a rise the node stands lower, and
    /// reading it again then would shift its place for good.
    /// </summary>
    private float? _place;

    public required float Delay { get; init; }

    /// <summary>Canvas units from below.</summary>
    public float Way { get; init; }

    public Action? Begins { get; init; }

    protected override void OnEnabled()
    {
        var group = Node.Get<CanvasGroup>() ?? Node.Add<CanvasGroup>();
        var place = _place ??= Node.Rect.AnchoredPosition.Y;
        group.Alpha = 0;
        Tween.Run(this, Seconds, share => Show(group, place, share), Theme.Style.Motion.Ease.Out, Delay);
        if (Begins != null)
            Tween.Wait(this, Delay).OnComplete(Begins);
    }

    private void Show(CanvasGroup group, float place, float share)
    {
        group.Alpha = share;
        // With a place of 100 and a Way of 40 it goes from 60 through 80 to 100.
        Node.Rect.AnchoredPosition = Node.Rect.AnchoredPosition with { Y = place - Way * (1 - share) };
    }
}
