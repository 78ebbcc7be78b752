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
public sealed class TrackingQueue : Track
{
    private const int TRACK_DATA_LENGTH_SYNC = 100;
    private const int MAX_TRACK_DATA_LENGTH = 10000;

    /// <summary>After a restart of the game the rows in memory are newer than those in the file.</summary>
    private static List<TrackData>? _rowsOfFormerRun;

    private readonly TrackFileHandler _file = new();
    private readonly List<TrackData> _immediateRows = [];
    private RemoteConfigManager? _remoteConfigManager;
    private UserDataHandler? _userDataHandler;
    private GameCallbacksHandler? _gameCallbacksHandler;
    private TrackUpload _upload = new(isSigned: false);
    private bool _isSyncing;
    private bool _isSendingImmediateRows;

    public override List<Type> Dependencies { get; } =
    [
        typeof(UserDataHandler), typeof(GameCallbacksHandler), typeof(CommonDataHandler), typeof(TimeManager),
        typeof(RemoteConfigManager),
    ];

    private List<TrackData> Rows => _file.DataModifier.TrackDataList;

    /// <summary>Rows without the player's ids are of no use to the collector.</summary>
    private bool CanSend => _gameCallbacksHandler?.GetIsInitialized() == true && _userDataHandler is { UserId.Length: > 0, GamePlayerId.Length: > 0 };

    /// <summary>Another game in the process has rows of its own.</summary>
    internal static void ForgetFormerRun() => _rowsOfFormerRun = null;

    public override void SetDependencies(Dictionary<Type, IManager> dependencies)
    {
        _remoteConfigManager = dependencies.Get<RemoteConfigManager>();
        _userDataHandler = dependencies.Get<UserDataHandler>();
        _gameCallbacksHandler = dependencies.Get<GameCallbacksHandler>();
    }

    public override async Task Initialize()
    {
        _upload = new TrackUpload(_remoteConfigManager?.GetExperimentVariant(CommonConstants.AUTH_TECH_EXPERIMENT) is not (null or 0));
        await _file.AsyncLoadDataAndRegisterHandler();
        DependencyProvider.BindInstance(_file);
        TakeUpRows(_file.DataModifier);
        Open();
        CheckAndSend();
        AddTracking(TrackingConstants.TRACK_INIT, TrackingConstants.TRACK_INIT_FUNNEL, TrackingConstants.TRACK_TRACKING_INIT);
    }

    public override void Dispose()
    {
        _rowsOfFormerRun = [.. Rows, .. _immediateRows];
        base.Dispose();
    }

    protected override void Add(TrackData row, bool immediate)
    {
        if (immediate)
        {
            _immediateRows.Add(row);
            SendImmediateRows().FireAndForgetSafeAsync(Dudodu.Instance);
            return;
        }

        Rows.Add(row);
        Tidy();
        if (Rows.Count >= TRACK_DATA_LENGTH_SYNC) CheckAndSend();
    }

    protected override void CheckAndSend()
    {
        SendBatch().FireAndForgetSafeAsync(Dudodu.Instance);
        SendImmediateRows().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private static void TakeUpRows(TrackServerData file)
    {
        file.TrackDataList = _rowsOfFormerRun ?? [.. file.TrackDataList, .. file.TempTrackDataList];
        file.TempTrackDataList = [];
        _rowsOfFormerRun = null;
    }

    /// <summary>New rows join behind those that are on their way, so only what has arrived is taken out.</summary>
    private async Task SendBatch()
    {
        if (_isSyncing || !CanSend || Rows.Count == 0 || !InternetCheck.IsInternetConnected(false)) return;
        _isSyncing = true;
        try
        {
            var batch = Stamp(Rows);
            if (await _upload.Send(batch)) Forget(batch.Length);
        }
        finally
        {
            _isSyncing = false;
            Tidy();
        }
    }

    /// <summary>Rows that have arrived must not be sent again by a start after a crash.</summary>
    private void Forget(int count)
    {
        Rows.RemoveRange(0, count);
        DependencyProvider.TryGetInstance<CommonDataHandler>()?.SaveSoon(_file);
    }

    private async Task SendImmediateRows()
    {
        if (_isSendingImmediateRows || !CanSend) return;
        _isSendingImmediateRows = true;
        try
        {
            while (_immediateRows.Count > 0)
            {
                var batch = Stamp(_immediateRows);
                if (!await TrackUpload.SendAtOnce(batch)) return;
                _immediateRows.RemoveRange(0, batch.Length);
            }
        }
        finally
        {
            _isSendingImmediateRows = false;
        }
    }

    private TrackData[] Stamp(List<TrackData> rows)
    {
        foreach (var row in rows)
        {
            row.UserId = _userDataHandler!.UserId;
            row.GamePlayerId = _userDataHandler.GamePlayerId;
            row.GameId = _gameCallbacksHandler!.GetGameId();
        }

        return [.. rows];
    }

    /// <summary>Somebody who is never online keeps the newest rows only.</summary>
    private void Tidy()
    {
        if (!_isSyncing && Rows.Count > MAX_TRACK_DATA_LENGTH) Rows.RemoveRange(0, Rows.Count - MAX_TRACK_DATA_LENGTH);
        _file.DataModifier.DirtyBit = true;
    }
}
