using Numora.Screens.Features;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Leaderboards;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Localisation;
using Tolvane.Timing;

namespace Numora.Leaderboard;

/// <summary>Counts down the running week on an open popup.</summary>
/// <param name="text">Shows what is left.</param>
/// <param name="onWeekOver">Its result waits.</param>
internal sealed class WeekTimer(VelkoText text, Action onWeekOver)
{
    private readonly ButtonCountdown _countdown = new();

    private static WeeklyBotLeaguesLeaderboardManager Leagues => DependencyProvider.Get<WeeklyBotLeaguesLeaderboardManager>();

    public void Start()
    {
        Leagues.RefreshLeaderboardState();
        if (Leagues.CurrentState == LeaderboardState.InProgress)
            _countdown.StartUntil(Leagues.EndTime, Show, Start);
        else if (Leagues.CurrentState == LeaderboardState.Rewards)
            onWeekOver();
    }

    /// <summary>Writes the time without the countdown, which would close a popup that is still opening.</summary>
    public void Show() => Show(Math.Max(0, (long)CommonUtil.GetSecondsUntil(Leagues.EndTime)));

    public void Stop() => _countdown.Stop();

    private void Show(long seconds) => text.Text = TimeFormat.GetTimerStringWithFormat(seconds, TimeFormatEnum.XDHXMM);
}
