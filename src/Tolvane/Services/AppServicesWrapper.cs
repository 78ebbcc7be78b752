using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Players;
using Tolvane.Timing;
using Tolvane.Tracking;

namespace Tolvane.Services;

/// <summary>
/// Analytics, crash reports and the player's documents. All of them are on this machine, so they are ready at once and
/// nothing is sent; the crash reports begin with the process.
/// </summary>
public sealed class AppServicesWrapper : BaseManager
{
    private UserDataHandler? _userDataHandler;
    private TimeManager? _timeManager;

    public static AppServicesInitializedState AppServicesInitialized { get; private set; }

    public static AppServicesInitializedState CrashReportsInitialized { get; private set; }

    public static AppServicesInitializedState CloudDocumentsInitialized { get; private set; }

    public override List<Type> Dependencies { get; } = [typeof(UserDataHandler), typeof(TimeManager)];

    public override void SetDependencies(Dictionary<Type, IManager> dependencies)
    {
        _userDataHandler = dependencies.Get<UserDataHandler>();
        _timeManager = dependencies.Get<TimeManager>();
    }

    public override Task Initialize()
    {
        AppServicesInitialized = CrashReportsInitialized = CloudDocumentsInitialized = AppServicesInitializedState.Initialized;
        Track.AddTracking("app_services", TrackingConstants.TRACK_APP_INSTANCE_ID, _userDataHandler?.UserId ?? "");
        Track.AddTracking(TrackingConstants.TRACK_INIT, TrackingConstants.TRACK_INIT_FUNNEL, "app_services_init");
        Dudodu.Log($"UserId {_userDataHandler?.UserId} gpi {_userDataHandler?.GamePlayerId} tsig {_timeManager?.GetTimeSpentInGame()}");
        Dudodu.ProcessQueue();
        Track.AddTracking(TrackingConstants.TRACK_CRASH, "prev_session", CrashLog.DidCrashInPreviousExecution.ToString());
        return Task.CompletedTask;
    }

    /// <summary>An event for the analytics: a line in the log.</summary>
    public static void SendGenericEvent(string name, IReadOnlyDictionary<string, object>? parameters = null) =>
        Dudodu.Log($"event {name} {string.Join(", ", parameters ?? new Dictionary<string, object>())}");
}
