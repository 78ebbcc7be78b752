using Engine.Scene;
using Numora.Screens.Features;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Duels;

/// <summary>The duels, with the time left of the month's season.</summary>
internal sealed class BattleModeButton : BaseEventButton
{
    private ButtonCountdown _countdown = null!;

    public override bool IsOnOffer => Duels.IsBattleModeUnlocked();

    protected override string EventName => "battlemode";

    private static BattleModeFeature Duels => DependencyProvider.Get<BattleModeFeature>();

    public static BattleModeButton Make(Node parent, float x = 0, float y = 0) =>
        FeatureButton.Make(parent, "tab-duels", x, y, look => new BattleModeButton { Look = look });

    public override void OnButtonClicked()
    {
        FireClickTracking();
        ScreenManager.OpenScreen<BattleModeScreen>(FromHere);
    }

    protected override void OnCreated() => _countdown = new ButtonCountdown();

    protected override void OnEnabled()
    {
        JewelNotif.SetActive(IsOnOffer
            && CommonUtil.GetDaysDiffBetweenTimestampsLocalTime(Duels!.GetLastBattleModeStartTimeStamp(), CommonUtil.GetCurrentTimestamp()) > 0);
        CountSeason();
    }

    protected override void OnDisabled() => _countdown.Stop();

    private void CountSeason() => _countdown.StartUntil(Duels.Progress.SeasonStart.AddMonths(1), ShowTime, CountSeason);
}
