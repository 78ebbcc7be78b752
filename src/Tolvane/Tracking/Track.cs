using Tolvane.Core;

namespace Tolvane.Tracking;

/// <summary>
/// Where every feature reports what the player does, in rows of seven texts. Callable at any time on the main thread:
/// rows wait here until the manager that queues and sends them has started.
/// </summary>
public abstract class Track : BaseManager
{
    private static readonly List<TrackData> BeforeTrackingInitializedTrackings = [];
    private static Track? _queue;

    /// <param name="k">The category.</param>
    /// <param name="p">Second text of the row.</param>
    /// <param name="c">Third text of the row.</param>
    /// <param name="o">Fourth text of the row.</param>
    /// <param name="f">Fifth text of the row.</param>
    /// <param name="g">Sixth text of the row.</param>
    /// <param name="s">Seventh text of the row.</param>
    /// <param name="immediate">Sent at once, not with the next batch.</param>
    public static void AddTracking(
        string k = "", string p = "", string c = "", string o = "", string f = "", string g = "", string s = "", bool immediate = false)
    {
        var row = new TrackData(k, p, c, o, f, g, s);
        if (_queue == null)
            BeforeTrackingInitializedTrackings.Add(row);
        else
            _queue.Add(row, immediate);
    }

    /// <summary>Adds the seven texts of another row.</summary>
    public static void AddTracking(TrackData row) =>
        AddTracking(row.K ?? "", row.P ?? "", row.C ?? "", row.O ?? "", row.F ?? "", row.G ?? "", row.S ?? "");

    /// <summary>Sends what waits, if it can be sent now.</summary>
    public static void CheckAndSendTracking() => _queue?.CheckAndSend();

    /// <summary>The rows of the next game in this process wait for its own queue.</summary>
    internal static void Forget()
    {
        _queue = null;
        BeforeTrackingInitializedTrackings.Clear();
    }

    public override void Dispose()
    {
        if (_queue == this)
            _queue = null;
    }

    /// <summary>From now on this manager gets the rows, those first that came too early.</summary>
    protected void Open()
    {
        _queue = this;
        var early = BeforeTrackingInitializedTrackings.ToList();
        BeforeTrackingInitializedTrackings.Clear();
        early.ForEach(AddTracking);
    }

    protected abstract void Add(TrackData row, bool immediate);

    protected abstract void CheckAndSend();
}
