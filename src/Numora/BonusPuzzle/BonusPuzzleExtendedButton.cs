/*
 * Chooses one of three button faces from the handler's state and carries out their clicks.
 * SetupButton picks the face, fills label and progress and remembers whether the button stands on
 * the leaderboard screen, so it has to run before the clicks and again when the state changes. The
 * click methods ask the handler anew and do not rely on the face shown.
 */
using Engine.Scene;
using Engine.Widgets;
using Numora.BonusPuzzle.Run;
using Numora.BonusPuzzle.Standings;
using Numora.Grants;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Grants;
using Tolvane.Leaderboards;
using Tolvane.Localisation;
using Tolvane.Screens;

namespace Numora.BonusPuzzle;

/// <summary>
/// The way into the next run, with one of three faces: it can be played, it has to be earned first, or a reward waits.
/// </summary>
internal sealed class BonusPuzzleExtendedButton : Component
{
    /// <summary>
    /// Set by SetupButton; it decides whether opening a run is tracked as a step from the
    /// leaderboard.
    /// </summary>
    private bool _isFromLbScreen;

    /// <summary>After a level rewards are claimed on the leaderboard.</summary>
    public required bool IsFromGameEndScreen { get; init; }

    public required Button Play { get; init; }

    public required Button Claim { get; init; }

    public required Button Locked { get; init; }

    /// <summary>"1/3" with its bar.</summary>
    public required VelkoText InnerLabel { get; init; }

    public required Slider Progress { get; init; }

    /// <summary>Opens what follows a run that began here; the home screen when not set.</summary>
    public Action? GoOn { get; set; }

    private static BonusPuzzleHandler Handler => DependencyProvider.Get<BonusPuzzleHandler>();

    private static IReadOnlyList<LeaderboardPanelData> CurrentRows => DependencyProvider.Get<BonusPuzzleLeaderboardManager>().GetCurrentPlayerPanels();

    public void SetupButton(bool isFromLbScreen)
    {
        _isFromLbScreen = isFromLbScreen;
        // While the puzzle is locked the whole button is hidden, and faces, label and progress
        // keep their last state.
        Node.SetActive(!Handler.IsBonusPuzzleLocked());
        if (!Node.ActiveSelf)
            return;

        var isRewardWaiting = Handler.IsRewardGrantPending();
        // A waiting reward shows Claim, but after a level it shows Play, whose click then leads to
        // the leaderboard. Without a reward it is Play when a run is there, otherwise Locked.
        if (isRewardWaiting && !IsFromGameEndScreen)
            Show(Claim);
        else if (isRewardWaiting || Handler.ShouldResurfaceBonusPuzzle())
            Show(Play);
        else
            Show(Locked);
        // The count holds the runs so far, so after two runs the label names number 3. On the
        // leaderboard screen the label is left as it is.
        if (!isFromLbScreen)
            Play.Label().SetText("Bonus Puzzle {0}", Handler.DailyPlayCount + 1);
        ShowProgress(Handler.GetLevelCompletedCount(), Handler.GetActiveResurfaceFreq());
    }

    public void OnClaimClick()
    {
        // The place must be read before the claim, because ClaimRewards clears the pending rows.
        var place = BonusPuzzleTrack.PlaceIn(Handler.GetPendingRewardsPanel());
        var grants = Handler.ClaimRewards();
        // With nothing to give, neither tracking nor popup follows.
        if (grants.Count == 0)
            return;

        BonusPuzzleTrack.Dialog("", ScreenManager.GetCurrentScreen(), BonusPuzzleTrack.Results, BonusPuzzleTrack.Claim, place);
        // ClaimRewards has already put the grants into the inventory; the popup comes after that.
        ScreenManager.OpenPopup<GenericGrantPopupWithCurrencyRefresh>(new GenericGrantPopupData(grants, 0));
    }

    public void OpenGameboardScreen()
    {
        if (_isFromLbScreen)
            BonusPuzzleTrack.Dialog(
                $"{Handler.DailyPlayCount + 1}",
                ScreenManager.GetCurrentScreen(),
                BonusPuzzleTrack.Leaderboard,
                BonusPuzzleTrack.Continue,
                $"{BonusPuzzleTrack.PlaceIn(CurrentRows)}_0");
        // A waiting reward goes before a new run, whatever face was clicked. GoOn is handed on
        // only to the game board.
        if (Handler.IsRewardGrantPending())
            ScreenManager.OpenScreen<BonusPuzzleLeaderBoardScreen>(new ZumScreenData { StartSource = ScreenManager.GetCurrentScreen() });
        else
            ScreenManager.OpenScreen<BonusPuzzleGameBoardScreen>(
                new BonusPuzzleGameBoardScreenData(GoOn) { StartSource = ScreenManager.GetTopScreen()?.Node.Name ?? "" });
    }

    public void ShowProgressCta()
    {
        // Tracking gets the levels done, the notice the levels still missing: with 1 of 3 done,
        // "1/3" is tracked and the player reads 2.
        var progress = $"{Handler.GetLevelCompletedCount()}/{Handler.GetActiveResurfaceFreq()}";
        BonusPuzzleTrack.Dialog("", ScreenManager.GetCurrentScreen(), BonusPuzzleTrack.LockedNotice, BonusPuzzleTrack.View, progress);
        Notices.Show(
            LocalizationManager.Localize("Complete '%S%' more levels to unlock")
                .Replace("%S%", $"{Handler.GetLevelCountToResurfaceBonusPuzzle()}", StringComparison.Ordinal),
            staySeconds: 3);
    }

    private void Show(Button face)
    {
        // Compares by reference, so exactly the given face is on and the other two are off.
        foreach (var one in new[] { Play, Claim, Locked })
            one.Node.SetActive(one == face);
    }

    private void ShowProgress(int done, int needed)
    {
        InnerLabel.Text = $"{done}/{needed}";
        // The cast keeps the fraction: 1 of 3 gives 0.33, where whole numbers would give 0. A need
        // of zero or less shows an empty bar.
        Progress.Value = needed <= 0 ? 0 : (float)done / needed;
    }
}
