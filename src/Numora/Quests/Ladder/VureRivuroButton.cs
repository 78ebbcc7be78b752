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
    private VureRivuroDailyQuestMechanic? _ladder;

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
            OnCloseCallback = SetupTimer,
        });
    }

    public void SetupTimer()
    {
        JewelNotif.SetActive(false);
        if (_ladder is not { CurrentQuests.Count: > 0 })
            return;

        var file = _ladder.QuestsFileHandler;
        _ladder.OnTimerChangedAction -= ShowTime;
        if (file.GetQuestData(0).QuestProgress == 0 || file.QuestsDataObject.QuestsStatus == QuestsStatus.Claimed)
        {
            ShowTime(_ladder.GetRemainingTime);
            _ladder.OnTimerChangedAction += ShowTime;
        }
        else if (_ladder.UnclaimedQuestsCount > 0)
        {
            ShowWord("Claim");
            JewelNotif.SetActive(true);
        }
        else
        {
            ShowProgress(_ladder);
        }
    }

    protected override void OnEnabled()
    {
        _ladder = VureRivuroDailyQuestMechanic.Current;
        SetupTimer();
        if (_ladder != null)
            _ladder.OnQuestCompleteAction += OnDayCompleted;
    }

    protected override void OnDisabled()
    {
        if (_ladder == null)
            return;

        _ladder.OnTimerChangedAction -= ShowTime;
        _ladder.OnQuestCompleteAction -= OnDayCompleted;
    }

    private void ShowProgress(VureRivuroDailyQuestMechanic ladder)
    {
        var index = ladder.GetCurrentQuestIndex();
        if (index < 0)
        {
            ShowTime(ladder.GetRemainingTime);
            return;
        }

        var (quest, start) = (ladder.QuestsFileHandler.GetQuestData(index), ladder.GetStartOf(index));
        ContentText.ShouldLocalise = false;
        ContentText.Text = $"{quest.QuestProgress - start}/{quest.QuestTarget - start}";
    }

    private void OnDayCompleted() => NewQuests.Await(this, SetupTimer);
}
