/*
 * Refreshes badge and countdown whenever the button is enabled, and stops counting when it is
 * disabled.
 */
using Numora.Duels;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Home.Events;

/// <summary>The duels, with the time left of the month's season.</summary>
internal sealed class BattleModeButton : BaseEventButton
{
    private ButtonCountdown _countdown = null!;

    protected override string EventName => "battlemode";

    public override void OnButtonClicked()
    {
        FireClickTracking();
        ScreenManager.OpenScreen<BattleModeScreen>(FromHere);
    }

    protected override void OnCreated() => _countdown = new ButtonCountdown();

    protected override void OnEnabled()
    {
        var duels = DependencyProvider.TryGetInstance<BattleModeFeature>();
        // The badge needs duels to be unlocked and the last one to have begun on an earlier local
        // day; without the feature it is off.
        JewelNotif.SetActive(duels?.IsBattleModeUnlocked() == true
            && CommonUtil.GetDaysDiffBetweenTimestampsLocalTime(duels.GetLastBattleModeStartTimeStamp(), CommonUtil.GetCurrentTimestamp()) > 0);
        CountSeason();
    }

    protected override void OnDisabled() => _countdown.Stop();

    private void CountSeason()
    {
        // Goes back to the first of the month, then one month on: 17 May gives 1 May, then 1 June.
        // CountSeason is handed over as well, to count the next month once this one ends.
        var today = CommonUtil.GetCurrentTimeDateTime().Date;
        _countdown.StartUntil(today.AddDays(1 - today.Day).AddMonths(1), ShowTime, CountSeason);
    }
}
