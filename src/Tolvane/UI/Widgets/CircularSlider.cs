using System.Collections;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;

namespace Tolvane.UI.Widgets;

/// <summary>A ring that fills, with round caps at both ends.</summary>
public sealed class CircularSlider : Component
{
    private Action? _finish;

    public required Image FillImage { get; init; }

    /// <summary>Turns with the end of the fill.</summary>
    public Node? EndContainer { get; init; }

    /// <summary>In the end cap; keeps upright.</summary>
    public Node? EndContainerEdge { get; init; }

    public Node? StartEdge { get; init; }

    public Curve? AnimationCurve { get; set; }

    /// <summary>Seconds.</summary>
    public float AnimationDuration { get; set; } = 0.6f;

    public void SetDuration(float seconds) => AnimationDuration = seconds;

    /// <summary>Also where it still fills: that ends at once.</summary>
    /// <param name="fill">0 to 1.</param>
    public void SetValue(float fill)
    {
        _finish?.Invoke();
        Show(fill);
    }

    /// <summary>Fills further by the amount, up to a whole ring. One that still runs ends at once.</summary>
    public void AnimateToValue(float amount, Action? onComplete = null)
    {
        _finish?.Invoke();
        var start = Math.Clamp(FillImage.FillAmount, 0, 1);
        var end = Math.Clamp(start + amount, 0, 1);
        _finish = () =>
        {
            _finish = null;
            StopRoutines();
            Show(end);
            onComplete?.Invoke();
        };
        if (IsActiveAndEnabled)
            StartRoutine(Animate(start, end));
        else
            _finish();
    }

    private void Show(float fill)
    {
        FillImage.FillAmount = fill;
        if (EndContainer != null)
            EndContainer.Rect.RotationZ = -fill * 360;
        if (EndContainerEdge != null)
            EndContainerEdge.Rect.RotationZ = fill * 360;
        EndContainer?.SetActive(fill > 0);
        StartEdge?.SetActive(fill is > 0 and < 1);
    }

    private IEnumerator Animate(float start, float end)
    {
        for (var elapsed = 0f; elapsed < AnimationDuration; elapsed += GameHost.Require().Clock.Delta)
        {
            var share = elapsed / AnimationDuration;
            Show(float.Lerp(start, end, Math.Clamp(AnimationCurve?.At(share) ?? share, 0, 1)));
            yield return null;
        }

        _finish?.Invoke();
    }
}
