/*
 * Drives the button that leads to the weekly leagues: its face and label follow the league and the
 * state of the week, and a click opens the standings. While enabled it listens for closing popups,
 * and both enabling and each such signal start a delayed shine, which plays only from the second
 * league on.
 */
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

    /// <summary>A light that runs over the face.</summary>
    public required FeedbackPlayer ShinePlayer { get; init; }

    public override bool IsOnOffer => Leagues != null;

    public override string IconName => "Leaderboard";

    protected override string EventName => "leaderboard";

    /// <summary>
    /// The index counts from zero, so the second league is 1. Without a manager the comparison with
    /// null gives false.
    /// </summary>
    private static bool IsPrecious => Leagues?.GetCurrentLeagueIndex() > 0;

    private static WeeklyBotLeaguesLeaderboardManager? Leagues => DependencyProvider.TryGetInstance<WeeklyBotLeaguesLeaderboardManager>();

    public override void OnButtonClicked()
    {
        FireClickTracking();
        if (DependencyProvider.Get<LeaguesLeaderboardGameManager>().CanShowLeaderboardCompletePopup())
            ScreenManager.OpenPopup<LeaderboardOverPopup>(new ZumScreenData { StartSource = "lb_icon", OnCloseCallback = OpenStandings });
        else
            OpenStandings();
    }

    public override void ShowState()
    {
        Look.Button.Face().Kind = IsPrecious ? ButtonKind.Honey : ButtonKind.Porcelain;
        // In any other state, or without a manager, the label stays as it was.
        if (Leagues is { CurrentState: LeaderboardState.InProgress } leagues)
            ShowTimeUntil(leagues.EndTime);
        else if (Leagues is { CurrentState: LeaderboardState.Rewards })
            ShowWord("Completed");
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _signalBus.Register<PopupClosedSignal>(OnPopupClosed);
        StartRoutine(Shine());
    }

    /// <summary>
    /// Pairs with the registration in OnEnabled, so that a disabled button starts no routine when a
    /// popup closes.
    /// </summary>
    protected override void OnDisabled() => _signalBus.Unregister<PopupClosedSignal>(OnPopupClosed);

    private static void OpenStandings() => ScreenManager.OpenPopup<LeaguesLeaderboardPopup>();

    private void OnPopupClosed(PopupClosedSignal signal)
    {
        // A shine still waiting is dropped first, so popups closed in quick succession give one
        // shine, a second after the last.
        StopRoutines();
        StartRoutine(Shine());
    }

    private IEnumerator Shine()
    {
        yield return Wait.Seconds(ShineDelay);
        // Checked after the wait, so a league that changed meanwhile counts.
        if (IsPrecious)
            ShinePlayer.Play();
    }
}
