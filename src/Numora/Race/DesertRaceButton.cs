/*
 * Shows on a button how the desert race stands, and opens the popup that fits. ShowState lets the
 * leaderboard manager look for the end of the race, reads the state and has Show turn it into an
 * icon state, from which badge, shake and caption follow. OnButtonClicked tracks that kept icon
 * state, but chooses the popup by the state of the race at the click.
 */
using System.Globalization;
using Numora.Constants;
using Numora.Look.Widgets;
using Numora.Race.Popups;
using Numora.Screens;
using Numora.Screens.Features;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Races;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Race;

/// <summary>The desert race: to be started, running with the player's place in it, or over.</summary>
internal sealed partial class DesertRaceButton : BaseEventButton
{
    private readonly DesertRaceController _race = DependencyProvider.Get<DesertRaceController>();
    /// <summary>
    /// Timer, the value 0, until Show has run for the first time.
    /// </summary>
    private DesertRaceIconState _iconState;

    /// <summary>The player's place.</summary>
    public required VelkoText LevelCompletedText { get; init; }

    /// <summary>Draws attention to a prize.</summary>
    public required Breath Shake { get; init; }

    public override bool IsOnOffer => _race.IsOnOffer;

    public override string IconName => "DesertRace";

    protected override string EventName => "desert_race";

    /// <summary>
    /// A race that is over counts too while it is in Rewards, so its result opens the leaderboard
    /// and not the start popup.
    /// </summary>
    private bool HasBegun => _race.RaceCurrentState is RaceStateEnum.InProgress or RaceStateEnum.Rewards;

    public override void OnButtonClicked()
    {
        DialogTrack.Add(
            ScreenManager.GetCurrentScreen(), GameTrackingConstants.TRACK_DESERT_RACE_ICON, TrackingConstants.TRACK_CLICK, _iconState.ToString().ToLowerInvariant());
        if (HasBegun)
            ScreenManager.OpenPopup<DesertRaceLeaderboardPopup>(FromHere);
        else
            ScreenManager.OpenPopup<DesertRacePopup>(FromHere);
    }

    public override void ShowState()
    {
        // Has to come before the state is read: it can move the race from InProgress to Rewards,
        // and the button would otherwise still show the timer of a decided race.
        _race.DesertRaceLeaderboardManager?.CheckGameOver();
        var state = _race.RaceCurrentState;
        // While the race is locked, icon state, badge, shake and caption stay as they were; the
        // rank below is set all the same.
        if (state != RaceStateEnum.Locked)
            Show(state);
        LevelCompletedText.Node.Parent!.SetActive(state == RaceStateEnum.InProgress);
        LevelCompletedText.Text = (_race.DesertRaceLeaderboardManager?.GetPlayerRank() ?? 0).ToString(CultureInfo.InvariantCulture);
    }

    private void Show(RaceStateEnum state)
    {
        // Rewards says only that the race is over. HasWon also asks for the target and one of the
        // first three places, so a player in fourth place sees Finished, without badge or shake.
        _iconState = state switch
        {
            RaceStateEnum.Rewards => _race.DesertRaceLeaderboardManager?.HasWon == true ? DesertRaceIconState.Claim : DesertRaceIconState.Finished,
            RaceStateEnum.InProgress => DesertRaceIconState.Timer,
            _ => DesertRaceIconState.Start,
        };
        JewelNotif.SetActive(_iconState is DesertRaceIconState.Claim or DesertRaceIconState.Start);
        Shake.Enabled = _iconState == DesertRaceIconState.Claim;
        if (_iconState == DesertRaceIconState.Timer)
            ShowTime(_race.EventRemainingTime);
        else
            ShowWord(_iconState switch
            {
                DesertRaceIconState.Claim => "Claim",
                DesertRaceIconState.Finished => "Finished",
                _ => "Start",
            });
    }
}
