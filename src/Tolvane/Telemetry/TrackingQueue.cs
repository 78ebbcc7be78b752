using Engine.Hosting;
using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Network.Connectivity;
using Tolvane.Players;
using Tolvane.Timing;
using Tolvane.Tracking;

namespace Tolvane.Telemetry;

/// <summary>
/// Keeps telemetry rows until the collector has them: in memory, and in a file that outlives the process. They go out
/// in batches; a few that cannot wait go out at once.
/// </summary>
internal sealed class TrackingQueue : Track
{
    private const int TRACK_DATA_LENGTH_SYNC = 100;
    private const int MAX_TRACK_DATA_LENGTH = 10000;

    /// <summary>What is under way when the game closes gets this long to arrive. What does not goes out with the next start.</summary>
    private static readonly TimeSpan LongestFarewell = TimeSpan.FromSeconds(2);

    /// <summary>After a restart of the game the rows in memory are newer than those in the file.</summary>
    private static List<TrackData>? _rowsOfFormerRun;

    private readonly TrackFileHandler _file = new();
    private TrackUpload _upload = new(isSigned: false);
    private int _nextBatchAt = TRACK_DATA_LENGTH_SYNC;
    private Task _batch = Task.CompletedTask;
    private Task _immediateBatch = Task.CompletedTask;

    public override List<Type> Dependencies { get; } =
    [
        typeof(UserDataHandler), typeof(GameCallbacksHandler), typeof(CommonDataHandler), typeof(TimeManager),
        typeof(RemoteConfigManager),
    ];

    private List<TrackData> Rows => _file.DataModifier.TrackDataList;

    private List<TrackData> ImmediateRows => _file.DataModifier.TempTrackDataList;

    /// <summary>Rows without the player's ids are of no use to the collector.</summary>
    private bool CanSend => Game.GetIsInitialized() && User is { UserId.Length: > 0, GamePlayerId.Length: > 0 };

    private GameCallbacksHandler Game => Needed<GameCallbacksHandler>();

    private UserDataHandler User => Needed<UserDataHandler>();

    /// <summary>Another game in the process has rows of its own.</summary>
    internal static void ForgetFormerRun() => _rowsOfFormerRun = null;

    public override async Task Initialize()
    {
        _upload = new TrackUpload(Needed<RemoteConfigManager>().GetExperimentVariant(CommonConstants.AUTH_TECH_EXPERIMENT) != 0);
        await _file.AsyncLoadDataAndRegisterHandler();
        DependencyProvider.BindInstance(_file);
        TakeUpRows(_file.DataModifier);
        GameHost.Require().Life.BeforeClose(Farewell);
        Open();
        CheckAndSend();
        AddTracking(TrackingConstants.TRACK_INIT, TrackingConstants.TRACK_INIT_FUNNEL, TrackingConstants.TRACK_TRACKING_INIT);
    }

    public override void Dispose()
    {
        GameHost.Require().Life.NotBeforeClose(Farewell);
        // Who could not start has not read the file: its rows are still there.
        if (!HasFailed)
            _rowsOfFormerRun = [.. Rows, .. ImmediateRows];
        base.Dispose();
    }

    protected override void Add(TrackData row, bool immediate)
    {
        _file.Change(_ => (immediate ? ImmediateRows : Rows).Add(row));
        if (_batch.IsCompleted)
            KeepNewest();
        if (immediate)
            SendImmediateRows();
        else if (Rows.Count >= _nextBatchAt)
            CheckAndSend();
    }

    protected override void CheckAndSend()
    {
        if (_batch.IsCompleted && CanSend && Rows.Count > 0 && InternetCheck.IsInternetConnected(false))
            (_batch = SendBatch()).FireAndForgetSafeAsync(Dudodu.Instance);
        SendImmediateRows();
    }

    private static void TakeUpRows(TrackServerData file)
    {
        file.TrackDataList = _rowsOfFormerRun ?? [.. file.TrackDataList, .. file.TempTrackDataList];
        file.TempTrackDataList = [];
        _rowsOfFormerRun = null;
    }

    /// <summary>A collector that is down is not asked again for each new row.</summary>
    private async Task SendBatch()
    {
        var hasArrived = await Send(Rows, _upload.Send);
        _nextBatchAt = TRACK_DATA_LENGTH_SYNC + (hasArrived ? 0 : Rows.Count);
    }

    private void SendImmediateRows()
    {
        if (_immediateBatch.IsCompleted && CanSend)
            (_immediateBatch = SendAllImmediateRows()).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private async Task SendAllImmediateRows()
    {
        while (ImmediateRows.Count > 0 && await Send(ImmediateRows, TrackUpload.SendAtOnce))
        {
        }
    }

    /// <summary>
    /// New rows join behind those that are on their way, so only what has arrived is taken out. The file follows at once:
    /// should the game be killed next, nothing is lost, and nothing that has arrived is sent again.
    /// </summary>
    private async Task<bool> Send(List<TrackData> rows, Func<TrackData[], Task<bool>> upload)
    {
        var batch = Stamp(rows);
        var hasArrived = await upload(batch);
        if (hasArrived)
            rows.RemoveRange(0, batch.Length);
        if (DependencyProvider.TryGetInstance<CommonDataHandler>() is { } files)
            await files.SaveNow(_file);
        return hasArrived;
    }

    private Task Farewell() => Task.WhenAny(Task.WhenAll(_batch, _immediateBatch), Task.Delay(LongestFarewell));

    private TrackData[] Stamp(List<TrackData> rows)
    {
        foreach (var row in rows)
        {
            row.UserId = User.UserId;
            row.GamePlayerId = User.GamePlayerId;
            row.GameId = Game.GetGameId();
        }

        return [.. rows];
    }

    /// <summary>Somebody who is never online must not fill the disk.</summary>
    private void KeepNewest()
    {
        if (Rows.Count > MAX_TRACK_DATA_LENGTH)
            Rows.RemoveRange(0, Rows.Count - MAX_TRACK_DATA_LENGTH);
    }
}
