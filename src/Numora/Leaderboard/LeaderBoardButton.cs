using System.Collections;
using Engine.Motion.Feedbacks;
using Engine.Timing;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Numora.Screens.Features;
using Tolvane.Core;
using Tolvane.Leaderboards;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Screens;

namespace Numora.Leaderboard;

/// <summary>The weekly leagues, with the time left of the week. From the second league on it looks precious.</summary>
internal sealed partial class LeaderBoardButton : BaseEventButton
{
    private const float ShineDelay = 1;

    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();
    private ButtonCountdown _countdown = null!;

    /// <summary>A light that runs over the face.</summary>
    public required FeedbackPlayer ShinePlayer { get; init; }

    public override bool IsOnOffer => Leagues != null;

    public override string IconName => "Leaderboard";

    protected override string EventName => "leaderboard";

    private static WeeklyBotLeaguesLeaderboardManager? Leagues => DependencyProvider.TryGetInstance<WeeklyBotLeaguesLeaderboardManager>();

    public override void OnButtonClicked()
    {
        FireClickTracking();
        if (DependencyProvider.Get<LeaguesLeaderboardGameManager>().CanShowLeaderboardCompletePopup())
            ScreenManager.OpenPopup<LeaderboardOverPopup>(new ZumScreenData { StartSource = "lb_icon", OnCloseCallback = OpenStandings });
        else
            OpenStandings();
    }

    public void SetButtonUI()
    {
        var isUpgraded = Leagues?.GetCurrentLeagueIndex() > 0;
        Look.Button.Face().Kind = isUpgraded ? ButtonKind.Honey : ButtonKind.Porcelain;
        StopRoutines();
        if (isUpgraded)
            StartRoutine(Shine());
    }

    protected override void OnCreated()
    {
        _countdown = new ButtonCountdown();
        _signalBus.Register<PopupClosedSignal>(OnPopupClosed);
    }

    protected override void OnEnabled()
    {
        SetupTimer();
        SetButtonUI();
    }

    protected override void OnDestroyed()
    {
        _signalBus.Unregister<PopupClosedSignal>(OnPopupClosed);
        _countdown.Stop();
    }

    private static void OpenStandings() => ScreenManager.OpenPopup<LeaguesLeaderboardPopup>();

    private void SetupTimer()
    {
        _countdown.Stop();
        if (Leagues is { CurrentState: LeaderboardState.InProgress } leagues)
            _countdown.StartUntil(leagues.EndTime, ShowTime, SetupTimer);
        else if (Leagues is { CurrentState: LeaderboardState.Rewards })
            ShowWord("Completed");
    }

    private void OnPopupClosed(PopupClosedSignal signal)
    {
        SetupTimer();
        if (IsActiveAndEnabled)
            SetButtonUI();
    }

    private IEnumerator Shine()
    {
        yield return Wait.Seconds(ShineDelay);
        ShinePlayer.Play();
    }
}
