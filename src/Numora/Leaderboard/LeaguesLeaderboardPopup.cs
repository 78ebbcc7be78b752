/*
 * Fills the standings that LeaguesLeaderboardLayout has built and keeps their countdown.
 * Initialize notes the screen and rank for tracking, then shows the time and the rows; PostShow
 * starts the timer and may bring up the explanation, and DoBeforeClose stops the timer. When the
 * week runs out, OnWeekOver closes the popup and lets the game manager show the result. The layout
 * must have set the list, podium and texts before Initialize runs.
 */
using Engine.Motion;
using Numora.Constants;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Leaderboards;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Timing;
using Tolvane.Tracking;

namespace Numora.Leaderboard;

/// <summary>How the week stands: three on a podium, the others below, and how long it still runs.</summary>
internal sealed class LeaguesLeaderboardPopup : QuorrelPopup
{
    private const int OnPodium = 3;
    private const float BeforeInformation = 0.5f;

    private WeekTimer _timer = null!;
    /// <summary>
    /// Noted once in Initialize, like the rank, so that viewing and closing are reported with the
    /// same values.
    /// </summary>
    private string _screen = "";
    private string _rank = "";

    public RowList List { get; set; } = null!;

    /// <summary>Ranks 1 to 3.</summary>
    public PodiumColumn[] Podium { get; set; } = [];

    public VelkoText TimerText { get; set; } = null!;

    /// <summary>In place of the rows while no week runs.</summary>
    public VelkoText NextWeekText { get; set; } = null!;

    private static WeeklyBotLeaguesLeaderboardManager Leagues => DependencyProvider.Get<WeeklyBotLeaguesLeaderboardManager>();

    private static LeaguesLeaderboardGameManager Game => DependencyProvider.Get<LeaguesLeaderboardGameManager>();

    public override void Initialize(ZumScreenData? data)
    {
        (_screen, _rank) = (ScreenManager.GetCurrentScreen(), $"{Game.GetLeaderboardRank()}_0");
        _timer = new WeekTimer(TimerText, OnWeekOver);
        _timer.Show();
        ShowLeaderboard(Leagues.GetCurrentPlayerPanels());
        SendTracking(TrackingConstants.TRACK_VIEW);
    }

    public override void PostShow()
    {
        _timer.Start();
        // The flag is set only by ShowInformationOnce, so opening the explanation with the button
        // does not use up the automatic showing.
        if (!Leagues.GetIsLeaderboardInfoPopupShown())
            Tween.Wait(this, BeforeInformation).OnComplete(ShowInformationOnce);
    }

    public override void DoBeforeClose() => _timer.Stop();

    public void OnCloseButtonClicked()
    {
        SendTracking(TrackingConstants.TRACK_BACK);
        Close(ScreenAnimationType.None);
    }

    public void OnLeaderboardInfoClicked()
    {
        SendTracking(GameTrackingConstants.TRACK_INFO);
        ShowInformation(GameTrackingConstants.TRACK_INFO);
    }

    private static void ShowInformation(string source) =>
        ScreenManager.OpenPopup<LeaderboardInfoPopup>(new ZumScreenData { StartSource = source });

    private static void ShowInformationOnce()
    {
        ShowInformation("ftue");
        Leagues.SetIsLeaderboardInfoPopupShown();
    }

    /// <summary>
    /// Rows come best first, and an empty list means that no week runs. Zip then pairs nothing, so
    /// the podium's places stay free.
    /// </summary>
    private void ShowLeaderboard(List<LeaderboardPanelData> rows)
    {
        var isRunning = rows.Count > 0;
        // The parent is the plate around the time; hiding the text alone would leave the plate
        // empty.
        TimerText.Node.Parent!.SetActive(isRunning);
        NextWeekText.Node.SetActive(!isRunning);
        foreach (var (column, row) in Podium.Zip(rows))
            column.Show(row);
        // Marks are inserted by rank into the full list, so the podium's rows are cut off only
        // afterwards. With promotion at rank 6 the mark has index 6 in the full list and 3 among
        // the rows shown here.
        if (isRunning)
            RankRows.Fill(List, RankRows.WithMarks(rows)[OnPodium..], RankRows.Beside);
        else
            NextWeekText.SetText("The next week starts in {0}", TimeFormat.GetTimerStringWithFormat(Leagues.GetSecondsToNextLeaderboard(), TimeFormatEnum.XDHXMM));
    }

    private void OnWeekOver()
    {
        // Closing comes first, and it is reported like a press of the close button. The result
        // opens only if the leagues are in their rewards state.
        OnCloseButtonClicked();
        Game.TryShowLeaderboardComplete();
    }

    private void SendTracking(string action)
    {
        // Uses the screen and rank noted at the start but the league index of this moment; the
        // second entry asks for the current screen anew.
        DialogTrack.Add(_screen, GameTrackingConstants.TRACK_LEADERBOARD, action, _rank, $"{Leagues.GetCurrentLeagueIndex()}");
        DialogTrack.Add(ScreenManager.GetCurrentScreen(), GameTrackingConstants.TRACK_LEADERBOARD);
    }
}
