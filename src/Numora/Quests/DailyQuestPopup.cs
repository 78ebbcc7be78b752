/*
 * Puts the quest box together with the bar that leads to the next flame. The layout fills the
 * properties before Initialize uses them. The box gets SetProgressBar as a callback, so the bar is
 * drawn again once new quests have come.
 */
using Engine.Scene;
using Numora.Constants;
using Numora.Screens;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Quests;

/// <summary>The quests of the day, and how far it is to a larger flame.</summary>
internal sealed class DailyQuestPopup : QuorrelPopup
{
    public DailyQuestBox DailyQuestBox { get; set; } = null!;

    public StreakBar StreakBar { get; set; } = null!;

    public VelkoText StreakIncreaseText { get; set; } = null!;

    /// <summary>The largest flame, where there is no bar any more.</summary>
    public Node LargestFlame { get; set; } = null!;

    public override void Initialize(ZumScreenData? data)
    {
        DailyQuestBox.Initialize(SetProgressBar, isDqPopupOn: true);
        SetProgressBar();
        FireTracking(TrackingConstants.TRACK_VIEW);
    }

    public void OnCloseBtnClick() => Close(ScreenAnimationType.None);

    public override void DoBeforeClose()
    {
        // Sent before the base class goes on with closing, while the screen data is still to be
        // read.
        FireTracking(TrackingConstants.TRACK_CLOSE);
        base.DoBeforeClose();
    }

    public void SetProgressBar()
    {
        var streak = QivDailyQuestsMechanic.Current?.GetCurrentStreak() ?? 0;
        StreakWords.Show(StreakIncreaseText, streak);
        // The length of the bar depends on the streak's tier. 0 means that no larger flame is
        // left: the bar then goes and LargestFlame takes its place, so one of the two is shown.
        var days = StreakTiers.Of(streak) switch
        {
            0 => 1,
            1 => StreakTiers.Low - 1,
            2 => StreakTiers.High - 1,
            _ => 0,
        };
        StreakBar.Node.SetActive(days > 0);
        LargestFlame.SetActive(days == 0);
        if (days > 0)
            StreakBar.Show(streak, days, days + 1);
    }

    /// <summary>
    /// Without a host screen an empty name is sent. The counts come from the mechanic, not from the
    /// rows.
    /// </summary>
    private void FireTracking(string step) => Track.AddTracking(
        k: TrackingConstants.TRACK_DIALOG, c: ScreenData?.HostScreen ?? "", o: GameTrackingConstants.TRACK_DAILY_QUEST_POPUP, f: step, g: DailyQuestBox.GetTrackG());
}
