using Engine.Drawing;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Engine.Widgets;

namespace Numora.Jigsaw.Levels;

/// <summary>The bar above a level: how much of the picture the pieces cover. It turns gold when they are enough.</summary>
internal sealed class JigsawReferenceProvider : Component
{
    private const float FadeSeconds = 0.2f;
    private const float FillSeconds = 1;

    private Movement? _filling;

    public required CanvasGroup JigsawUI { get; init; }

    public required Slider JigsawSlider { get; init; }

    /// <summary>Shown in place of the other once there are enough pieces.</summary>
    public required Slider FullSlider { get; init; }

    public required Node Glow { get; init; }

    public required JigsawMultiplierPowerUp JigsawPowerUp { get; init; }

    /// <summary>Where collected pieces fly to.</summary>
    public required Node AnimEndTransform { get; init; }

    /// <summary>A piece arrives.</summary>
    public required FeedbackPlayer JigsawBarFeedbackPlayer { get; init; }

    public bool IsFull => JigsawSlider.Value >= 1;

    public void Fill(float share, bool animate)
    {
        _filling?.Stop();
        if (animate)
            _filling = Tween.To(this, () => JigsawSlider.Value, SetValue, share, FillSeconds);
        else
            SetValue(share);
    }

    public void Fade(bool isIn) => Tween.Alpha(JigsawUI, isIn ? 1 : 0, FadeSeconds);

    private void SetValue(float share)
    {
        JigsawSlider.Value = FullSlider.Value = share;
        JigsawSlider.Node.SetActive(!IsFull);
        FullSlider.Node.SetActive(IsFull);
        Glow.SetActive(IsFull);
    }
}
