/*
 * Shows the state of the current quests and refreshes it on enabling, when a quest is completed
 * and when the popup it opened closes. Timer changes go straight to ShowTime and touch only the
 * time. The subscriptions last from enabling to disabling.
 */
using System.Globalization;
using Engine.Drawing;
using Numora.Look;
using Numora.Quests;
using Tolvane.Common;
using Tolvane.Localisation;
using Tolvane.Quests;
using Tolvane.Screens;

namespace Numora.Home.Events;

/// <summary>The quests of the day: the time left for them, and the days in a row on which all were done.</summary>
internal sealed class DailyQuestButton : BaseEventButton
{
    private QivDailyQuestsMechanic? _quests;

    public required Image StreakIcon { get; init; }

    public required VelkoText StreakText { get; init; }

    protected override string EventName => "daily_quest";

    protected override string TrackG => "locked";

    public override void OnButtonClicked()
    {
        FireClickTracking();
        var screen = ScreenManager.GetCurrentScreen();
        ScreenManager.OpenPopup<DailyQuestPopup>(
            new ZumScreenData { StartSource = screen, HostScreen = screen, OnCloseCallback = SetUI });
    }

    public void SetUI()
    {
        // One completed quest is enough for the badge, seen or not; without quests the comparison
        // with true gives false.
        JewelNotif.SetActive(_quests?.CurrentQuests.Any(
            quest => quest.QuestStatus is SingleQuestStatus.CompletedAndNotSeen or SingleQuestStatus.CompletedAndSeen) == true);
        // Time and streak then keep what they last showed.
        if (_quests == null)
            return;

        ShowTime((long)CommonUtil.GetSecondsUntilEndOfDay());
        var streak = _quests.GetCurrentStreak();
        StreakText.Text = streak.ToString(CultureInfo.InvariantCulture);
        StreakIcon.Sprite = Theme.Art($"streak-{TierOf(streak)}");
    }

    protected override void OnEnabled()
    {
        // Kept in a field so that disabling unsubscribes from the same object, even if Current has
        // changed since.
        _quests = QivDailyQuestsMechanic.Current;
        if (_quests != null)
        {
            _quests.OnTimerChangedAction += ShowTime;
            _quests.OnQuestCompleteAction += SetUI;
        }

        SetUI();
    }

    protected override void OnDisabled()
    {
        if (_quests == null)
            return;

        _quests.OnTimerChangedAction -= ShowTime;
        _quests.OnQuestCompleteAction -= SetUI;
    }

    /// <summary>
    /// Picks one of four pictures: 0 days give 0, 1 or 2 give 1, 3 or 4 give 2, and 5 or more give
    /// 3, so a streak of 4 shows "streak-2".
    /// </summary>
    private static int TierOf(int streak) => streak switch
    {
        0 => 0,
        < 3 => 1,
        < 5 => 2,
        _ => 3,
    };
}
