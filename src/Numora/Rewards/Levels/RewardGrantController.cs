using Engine.Hosting;
using Numora.Board;
using Numora.Constants;
using Numora.LevelComplete;
using Numora.Play.Screens;
using Numora.Play.Series;
using Numora.Rewards.AfterLevel;
using Numora.Screens;
using Numora.Screens.Scenes;
using Numora.Store.Multiplier;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Rewards.Levels;

/// <summary>
/// What follows a solved relax or expert level. One chain shows the rewards, which are given already, and leads on,
/// by way of whatever else has something to say. A tap cuts the showing short, never the rest.
/// </summary>
internal sealed partial class RewardGrantController : RewardChain, IRewardGrantController<SolvedLevel, LevelReward>
{
    private const float LandingSeconds = 0.3f;
    private const float AfterStars = 0.2f;

    /// <summary>So many scenes at most come before the next screen: the player's own, and what the house has to say where there is room.</summary>
    private const int MostScenes = 2;

    private Skipping _skipping = null!;
    private LeavingBoard _board = null!;
    private SolvedLevel _level = null!;
    private LevelReward _reward = null!;

    public void Initialize(SolvedLevel solved, LevelReward reward)
    {
        _skipping = new Skipping(Life);
        (_level, _reward) = (solved, reward);
        _board = new LeavingBoard(this, solved.GameBoardTransform, solved.Equations);
        HideItems();
        SetItemPositions();
        // The board hears it first.
        GameHost.Require().Stage.Resized += FollowTray;
    }

    /// <summary>Bound to a tap anywhere.</summary>
    public void OnTapToSkipPressed()
    {
        if (_skipping.IsSkipped)
            return;

        Track(GameTrackingConstants.TRACK_REWARD_GRANT_ANIM, GameTrackingConstants.TRACK_SKIP);
        _skipping.Skip();
        ShowEnd();
    }

    protected override async Task PlayAndLeadOn()
    {
        await Step.Take(ShowEquations);
        if (Standings.IsWeekOver)
        {
            await Standings.ShowWeekResult();
        }
        else
        {
            await Step.Take(FlyStars);
            Dusk.Begin();
            await Step.Take(OfferAndCompare);
        }

        if (_reward.HasStreakGrown)
            await ShowStreak();
        OpenLevelComplete();
    }

    protected override void OnDestroyed()
    {
        if (GameHost.Current is { } game)
            game.Stage.Resized -= FollowTray;
        base.OnDestroyed();
    }

    private static void Track(string o, string f) => DialogTrack.Add(o: o, f: f);

    private async Task OfferAndCompare()
    {
        var hasNews = Standings.HaveNews(_reward.LeagueStars);
        var room = MostScenes - (hasNews ? 1 : 0) - (_reward.HasStreakGrown ? 1 : 0);
        var scenes = 0;
        if (room > 0)
            await Step.Take(async () => scenes = await _level.ShowInterstitialAd(room));
        if (room > scenes)
            await Step.Take(OfferMultiplier);
        await Standings.Show(_reward.LeagueStars, hasNews, afterOffer: scenes > 1);
    }

    private async Task OfferMultiplier() => _reward.Multiplier = await Multiplying.Offer(
        offers =>
        {
            if (!offers.CanShowGatchaPopup())
                return false;

            offers.SetGatchaLastSeenLvl(DependencyProvider.Get<PlayerProgressManager>().TotalLevelsCompleted);
            return true;
        },
        new W2EGatchaPopupData(_reward.Stars, _reward.Equations, _reward.Equations, ModeGameplayScreen.Series));

    private void OpenLevelComplete()
    {
        var data = new BaseLevelCompleteScreenData
        {
            CoinsCount = _reward.Coins,
            ChapterProgressCount = _reward.ChapterProgress,
            LbProgressCount = _reward.Stars,
            VureRivuroCount = _reward.LadderProgress,
            EquationsCount = _reward.Equations,
            TotalMistakesMade = _reward.Mistakes,
        };
        if (_level.LevelMode == LevelMode.Expert)
            ScreenManager.OpenScreen<ExpertLevelCompleteScreen>(data);
        else
            ScreenManager.OpenScreen<RelaxLevelCompleteScreen>(data);
    }
}
