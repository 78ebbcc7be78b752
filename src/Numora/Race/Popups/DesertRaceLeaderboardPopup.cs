/*
 * Shows the lanes of a race and, when its state is Rewards, turns into the announcement of its
 * result. Initialize hides the tap line, lets the base class set up the lanes, and then calls
 * ShowOutcome if the race is over. The handlers go out through Leave, which tracks the action
 * before it closes; a lost race is also given up on the way.
 */
using Engine.Scene;
using Numora.Constants;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Localisation;
using Tolvane.Races;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Race.Popups;

/// <summary>How the desert race stands, and how it has ended.</summary>
internal sealed class DesertRaceLeaderboardPopup : BaseDesertRaceLeaderboardPopup
{
    public Node PlayBtn { get; set; } = null!;

    /// <summary>Takes leave of a race that is lost.</summary>
    public Node TapToContinueText { get; set; } = null!;

    /// <summary>
    /// True when DesertRacePopup has just started the race, as it passes this source.
    /// </summary>
    protected override bool IsNewGame => ScreenData?.StartSource == GameConstants.DESERT_RACE_POPUP;

    protected override bool OffersChest => true;

    public override void Initialize(ZumScreenData? data)
    {
        TapToContinueText.SetActive(false);
        base.Initialize(data);
        SendTracking(TrackingConstants.TRACK_VIEW);
        if (Race.RaceCurrentState == RaceStateEnum.Rewards)
            ShowOutcome();
    }

    /// <summary>Points to where the race goes on.</summary>
    public void OnPlayBtnClick()
    {
        (ScreenManager.GetTopScreen() as IPlayPointer)?.PointAtPlay();
        // The pointing comes first and is skipped where the top screen is no IPlayPointer; the
        // popup closes either way.
        Leave(GameTrackingConstants.TRACK_LETS_PLAY);
    }

    public void OnInfoBtnClicked()
    {
        SendTracking(GameTrackingConstants.TRACK_INFO);
        ScreenManager.OpenPopup<DesertRaceInfoPopup>(new ZumScreenData { StartSource = ScreenManager.GetCurrentScreen() });
    }

    public void OnBackBtnClick()
    {
        // A visible tap line means a lost race. Closing then has to take the same way as a tap, or
        // LeaveLostRace would not be called.
        if (TapToContinueText.ActiveSelf)
            OnTapToContinueClick();
        else
            Leave(TrackingConstants.TRACK_CLOSE);
    }

    public void OnTapToContinueClick()
    {
        // A second tap during closing would track and leave the race twice.
        if (IsClosing)
            return;

        Leave(GameTrackingConstants.TRACK_TAP_TO_CONTINUE);
        Race.LeaveLostRace();
    }

    private void ShowOutcome()
    {
        var hasWon = Race.DesertRaceLeaderboardManager!.HasWon;
        PlayBtn.SetActive(false);
        TapToContinueText.SetActive(!hasWon);
        // After a win neither button nor tap line is left beside the sentence, so its plate moves
        // to the middle.
        if (hasWon)
            DesertRaceLayouts.PlaceAlone(TargetText.Node.Parent!);
        var next = hasWon ? "You can start a new Desert Race!" : "Start a new Desert Race and try finishing in the Top 3";
        List<string> sentences = [RaceTexts.Finished(PlayerLane.PlayerRank), Race.IsDesertRaceActive ? next : "Event Ended"];
        if (hasWon)
            sentences.Insert(0, "Congratulations!");
        // Each sentence is localised by itself and joined afterwards, so each needs its own entry;
        // the joined text is no key.
        TargetText.Raw().Text = string.Join(" ", sentences.Select(LocalizationManager.Localize));
        SendTracking(TrackingConstants.TRACK_COMPLETE);
    }

    private void Leave(string action)
    {
        SendTracking(action);
        Close(ScreenAnimationType.None);
    }

    private void SendTracking(string action) =>
        DialogTrack.Add(ScreenData?.StartSource ?? "", GameTrackingConstants.TRACK_DESERT_RACE, action, Race.GetTrackG());
}
