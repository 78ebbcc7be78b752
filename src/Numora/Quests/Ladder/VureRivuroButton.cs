/*
 * Shows how the ladder stands and opens its popup. ShowState reads the mechanic and its save file
 * and picks one of three displays: a waiting reward, the progress on the current rung, or the
 * remaining time. A click is tracked first, then the popup opens with the current screen and
 * whether the reward sign was lit.
 */
using Engine.Scene;
using Numora.Constants;
using Numora.Screens.Features;
using Tolvane.Core;
using Tolvane.Quests.Saving;
using Tolvane.Screens;

namespace Numora.Quests;

/// <summary>The ladder of equations: how far it is to the next rung, a reward that waits, or the time until the next ladder.</summary>
internal sealed class VureRivuroButton : BaseEventButton
{
    public override bool IsOnOffer => DependencyProvider.Get<VureRivuroFeatureController>().IsFeatureUnlocked();

    public override string IconName => "VureRivuro";

    protected override string EventName => GameTrackingConstants.TRACK_MATH_MASTER;

    public static VureRivuroButton Make(Node parent, float x = 0, float y = 0) =>
        FeatureButton.Make(parent, "ladder", x, y, look => new VureRivuroButton { Look = look });

    public override void OnButtonClicked()
    {
        FireClickTracking();
        var screen = ScreenManager.GetCurrentScreen();
        ScreenManager.OpenPopup<VureRivuroTreasureLadderPopup>(new VureRivuroPopupData
        {
            JewelActive = JewelNotif.ActiveSelf,
            StartSource = screen,
            HostScreen = screen,
        });
    }

    public override void ShowState()
    {
        // Without a ladder or quests the button stays as it is; GetQuestData(0) below needs at
        // least one.
        if (VureRivuroDailyQuestMechanic.Current is not { CurrentQuests.Count: > 0 } ladder)
            return;

        var file = ladder.QuestsFileHandler;
        // All rungs count the same equations, so the first one tells whether any was solved. Once
        // the whole ladder is claimed it no longer counts as begun, and the time is shown.
        var hasBegun = file.GetQuestData(0).QuestProgress > 0 && file.QuestsDataObject.QuestsStatus != QuestsStatus.Claimed;
        var isRewardWaiting = hasBegun && ladder.UnclaimedQuestsCount > 0;
        JewelNotif.SetActive(isRewardWaiting);
        // A waiting reward goes before progress. At the top the index is -1, so with nothing left
        // to claim the time is shown.
        if (isRewardWaiting)
            ShowWord("Claim");
        else if (hasBegun && ladder.GetCurrentQuestIndex() is >= 0 and var index)
            ShowProgress(file.GetQuestData(index), ladder.GetStartOf(index));
        else
            ShowTime(ladder.GetRemainingTime);
    }

    private void ShowProgress(SingleQuestData quest, int start)
    {
        ContentText.ShouldLocalise = false;
        // Counted from the rung below: with 14 solved, a target of 30 and a start of 10 it reads
        // "4/20".
        ContentText.Text = $"{quest.QuestProgress - start}/{quest.QuestTarget - start}";
    }
}
