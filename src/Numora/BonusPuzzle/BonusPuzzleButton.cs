/*
 * Opens the bonus puzzle or its leaderboard and shows which of the two matters now. SetButtonState
 * stores the action that a click runs, and Make sets it to the leaderboard at first. ShowState
 * reads the handler and the leaderboard manager afresh at each call.
 */
using Engine.Scene;
using Numora.BonusPuzzle.Run;
using Numora.BonusPuzzle.Standings;
using Numora.Screens.Features;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.BonusPuzzle;

/// <summary>The bonus puzzle: a reward that waits, or the time left of its leaderboard.</summary>
internal sealed class BonusPuzzleButton : BaseEventButton
{
    /// <summary>
    /// Make fills this through SetButtonState. A button built in another way needs that call before
    /// its first click.
    /// </summary>
    private Action _open = null!;

    public override bool IsOnOffer => !DependencyProvider.Get<BonusPuzzleHandler>().IsBonusPuzzleLocked();

    protected override string EventName => "BonusPuzzle";

    public static BonusPuzzleButton Make(Node parent, float x = 0, float y = 0)
    {
        var button = FeatureButton.Make(parent, "bonus-puzzle", x, y, look => new BonusPuzzleButton { Look = look });
        button.SetButtonState(isFromGameEndScreen: false);
        return button;
    }

    /// <summary>After a level it leads to the puzzle, from elsewhere to its leaderboard.</summary>
    public void SetButtonState(bool isFromGameEndScreen) =>
        _open = isFromGameEndScreen ? OpenGameBoardScreen : OpenBonusPuzzleLbScreen;

    public override void OnButtonClicked() => _open();

    public override void ShowState()
    {
        var isRewardWaiting = DependencyProvider.Get<BonusPuzzleHandler>().IsRewardGrantPending();
        JewelNotif.SetActive(isRewardWaiting);
        // A waiting reward goes before the time left. The manager is bound only while the handler
        // initialises, so it is asked for with TryGetInstance; without a running leaderboard
        // neither word nor time is set here.
        if (isRewardWaiting)
            ShowWord("Claim");
        else if (DependencyProvider.TryGetInstance<BonusPuzzleLeaderboardManager>() is { IsRunning: true } leaderboard)
            ShowTimeLeft(leaderboard);
    }

    private static void OpenBonusPuzzleLbScreen() => ScreenManager.OpenScreen<BonusPuzzleLeaderBoardScreen>(FromHere);

    private static void OpenGameBoardScreen() => ScreenManager.OpenScreen<BonusPuzzleGameBoardScreen>(
        new ZumScreenData { StartSource = ScreenManager.GetTopScreen()?.Node.Name ?? "" });

    private void ShowTimeLeft(BonusPuzzleLeaderboardManager leaderboard)
    {
        // With a second or less to go, the leaderboard is told to refresh its state instead: 1.5
        // seconds left are still shown, 0.8 are not.
        if (leaderboard.EndTime > CommonUtil.GetCurrentTimeDateTime().AddSeconds(1))
            ShowTimeUntil(leaderboard.EndTime);
        else
            leaderboard.RefreshLeaderboardState();
    }
}
