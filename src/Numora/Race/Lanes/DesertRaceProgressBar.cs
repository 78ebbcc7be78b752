using System.Collections;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Engine.Timing;
using Numora.Constants;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.Audio;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Timing;

namespace Numora.Race.Lanes;

/// <summary>
/// The lane of a runner, whose camel walks as far as the score goes. While it is on show, a bot completes its next level
/// before the player's eyes.
/// </summary>
internal class DesertRaceProgressBar : Component
{
    private const int LengthOfShortName = 5;
    private const float StartDelay = 0.1f;
    private const float BeforeWay = 0.4f;
    private const float WayDuration = 0.85f;
    private const float AfterWay = 0.5f;
    private const float FinishDuration = 1.15f;

    /// <summary>Seconds into the way until which steps are heard: the arrival has its own sound.</summary>
    private const float LastStep = 0.7f;

    private CountDownTimer? _countDownTimer;

    public required VelkoText PlayerNameText { get; init; }

    public required VelkoText PlayerScoreText { get; init; }

    public required Camel Camel { get; init; }

    /// <summary>Along the way, one for each level.</summary>
    public required PartView Stones { get; init; }

    /// <summary>The chest of the first three.</summary>
    public required Image RewardIcon { get; init; }

    /// <summary>Opens the chest of a bot that comes in.</summary>
    public required FeedbackPlayer FeedbackPlayer { get; init; }

    /// <summary>In place of the name of a runner that is still to be found.</summary>
    public required Node LoadingImage { get; init; }

    public int PlayerRank { get; private set; }

    /// <summary>The score from which the lane walks.</summary>
    public int PrevScore { get; private set; }

    public int CurrentScore { get; private set; }

    protected DesertRaceController Race { get; private set; } = null!;

    protected int PlayerNumber { get; private set; }

    private bool IsBot => PlayerNumber != 0;

    /// <param name="playerNumber">0 for the player.</param>
    /// <param name="activateClaimBtn">The chest can be had as soon as the player has come in.</param>
    /// <param name="isNewGame">The runner is still to be found.</param>
    public virtual void Initialize(
        int playerNumber, string playerName, int prevScore, int currScore, DesertRaceController race, bool activateClaimBtn, bool isNewGame)
    {
        (Race, PlayerNumber, PrevScore, CurrentScore) = (race, playerNumber, prevScore, currScore);
        if (IsBot)
            PlayerNameText.Text = playerName[..LengthOfShortName] + "..";
        else
            PlayerNameText.SetText(playerName);
        ShowName(!isNewGame);
        if (isNewGame)
            StartRoutine(FindRunner());
        RewardIcon.Node.SetActive(false);
        if (IsBot && CurrentScore < race.Target)
            StartTimer();
    }

    /// <summary>Shows the way from one score to another.</summary>
    /// <param name="force">Ends it at once.</param>
    public void PlayWalkAnim(int prevScore, int currScore, bool force)
    {
        if (currScore > prevScore && !force)
        {
            StartRoutine(Walk(prevScore, currScore));
            return;
        }

        if (force)
            StopRoutines();
        var score = Math.Max(prevScore, currScore);
        ShowScore(score);
        Camel.Stand(PlaceOf(score));
        Camel.Node.SetActive(score < Race.Target);
        PlayAfterAnimAction(score);
    }

    public void StartCamelWalkAnim(bool force) => PlayWalkAnim(PrevScore, CurrentScore, force);

    public void PlayMeterSound(string soundName) => DependencyProvider.Get<AudioController>().PlaySound(soundName);

    /// <summary>The first three have a chest at their finish.</summary>
    public virtual void SetRank(int rank)
    {
        PlayerRank = rank;
        RewardIcon.Node.SetActive(rank <= DesertRaceLeaderboardManager.LastPlaceWithPrize);
        if (!RewardIcon.Node.ActiveSelf)
            return;

        var (closed, open) = (Theme.Art($"race-box-{rank}"), Theme.Art($"race-box-open-{rank}"));
        var wasIn = IsBot && CurrentScore >= Race.Target && PrevScore == CurrentScore;
        RewardIcon.Sprite = wasIn ? open : closed;
        FeedbackPlayer.Step<SpriteStep>()!.Sprite = IsBot ? open : closed;
    }

    protected virtual void PlayAfterAnimAction(int score)
    {
    }

    protected override void OnDisabled()
    {
        DependencyProvider.TryGetInstance<TimeManager>()?.DetachTimedEvent(_countDownTimer);
        _countDownTimer = null;
    }

    private IEnumerator FindRunner()
    {
        yield return Wait.Seconds(5 + 7 * Random.Shared.NextSingle());
        ShowName(true);
    }

    private void ShowName(bool on)
    {
        PlayerNameText.Node.SetActive(on);
        LoadingImage.SetActive(!on);
    }

    /// <summary>Nobody goes on when the window has closed.</summary>
    private void StartTimer()
    {
        var next = Race.RaceStartTime + (long)Race.GetBotNextUpdateTime(PlayerNumber, CurrentScore);
        if (next > Race.RaceEndTime)
            return;

        _countDownTimer = new CountDownTimer(next - CommonUtil.GetCurrentTimestamp(), useUnscaledTime: false, null, OnTimerEnd);
        DependencyProvider.Get<TimeManager>().AttachTimedEvent(_countDownTimer);
    }

    private void OnTimerEnd()
    {
        var former = CurrentScore++;
        StartRoutine(Walk(former, CurrentScore));
        DependencyProvider.Get<SignalBus>().Fire(new DesertRaceScoreUpdatedSignal(PlayerNumber, CurrentScore, ShouldScoreUiUpdate: true));
    }

    private IEnumerator Walk(int former, int score)
    {
        ShowScore(former);
        Camel.Stand(PlaceOf(former));
        yield return Wait.Seconds(Math.Min(StartDelay * PlayerRank, StartDelay * 3));
        yield return Wait.Seconds(BeforeWay);
        Camel.Dust.Play();
        for (var elapsed = 0f; elapsed < WayDuration; elapsed += GameHost.Require().Clock.Delta)
        {
            var hasStepped = Camel.Walk(PlaceOf(float.Lerp(former, score, Curve.Smooth.At(elapsed / WayDuration))));
            // Five camels would patter: the player hears his own.
            if (hasStepped && !IsBot && elapsed < LastStep)
                PlayMeterSound(AudioConstants.MeterAudioClipName);
            yield return null;
        }

        Camel.Dust.Stop();
        Camel.Stand(PlaceOf(score));
        ShowScore(score);
        if (score >= Race.Target)
            PlayMeterSound(AudioConstants.LeaderboardPlaceAudioClipName);
        yield return Wait.Seconds(AfterWay);
        if (score >= Race.Target && PlayerRank <= DesertRaceLeaderboardManager.LastPlaceWithPrize)
        {
            FeedbackPlayer.Play();
            yield return Wait.Seconds(FinishDuration);
        }

        PlayAfterAnimAction(score);
    }

    private void ShowScore(int score)
    {
        PlayerScoreText.Text = $"{score}";
        Stones.Part = new StonesPart(Math.Max(1, Race.Target), score);
    }

    /// <summary>On the way. Nobody goes beyond the finish.</summary>
    private float PlaceOf(float score) => Math.Clamp(score / Math.Max(1, Race.Target), 0, 1);
}
