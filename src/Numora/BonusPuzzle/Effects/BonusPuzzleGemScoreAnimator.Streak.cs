using Engine.Motion;

namespace Numora.BonusPuzzle.Effects;

/// <summary>The words that count right answers in a row.</summary>
internal sealed partial class BonusPuzzleGemScoreAnimator
{
    private const float PopSeconds = 0.2f;
    private const float PulseSeconds = 0.1f;
    private const float PulseScale = 1.3f;
    private const float FadeSeconds = 0.2f;

    private bool _isStreakShown;

    public void ShowStreakLabel(int streak)
    {
        StreakLabel.SetText("Streak x{0}", streak);
        StreakLabelStatic.SetText("Streak x{0}", streak);
        StreakLabel.Alpha = 0;
        var rect = StreakLabelStatic.Node.Rect;
        Tween.StopAll(StreakLabelStatic);
        StreakLabelStatic.Alpha = 1;
        if (_isStreakShown)
        {
            rect.Scale = 1;
            Tween.Scale(rect, PulseScale, PulseSeconds, Ease.OutQuad).OnComplete(() => Tween.Scale(rect, 1, PulseSeconds, Ease.InQuad));
            return;
        }

        _isStreakShown = true;
        rect.Scale = 0.6f;
        Tween.Scale(rect, 1, PopSeconds, Ease.OutBack);
    }

    public void HideStreakLabel()
    {
        _isStreakShown = false;
        StreakLabel.Alpha = 0;
        Tween.Alpha(StreakLabelStatic, 0, FadeSeconds);
    }
}
