/*
 * Keeps the free reward and the rungs in step with LadderDailyRewardsManager. SetupPopupUI
 * refreshes everything, at the opening and at each OnDayComplete. A claim comes back through
 * OnRewardGranted to SetupW2eSection, which refreshes only the rungs and the line.
 */
using System.Globalization;
using Numora.Constants;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.DailyRewards;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Daily;

/// <summary>Today's free reward, and the ladder that opens with it. At midnight both begin anew.</summary>
internal sealed class LadderDailyRewardsPopup : QuorrelPopup
{
    /// <summary>
    /// Null until Initialize has run, hence the check in OnDestroyed.
    /// </summary>
    private LadderDailyRewardsManager _rewards = null!;

    public FreeLadderSingleDailyRewardSection DailyRewardSection { get; set; } = null!;

    /// <summary>In the order of the rungs.</summary>
    public List<W2ELadderSingleDailyRewardSection> W2eRewardSections { get; } = [];

    public RewardLine Line { get; set; } = null!;

    /// <summary>A video runs for one of the rungs.</summary>
    public bool IsClaiming { get; set; }

    public override void Initialize(ZumScreenData? data)
    {
        _rewards = DependencyProvider.Get<LadderDailyRewardsManager>();
        _rewards.OnDayComplete += SetupPopupUI;
        SetupPopupUI();
        FireTracking(TrackingConstants.TRACK_VIEW);
        base.Initialize(data);
    }

    public override void DoBeforeClose()
    {
        _rewards.OnDayComplete -= SetupPopupUI;
        FireTracking(TrackingConstants.TRACK_CLOSE);
        base.DoBeforeClose();
    }

    public void OnCloseClicked() => Close(ScreenAnimationType.None);

    public void FireTracking(string step) => DialogTrack.Add(
        c: ScreenData?.StartSource ?? "",
        o: GameTrackingConstants.TRACK_DAILY_REWARD,
        f: step,
        g: CommonUtil.GetSecondsUntilEndOfDay().ToString(CultureInfo.InvariantCulture));

    protected override void OnDestroyed()
    {
        // Covers a popup that is destroyed without DoBeforeClose. Removing the handler a second
        // time does nothing, while one left behind would keep the popup reachable and be called on
        // it.
        if (_rewards != null)
            _rewards.OnDayComplete -= SetupPopupUI;
        base.OnDestroyed();
    }

    private void SetupPopupUI()
    {
        // Without a reward for today the free section is hidden, and the rungs are still set up.
        var free = _rewards.GetTodaysReward()?.Rewards.FirstOrDefault();
        DailyRewardSection.Node.SetActive(free != null);
        if (free != null)
            DailyRewardSection.SetupSection(0, free, SetupW2eSection, this);
        SetupW2eSection();
    }

    private void SetupW2eSection()
    {
        var rungs = _rewards.GetW2eRewards();
        foreach (var (index, section) in W2eRewardSections.Index())
        {
            section.Node.SetActive(index < rungs.Count);
            if (index >= rungs.Count)
                continue;

            // Must be set before SetupSection, which paints the button by it.
            section.W2EEnabled = rungs[index].W2eEnabled;
            section.SetupSection(index, rungs[index].Rewards[0], SetupW2eSection, this);
        }

        // -1 locks the ladder until the free reward is taken. After that the count of claimed
        // rungs is also the index of the next one: 2 means that rungs 0 and 1 are done.
        Line.Show(_rewards.CanShowDailyLoginReward() ? -1 : _rewards.GetW2eRewardCollectedTodayIndex());
    }
}
