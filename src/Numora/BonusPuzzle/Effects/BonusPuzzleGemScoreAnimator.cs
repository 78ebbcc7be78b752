using System.Globalization;
using System.Numerics;
using Engine.Drawing;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Engine.Timing;
using Numora.Constants;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.UI.Feedbacks;

namespace Numora.BonusPuzzle.Effects;

/// <summary>
/// Brings the points of a right answer to the score: a gem rises, the words of the streak go into it, and it bursts into
/// as many small ones as there are points. The run does not wait for this.
/// </summary>
internal sealed partial class BonusPuzzleGemScoreAnimator : Component
{
    private const float BeforeRise = 0.2f;
    private const float GemFlyStagger = 0.05f;
    private const float GemRiseDuration = 0.18f;
    private const float FlyToGemDuration = 0.22f;
    private const float GemRiseAmount = 225;

    private int _total;
    private int _shown;

    /// <summary>The copy of the streak's words that flies.</summary>
    public required VelkoText StreakLabel { get; init; }

    /// <summary>The one that stays.</summary>
    public required VelkoText StreakLabelStatic { get; init; }

    public required VelkoText ScoreText { get; init; }

    /// <summary>Where the small gems land.</summary>
    public required Node ScoreContainerTarget { get; init; }

    /// <summary>The gem that rises.</summary>
    public required CanvasGroup RisingGem { get; init; }

    public required Template<FeedbackPlayer> GemTemplate { get; init; }

    /// <summary>The run may begin with points.</summary>
    public void SetScore(int score)
    {
        (_total, _shown) = (score, 0);
        ShowScore(score);
    }

    /// <param name="multiplier">Points of this answer.</param>
    /// <param name="newTotalScore">With them.</param>
    public async Task PlayGemScoreAnimation(int multiplier, int newTotalScore, CancellationToken life)
    {
        var startScore = _total;
        _total = newTotalScore;
        await Delay.Seconds(BeforeRise, life);
        await RaiseGem();
        await FlyLabelIntoGem();
        if (life.IsCancellationRequested)
            return;

        DependencyProvider.Get<AudioController>().PlaySound(AudioConstants.BonusPuzzleStreakFx);
        RisingGem.Node.SetActive(false);
        await SpawnAndFlyGems(RisingGem.Node.Rect.WorldCentre, new GemCount(startScore, newTotalScore, Math.Max(1, multiplier)), life);
    }

    private async Task RaiseGem()
    {
        var rect = RisingGem.Node.Rect;
        Tween.StopAll(RisingGem.Node);
        rect.AnchoredPosition = Vector2.Zero;
        rect.Scale = 0.5f;
        RisingGem.Alpha = 0;
        RisingGem.Node.SetActive(true);
        _ = Tween.Alpha(RisingGem, 1, 0.6f * GemRiseDuration, Ease.OutQuad);
        _ = Tween.Scale(rect, 1, GemRiseDuration, Ease.OutBack);
        await Tween.AnchoredY(rect, GemRiseAmount, GemRiseDuration, Ease.OutQuad);
    }

    /// <summary>Both ends of the way may move: the window can turn meanwhile.</summary>
    private async Task FlyLabelIntoGem()
    {
        var (rect, start, gem) = (StreakLabel.Node.Rect, StreakLabelStatic.Node.Rect, RisingGem.Node.Rect);
        await Tween.Run(StreakLabel, FlyToGemDuration, Fly, Ease.InQuad);

        void Fly(float share)
        {
            (rect.Scale, StreakLabel.Alpha) = (1 - share, 1 - share);
            rect.Position = Vector3.Lerp(start.Position, gem.WorldCentre, share);
        }
    }

    private async Task SpawnAndFlyGems(Vector3 start, GemCount count, CancellationToken life)
    {
        var arrived = 0;
        for (var i = 0; i < count.Gems; i++)
        {
            var gem = GemTemplate.Create(Node);
            gem.Node.Rect.Position = start;
            var flight = gem.Step<CurvedPositionFeedback>()!;
            (flight.InitialPositionTransform, flight.DestinationPositionTransform) = (gem.Node, ScoreContainerTarget);
            gem.Completed += () =>
            {
                ShowScore(count.After(++arrived));
                gem.Node.Destroy();
            };
            gem.Play();
            await Delay.Seconds(GemFlyStagger, life);
        }
    }

    /// <summary>Gems of two answers may be in the air: the score never goes back.</summary>
    private void ShowScore(int score)
    {
        if (score < _shown)
            return;

        _shown = score;
        ScoreText.Text = score.ToString(CultureInfo.InvariantCulture);
        var target = ScoreContainerTarget.Rect;
        Tween.Run(ScoreContainerTarget, 0.16f, share => target.Scale = 1 + 0.2f * MathF.Sin(share * MathF.PI), Ease.Linear);
    }
}
