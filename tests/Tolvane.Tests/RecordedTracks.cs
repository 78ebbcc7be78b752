using Tolvane.Tracking;

namespace Tolvane.Tests;

/// <summary>Telemetry that only remembers, each row as "k p c o f g s" without the empty texts.</summary>
internal sealed class RecordedTracks : Track
{
    public RecordedTracks()
    {
        Open();
        Rows.Clear();
    }

    public List<string> Rows { get; } = [];

    protected override void Add(TrackData row, bool immediate) => Rows.Add(string.Join(
        ' ', new[] { row.K, row.P, row.C, row.O, row.F, row.G, row.S }.Where(text => !string.IsNullOrEmpty(text))));

    protected override void CheckAndSend()
    {
    }
}
