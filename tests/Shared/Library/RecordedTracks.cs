using Tolvane.Tracking;

namespace Tolvane.Tests;

/// <summary>Telemetry that only remembers, each row as "k p c o f g s" without the empty texts.</summary>
internal sealed class RecordedTracks : Track
{
    /// <summary>The category of rows that cannot be sent.</summary>
    public const string Broken = "broken";

    public RecordedTracks()
    {
        Open();
        Rows.Clear();
    }

    public List<string> Rows { get; } = [];

    protected override void Add(TrackData row, bool immediate)
    {
        if (row.K == Broken)
            throw new InvalidOperationException("This row breaks off whatever sends it.");

        Rows.Add(string.Join(' ', new[] { row.K, row.P, row.C, row.O, row.F, row.G, row.S }.Where(text => !string.IsNullOrEmpty(text))));
    }

    protected override void CheckAndSend()
    {
    }
}
