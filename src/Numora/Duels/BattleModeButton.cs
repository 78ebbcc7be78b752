/*
 * Leads to the duels screen, reporting the click before it opens. ShowState sets the jewel mark
 * and the time left, asking BattleModeFeature anew each time.
 */
using Engine.Scene;
using Numora.Screens.Features;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Duels;

/// <summary>The duels, with the time left of the month's season.</summary>
internal sealed class BattleModeButton : BaseEventButton
{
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

    public override void ShowState()
    {
        // Lit when the last duel began on an earlier local day; a start of 0, for never, counts
        // too.
        JewelNotif.SetActive(IsOnOffer
            && CommonUtil.GetDaysDiffBetweenTimestampsLocalTime(Duels!.GetLastBattleModeStartTimeStamp(), CommonUtil.GetCurrentTimestamp()) > 0);
        // SeasonStart is the first of a month, so this is the first of the next.
        ShowTimeUntil(Duels.Progress.SeasonStart.AddMonths(1));
    }
}
