/*
 * Plays the change of the player's standing after a duel, then offers another duel or the way
 * back. The old standing comes with the screen's data and the new one from the feature's progress,
 * which must therefore hold the outcome before Initialize runs. Initialize shows the old standing
 * and hides the buttons; PostShow starts the routine that moves the bar, swaps the badge if the
 * league has changed and at last brings the buttons in.
 */
using System.Collections;
using System.Globalization;
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Engine.Timing;
using Numora.Constants;
using Numora.Duels.Tickets;
using Numora.Duels.Widgets;
using Numora.Look;
using Numora.Screens;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Haptics;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Duels.Results;

/// <summary>What a duel was worth: the bar runs from where the player stood to where he stands now.</summary>
internal sealed class BattleModeGameOverScreen : QuorrelPopup
{
    /// <summary>
    /// Delays in seconds, one for each coin sound; the uneven gaps keep them from sounding like a
    /// beat.
    /// </summary>
    private static readonly float[] CoinSounds = [0, 0.1f, 0.3f, 0.4f];

    private BattleModeGameOverScreenData _data = null!;
    private BattleModeGameOverResult _lastResult;
    private BattleModeGameOverResult _newResult;

    public VelkoText Title { get; set; } = null!;

    public Node WinLight { get; set; } = null!;

    public LeagueBadge League { get; set; } = null!;

    public LeagueCard Card { get; set; } = null!;

    public LeagueUpgrade Upgrade { get; set; } = null!;

    /// <summary>They come when all is counted.</summary>
    public CanvasGroup ButtonsGroup { get; set; } = null!;

    private static BattleModeFeature Duels => DependencyProvider.Get<BattleModeFeature>();

    private static AudioController Audio => DependencyProvider.Get<AudioController>();

    public override void Initialize(ZumScreenData? data)
    {
        _data = (BattleModeGameOverScreenData)data!;
        // Read once and kept, so the animation works on a fixed pair of standings even if the
        // progress changes meanwhile.
        _newResult = Duels.Progress.Standing;
        _lastResult = _data.Result;
        Title.SetText(_data.Title);
        WinLight.SetActive(_data.PlayerWon);
        League.Show(_lastResult.League);
        Card.ShowStanding(_lastResult);
        Card.ShowSeason(Duels.Progress.CurrentSeason);
        (ButtonsGroup.Alpha, ButtonsGroup.Interactable) = (0, false);
        Report(TrackingConstants.TRACK_VIEW);
    }

    public override void PostShow() => StartRoutine(AnimateToResult());

    public void OnPlayBtnClicked()
    {
        // Without a ticket the screen stays as it is and no play is reported; the check itself may
        // offer more tickets.
        if (!DuelTickets.HasOneOrOffersMore())
            return;

        Report(TrackingConstants.TRACK_PLAY);
        Duels.StartNewBattleModeGame();
    }

    public void OnHomeBtnClicked()
    {
        Report(GameTrackingConstants.TRACK_HOME);
        ScreenManager.OpenScreen<BattleModeScreen>(new ZumScreenData { StartSource = ScreenManager.GetCurrentScreen() });
    }

    private IEnumerator AnimateToResult()
    {
        // What fills the bar of the old league, used as the end of the first run when the league
        // has changed.
        var needed = LeagueRules.GetPointsToLeagueUp(_lastResult.League);
        if (_newResult.League == _lastResult.League)
        {
            yield return DoSliderAnimation(_lastResult, _newResult.Points);
        }
        else
        {
            // A changed league takes two runs with the badge between them. Say the player had 80
            // of 100 points and now has 15 in the next league: the bar goes from 80 to 100, the
            // badge changes, then the bar goes from 0 to 15.
            yield return DoSliderAnimation(_lastResult, needed);
            yield return DoLeagueUp();
            yield return DoSliderAnimation(new BattleModeGameOverResult(_newResult.League, 0), _newResult.Points);
        }

        // Reached after the last run, so nobody can leave by these buttons while the points are
        // still counting.
        ButtonsGroup.Interactable = true;
        Tween.Alpha(ButtonsGroup, 1, 0.3f);
    }

    /// <param name="from">Where the bar begins.</param>
    /// <param name="points">Where it ends.</param>
    private IEnumerator DoSliderAnimation(BattleModeGameOverResult from, long points)
    {
        // Comes before the early exit, so the card shows the league of this run even when nothing
        // is animated.
        Card.ShowStanding(from);
        if (from.Points == points || from.League == BattleModeLeague.EternalMaster)
            yield break;

        var (needed, seconds) = (LeagueRules.GetPointsToLeagueUp(from.League), Theme.Style.Motion.CountUp);
        // The gain is the difference, the share is where the bar will end. From 40 to 60 points
        // with 200 needed, that is 20 and 0.3.
        Card.ShowGain(points - from.Points, (float)points / needed);
        DependencyProvider.Get<HapticsManager>().PlayHaptic(HapticPreset.LightImpact);
        foreach (var delay in CoinSounds)
            Audio.PlayOneShotWithDelay(AudioConstants.CoinSpawnAudioClipName, 1, delay, this);
        // Tied to this screen and running beside the routine, which has to wait for it by itself.
        Tween.Run(this, seconds, share => Card.ShowPoints(float.Lerp(from.Points, points, share), needed), Theme.Style.Motion.Ease.InOut);
        // Slightly longer than the count, so the last value is on the card before the next step
        // replaces it.
        yield return Wait.Seconds(seconds + 0.1f);
    }

    /// <summary>
    /// Not an iterator itself: tracking, sound and haptics happen at the call, and the returned
    /// routine of the badge is what the caller then waits for.
    /// </summary>
    private IEnumerator DoLeagueUp()
    {
        Track.AddTracking(
            k: TrackingConstants.TRACK_DIALOG, o: GameTrackingConstants.TRACK_LEAGUE_UPGRADE_ANIMATION, f: $"{(int)_newResult.League}",
            g: $"{(int)_lastResult.League}", s: Duels.Progress.GetLastLeagueMatchesPlayed().ToString(CultureInfo.InvariantCulture));
        Audio.PlaySound(AudioConstants.BattleModeUpgradeAudioClipName);
        DependencyProvider.Get<HapticsManager>().PlayHaptic(HapticPreset.HeavyImpact);
        return Upgrade.Play(League, _newResult.League);
    }

    /// <summary>
    /// Sends the standing from before the duel, so _lastResult must be set before the first report.
    /// </summary>
    private void Report(string action) => Track.AddTracking(
        k: TrackingConstants.TRACK_DIALOG, o: GameTrackingConstants.TRACK_DUELS_OUTRO, f: action,
        g: DuelStats.Write(_lastResult.League, Duels.Progress.CurrentSeason), s: $"{_lastResult.Points}");
}
