/*
 * Plays the step from yesterday's streak to today's. Initialize reads the streak and calls Show,
 * which puts up the state of the day before and starts Celebrate; after two waits of half a second
 * that ends in ChangeStreakUI. A tap goes to the same end at once through OnTapped. The two paths
 * share _skipping and _hasStepped, which keeps the step from being made twice, and DoBeforeClose
 * cancels the token that Skipping was given.
 */
using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Motion;
using Numora.Constants;
using Numora.Look;
using Numora.Screens;
using Numora.Screens.Scenes;
using Tolvane.Audio;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Haptics;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Quests;

/// <summary>
/// Another day on which all quests were done: the day's lozenge fills, the number steps up, and the flame grows when it
/// has reached its next size. A tap ends what moves.
/// </summary>
internal sealed class DailyQuestStreakPopup : QuorrelPopup
{
    private const float FlameSeconds = 0.3f;
    private const float Step = 0.5f;
    private const float Pop = 1.2f;
    private const float StepUpVolume = 1.6f;

    private readonly CancellationTokenSource _life = new();
    private Skipping _skipping = null!;
    private int _currentStreak;
    /// <summary>
    /// Set by the first call of ChangeStreakUI and not reset by Show, so one popup steps up once.
    /// </summary>
    private bool _hasStepped;

    public VelkoText StreakText { get; set; } = null!;

    public Image StreakIcon { get; set; } = null!;

    public VelkoText DaysText { get; set; } = null!;

    public VelkoText StreakIncreaseText { get; set; } = null!;

    public StreakBar ProgressBar { get; set; } = null!;

    public ParticleEmitter Stars { get; set; } = null!;

    public override void Initialize(ZumScreenData? data)
    {
        // At least 1, also where there is no mechanic, so that the day before is never below 0.
        // Show has to come before the tracking, which reads the _currentStreak that Show sets.
        Show(Math.Max(1, QivDailyQuestsMechanic.Current?.GetCurrentStreak() ?? 1));
        SendTracking(TrackingConstants.TRACK_VIEW);
    }

    /// <param name="streak">With the day that is new.</param>
    public void Show(int streak)
    {
        (_skipping, _currentStreak) = (new Skipping(_life.Token), streak);
        // With a streak of 5 the flame and number start at 4, and ChangeStreakUI brings them to 5.
        ShowStreak(_currentStreak - 1);
        if (_currentStreak == 1)
            DaysText.SetText("First day done!");
        else
            DaysText.SetText("{0} days in a row!", _currentStreak);
        StreakWords.Show(StreakIncreaseText, _currentStreak);
        // Past the high tier there is no further goal for the bar to fill towards, so it is
        // hidden.
        ProgressBar.Node.SetActive(_currentStreak <= StreakTiers.High);
        // The goal is the low tier until it is reached. On the very day it is reached the bar
        // already counts towards the high one.
        var days = _currentStreak < StreakTiers.Low ? StreakTiers.Low : StreakTiers.High;
        ProgressBar.Show(_currentStreak - 1, days, days);
        Celebrate().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }

    /// <summary>Bound to a tap anywhere.</summary>
    public void OnTapped()
    {
        // A tap in the first wait makes Celebrate return before it fills the bar. After a tap in
        // the second, Celebrate still gets to ChangeStreakUI, where _hasStepped lets only one of
        // the two calls through.
        _skipping.Skip();
        ProgressBar.FillAtOnce(_currentStreak - 1);
        ChangeStreakUI();
    }

    public void CloseBtn() => Close(ScreenAnimationType.None);

    public override void DoBeforeClose()
    {
        _life.Cancel();
        SendTracking(TrackingConstants.TRACK_CLOSE);
        base.DoBeforeClose();
    }

    private async Task Celebrate()
    {
        SpringFlame(from: 0.4f);
        await _skipping.Wait(Step);
        if (_skipping.IsSkipped)
            return;

        ProgressBar.FillNext(_currentStreak - 1);
        await _skipping.Wait(Step);
        ChangeStreakUI();
    }

    /// <summary>The number steps up, and with it the flame where it has reached its next size.</summary>
    private void ChangeStreakUI()
    {
        if (_hasStepped)
            return;

        _hasStepped = true;
        ShowStreak(_currentStreak);
        Stars.Play();
        // Most days change only the number; the flame springs just when the new day falls into
        // another tier than the day before.
        if (StreakTiers.Of(_currentStreak) != StreakTiers.Of(_currentStreak - 1))
            SpringFlame(from: Pop);

        DependencyProvider.Get<AudioController>().PlaySound(AudioConstants.StreakUpAudioClipName, StepUpVolume);
        DependencyProvider.Get<HapticsManager>().PlayHaptic(HapticPreset.LightImpact);
    }

    private void SpringFlame(float from)
    {
        // The start is set at once and the tween leads back to 1: from 0.4 the flame grows in,
        // from 1.2 it settles down.
        StreakIcon.Node.Rect.Scale = from;
        Tween.Scale(StreakIcon.Node.Rect, 1, FlameSeconds, Theme.Style.Motion.Ease.Spring);
    }

    private void ShowStreak(int streak)
    {
        StreakText.Text = $"{streak}";
        StreakText.OutlineColour = StreakTiers.ColourOf(streak);
        StreakIcon.Sprite = StreakTiers.FlameBehindNumber(streak);
    }

    /// <summary>
    /// The last value holds the old and new streak, such as "4_5" for a streak of 5.
    /// </summary>
    private void SendTracking(string step) => Track.AddTracking(
        k: TrackingConstants.TRACK_DIALOG, c: ScreenData?.HostScreen ?? "", o: GameTrackingConstants.TRACK_DQ_STREAK, f: step,
        g: $"{_currentStreak - 1}_{_currentStreak}");
}
