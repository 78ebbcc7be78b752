using Engine.Scene;
using Numora.Screens.Features;
using Tolvane.Core;
using Tolvane.DailyRewards;
using Tolvane.Screens;

namespace Numora.Daily;

/// <summary>The daily rewards: free until today's are taken, then the time until new ones come.</summary>
internal sealed class DlrButton : BaseEventButton
{
    private readonly LadderDailyRewardsManager _rewards = DependencyProvider.Get<LadderDailyRewardsManager>();
    private ButtonCountdown _countdown = null!;

    /// <summary>Whoever closes the rewards raises it, so that every such button looks anew.</summary>
    public static Action? OnDlrPopupClosed { get; set; }

    public override string IconName => "Dlr";

    protected override string EventName => "dlr";

    public static DlrButton Make(Node parent, float x = 0, float y = 0) =>
        FeatureButton.Make(parent, "daily-reward", x, y, look => new DlrButton { Look = look });

    public override void OnButtonClicked()
    {
        FireClickTracking();
        var (screen, isJewelActive) = (ScreenManager.GetCurrentScreen(), JewelNotif.ActiveSelf);
        ScreenManager.OpenPopup<LadderDailyRewardsPopup>(new DlrPopupData(() => isJewelActive)
        {
            StartSource = screen,
            HostScreen = screen,
            OnCloseCallback = SetupTimer,
        });
    }

    public void SetupTimer()
    {
        var isComplete = _rewards.IsTodaysLadderComplete();
        JewelNotif.SetActive(!isComplete);
        if (isComplete)
        {
            _countdown.StartUntilMidnight(ShowTime, OfferRewards);
            return;
        }

        _countdown.Stop();
        ShowWord("Free");
    }

    protected override void OnCreated()
    {
        _countdown = new ButtonCountdown();
        OnDlrPopupClosed += SetupTimer;
    }

    protected override void OnEnabled() => SetupTimer();

    protected override void OnDestroyed()
    {
        OnDlrPopupClosed -= SetupTimer;
        _countdown.Stop();
    }

    private void OfferRewards()
    {
        ShowWord("Free");
        JewelNotif.SetActive(true);
    }
}
