/*
 * Runs the animation as one sequence: stars fly into the player's row and are counted, the row
 * lifts, climbs and settles, and the popup closes. A step starts its tween without awaiting it,
 * waits for the same time on _show, and checks IsSkipped before starting the next. A tap stops the
 * tweens and calls ShowEnd, which sets the final state directly, while Play goes on to its closing
 * delay.
 */
using Engine.Motion;
using Engine.Scene;
using Engine.Timing;
using Numora.Constants;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Haptics;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Leaderboard;

/// <summary>What is seen, one step after the other. A tap leads to the end at once.</summary>
internal abstract partial class BaseClimbPopup
{
    private const int MaxAnimationStars = 5;
    private const float BeforeStars = 0.2f;
    private const float LiftSeconds = 0.2f;
    private const float LiftScale = 1.1f;
    private const float ClimbSeconds = 0.7f;
    private const float SettleSeconds = 0.2f;
    private const float BeforeClose = 0.8f;

    /// <summary>Until the first star lands.</summary>
    private const float FirstStar = 0.6f;
    private const float CountSeconds = 0.4f;
    private const float PulseSeconds = 0.12f;
    private const float PulseGrowth = 0.03f;

    private static AudioController Audio => DependencyProvider.Get<AudioController>();

    private async Task Play()
    {
        await _show.Wait(BeforeStars);
        if (!_show.IsSkipped)
            await CollectStars();
        if (!_show.IsSkipped && _climb != null)
            await Climb(_climb);
        // From here on a tap closes the popup instead of skipping. After a skip ShowEnd has set
        // this already.
        _isAnimCompleted = true;
        // Both waits hang on _life and not on _show, so a skip does not shorten them, but closing
        // the popup ends them.
        await Delay.Seconds(BeforeClose, _life.Token);
        await Delay.Until(() => ClosesByItself, _life.Token);
        // A tap or the timer may have closed it during the waits.
        if (!IsClosing)
            Close(ScreenAnimationType.None);
    }

    private async Task CollectStars()
    {
        var (from, to) = (Old.PlayerProfileData!.PlayerScore, Old.PlayerProfileData.PlayerScore + Data.StarsCollected);
        if (from == to)
            return;
        var start = Stars.Node.Rect.WorldCentre;
        // The flight is capped but the count is not: 12 stars earned send 5 flying and still add
        // 12.
        Stars.Quantity = Math.Min(Data.StarsCollected, MaxAnimationStars);
        Stars.Animate(start.X, start.Y, Player.StarIcon.Node.Rect, OnStarReached, null, initialDelay: 0);
        await _show.Wait(FirstStar);
        if (_show.IsSkipped)
            return;
        // The cast drops fractions, so from 100 to 112 the text reads 106 at half time and 112 at
        // the end.
        _ = Tween.Run(this, CountSeconds, share => ShowStars(from + (long)(share * (to - from))));
        await _show.Wait(CountSeconds);
    }

    private void OnStarReached()
    {
        // A star may land after a skip or after the popup is gone, and must not disturb the row
        // then.
        if (!this.Alive() || _show.IsSkipped)
            return;
        Audio.PlaySound(AudioConstants.CoinAudioClipName);
        // Half a sine wave swells the row to 1.03 and brings it back to 1, so nothing has to reset
        // it.
        _ = Tween.Run(this, PulseSeconds, share => List.Own!.Rect.Scale = 1 + PulseGrowth * MathF.Sin(share * MathF.PI));
    }

    private async Task Climb(RankClimb climb)
    {
        SendTracking(GameTrackingConstants.TRACK_SCROLL);
        var row = List.Own!;
        var motion = Theme.Style.Motion.Ease;
        row.Get<PartView>()!.Part = LiftedPart;
        _ = Tween.Run(this, LiftSeconds, share => row.Rect.Scale = float.Lerp(1, LiftScale, share), motion.Out);
        await _show.Wait(LiftSeconds);
        if (_show.IsSkipped)
            return;

        var trail = ClimbTrail.Make(row);
        _ = Tween.Run(this, ClimbSeconds, climb.Show, motion.InOut);
        await _show.Wait(ClimbSeconds);
        if (_show.IsSkipped)
            return;

        trail.Leave();
        // Sets the final order and ranks outright, whatever share the tween reached last.
        climb.End();
        DependencyProvider.Get<HapticsManager>().PlayHaptic(HapticPreset.Success);
        Audio.PlaySound(AudioConstants.LeaderboardPlaceAudioClipName);
        row.Get<PartView>()!.Part = LandedPart;
        _ = Tween.Run(this, SettleSeconds, share => row.Rect.Scale = float.Lerp(LiftScale, 1, share), motion.Spring);
        await _show.Wait(SettleSeconds);
        FireAnimTracking(TrackingConstants.TRACK_COMPLETE);
    }

    /// <summary>
    /// Call it after the tweens are stopped, or one still running would write over these values.
    /// The trail and the climb may both be missing: the skip can come before the row is lifted, or
    /// the rank may not have improved.
    /// </summary>
    private void ShowEnd()
    {
        Stars.Node.Destroy();
        List.Own!.Rect.Scale = 1;
        List.Own.Get<PartView>()!.Part = LandedPart;
        List.Own.Get<ClimbTrail>()?.Leave();
        Player.SetPlayerRankPanel(New);
        _climb?.End();
        _isAnimCompleted = true;
    }

    private static void FireAnimTracking(string action) => DialogTrack.Add(o: GameTrackingConstants.TRACK_LEADERBOARD_ANIM, f: action);
}
