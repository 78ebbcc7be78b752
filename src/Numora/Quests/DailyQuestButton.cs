/*
 * Opens the quest popup from a button that also shows the state of the day. It is on offer only
 * while there is a current mechanic, and ShowState reads time, streak and waiting rewards from it
 * anew at each call.
 */
using System.Globalization;
using Engine.Scene;
using Numora.Look.Widgets;
using Numora.Screens.Features;
using Tolvane.Localisation;
using Tolvane.Screens;

namespace Numora.Quests;

/// <summary>The quests of the day: the time left for them, and the days in a row on which all were done.</summary>
internal sealed class DailyQuestButton : BaseEventButton
{
    public required VelkoText StreakText { get; init; }

    public override bool IsOnOffer => QivDailyQuestsMechanic.Current != null;

    protected override string EventName => "daily_quest";

    protected override string TrackG => "locked";

    public static DailyQuestButton Make(Node parent, float x = 0, float y = 0) =>
        FeatureButton.Make(parent, "streak-0", x, y, look => new DailyQuestButton { Look = look, StreakText = EventButtons.Rank(look) });

    public override void OnButtonClicked()
    {
        FireClickTracking();
        var screen = ScreenManager.GetCurrentScreen();
        // The current screen is both start and host; the popup names the host in its own tracking.
        ScreenManager.OpenPopup<DailyQuestPopup>(new ZumScreenData { StartSource = screen, HostScreen = screen });
    }

    public override void ShowState()
    {
        var quests = QivDailyQuestsMechanic.Current;
        // Comparing with true makes a missing mechanic count as no reward waiting, so the jewel
        // goes out before the return below.
        JewelNotif.SetActive(quests?.QuestsFileHandler.GetQuestsData().Exists(quest => quest.IsCompleted()) == true);
        if (quests == null)
            return;

        ShowTimeUntilMidnight();
        var streak = quests.GetCurrentStreak();
        StreakText.Text = streak.ToString(CultureInfo.InvariantCulture);
        // The parent goes with the number, so a streak of 0 shows no empty plate.
        StreakText.Node.Parent!.SetActive(streak > 0);
        Look.Picture.Sprite = StreakTiers.Flame(streak);
    }
}
