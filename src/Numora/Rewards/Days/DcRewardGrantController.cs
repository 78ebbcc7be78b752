/*
 * Leads from a solved daily challenge through its totals to the calendar. Initialize must run
 * before PlayRewardAnimation and before a tap, as it fills the fields both read. PlayAndLeadOn
 * then awaits its steps in turn, while taps shorten its waits through _skipping and _leaving.
 */
using Numora.Constants;
using Numora.Daily;
using Numora.Daily.Levels;
using Numora.Play.Screens;
using Numora.Rewards.AfterLevel;
using Numora.Screens;
using Numora.Screens.Scenes;
using Numora.Store.Multiplier;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Rewards.Days;

/// <summary>
/// What follows a solved daily challenge: crowns, coins and stars, then the leaderboard and the way back to the calendar.
/// The first tap ends what moves, the second one goes on.
/// </summary>
internal sealed partial class DcRewardGrantController : RewardChain, IRewardGrantController<SolvedDay, DayReward>
{
    private Skipping _skipping = null!;
    private LeavingBoard _board = null!;
    /// <summary>
    /// Kept apart from _skipping so that the tap which ends the movement does not also end the last
    /// look in FlyCoins.
    /// </summary>
    private Skipping _leaving = null!;
    private SolvedDay _day = null!;
    private DayReward _reward = null!;

    public void Initialize(SolvedDay solved, DayReward reward)
    {
        (_skipping, _leaving) = (new Skipping(Life), new Skipping(Life));
        (_day, _reward) = (solved, reward);
        // Comes after the fields are set: PlaceTotals reads both _day and _reward.
        _board = new LeavingBoard(this, solved.GameBoardRectNode, solved.Equations);
        PlaceTotals();
        Track(TrackingConstants.TRACK_VIEW);
    }

    /// <summary>Bound to a tap anywhere.</summary>
    public void OnTapToSkipPressed()
    {
        if (_skipping.IsSkipped)
        {
            _leaving.Skip();
            return;
        }

        Track(GameTrackingConstants.TRACK_SKIP);
        // Marked as skipped before ShowEnd lands the coins, so that a coin arriving from then on
        // adds nothing to the counter, which ShowEnd sets itself.
        _skipping.Skip();
        ShowEnd();
    }

    private static AudioController? Audio => DependencyProvider.TryGetInstance<AudioController>();

    protected override async Task PlayAndLeadOn()
    {
        await Step.Take(ShowTotals);
        await Step.Take(_day.ShowInterstitialAd);
        if (_reward is { BaseCoins: > 0, BaseStars: > 0 })
            await Step.Take(OfferMultiplier);
        await Step.Take(FlyCoins);
        Track(TrackingConstants.TRACK_COMPLETE);
        Vanish();
        Dusk.Begin();
        // A finished week opens the leaderboard even with 0 stars, because its result has to be
        // shown.
        if (_reward.Stars > 0 || Standings.IsWeekOver)
            await Step.Take(() => Standings.ShowLeaderboard(_reward.LeagueStars, isShown: true));
        if (_reward.Quests.HasStreakGrown)
            await ShowStreak();
        ScreenManager.OpenScreen<DailyChallengeScreen>(
            new DailyChallengeScreenData(showBackButton: false, GameTrackingConstants.TRACK_DAILY_CHALLENGE_REWARD_GRANT));
    }

    private static void Track(string step) => DialogTrack.Add(o: GameTrackingConstants.TRACK_DAILY_CHALLENGE_REWARD_GRANT, f: step);

    private async Task OfferMultiplier()
    {
        _reward.Multiplier = await Multiplying.Offer(
            offers => offers.CanShowGatchaPopupDc(),
            new W2EGatchaPopupData(_reward.Stars, _reward.Coins, 0, DailyChallengeGameplayScreen.Daily));
        // Show leaves a total that is already visible alone, so the texts are set directly here,
        // read again after the multiplier is stored.
        CoinRewardAnim.SetText(_reward.Coins);
        StarRewardAnim.SetText(_reward.Stars);
    }
}
