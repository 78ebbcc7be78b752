using Engine.Hosting;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Network.Connectivity;
using Tolvane.Players;
using Tolvane.Screens;
using Tolvane.Timing;

namespace Tolvane.Sessions;

/// <summary>The time manager of the game: keeps the sessions and drives the periodic duties of the library.</summary>
internal sealed class SessionTimeManager : TimeManager
{
    private readonly TimeSpentInGameFileHandler _file = new();
    private readonly OfflineWatch _offline = new();
    private SessionKeeper? _sessions;
    private long _secondsPassed;

    public override List<Type> Dependencies { get; } = [typeof(CommonDataHandler), typeof(UserDataHandler), typeof(ScreenManager)];

    public override long SecondsSinceGameStart => _secondsPassed;

    public override long GetSessionStartTime() => _sessions?.SessionStartTime ?? 0;

    public override long GetTimeSpentInGame() => _file.DataModifier.TimeSpentInGame;

    public override async Task Initialize()
    {
        await _file.AsyncLoadDataAndRegisterHandler();
        GameHost.Require().Clock.RememberEnds(_file.DataModifier.End, _file.DataModifier.LastRunEnd);
        _file.Change(data => data.LastRunEnd = data.End);
        _secondsPassed = GetTimeSpentInGame();
        BeginSessions();
        AttachDuties();
        _offline.DoOnPeriodicInternetCheck(await InternetCheck.IsInternetConnectedAsync(true));
    }

    public override void Dispose()
    {
        GameHost.Require().Life.PauseChanged -= OnPauseChanged;
        _file.GoingToBackground = null;
        _file.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Going to the background is heard from the save file, just before it is saved: whoever kills the game there
    /// leaves a complete record.
    /// </summary>
    private void BeginSessions()
    {
        _sessions = new SessionKeeper(_file, Needed<UserDataHandler>());
        _sessions.ComeBack();
        _file.GoingToBackground = GoToBackground;
        GameHost.Require().Life.PauseChanged += OnPauseChanged;
    }

    private void AttachDuties()
    {
        AttachTimedEvent(new DataSavePeriodicEvent(Needed<CommonDataHandler>(), _secondsPassed));
        AttachTimedEvent(new TrackSendPeriodicEvent(_secondsPassed));
        AttachTimedEvent(new TimeSpentInGamePeriodicEvent(_file, _secondsPassed));
        AttachTimedEvent(DayChangeCountDownEvent.UntilMidnight(this));
        AttachTimedEvent(new PeriodicInternetCheck(_secondsPassed, _offline.DoOnPeriodicInternetCheck));
    }

    private void GoToBackground()
    {
        _sessions!.GoToBackground();
        NotifyPaused(true);
    }

    /// <summary>Who is away for too long comes back to another run, which reports the session from the file.</summary>
    private void OnPauseChanged(bool paused)
    {
        if (paused || BootDependencyEvents.ShouldRestartGame)
            return;
        _sessions!.ComeBack();
        NotifyPaused(false);
    }
}
