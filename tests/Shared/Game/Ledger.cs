using Tolvane.Tracking;

namespace Numora.Tests;

/// <summary>What the game itself reports: every grant and every spend, and what opened without being asked.</summary>
internal sealed class Ledger : Track
{
    private readonly Dictionary<string, int> _owned = [];

    /// <summary>By item and source; what was spent is negative.</summary>
    public SortedDictionary<string, int> Flows { get; } = new(StringComparer.Ordinal);

    public List<string> Opened { get; } = [];

    /// <summary>Totals that do not follow from the grants and spends before them.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>From now on it hears the game that has just started.</summary>
    public void Listen() => Open();

    /// <summary>The player has as much as the rows say. The first look tells what a new player has.</summary>
    public void Compare(string item, int count)
    {
        if (_owned.TryAdd(item, count) || _owned[item] == count)
            return;

        Faults.Add($"{item}: {count}, not {_owned[item]}");
        _owned[item] = count;
    }

    public int Sum(string item, int sign) =>
        Flows.Where(flow => flow.Key.StartsWith(item + " ", StringComparison.Ordinal) && Math.Sign(flow.Value) == sign).Sum(flow => flow.Value);

    public void BeginDay()
    {
        Flows.Clear();
        Opened.Clear();
    }

    protected override void Add(TrackData row, bool immediate)
    {
        if (row is { K: "popup_manager", C: "trigger" })
            Opened.Add(row.O!);
        if (row is not { K: "cash", O: { } item })
            return;

        var change = int.Parse(row.G!) * (row.P == "spend" ? -1 : 1);
        var flow = $"{item} {row.C}{(change < 0 ? " -" : "")}";
        Flows[flow] = Flows.GetValueOrDefault(flow) + change;
        if (!_owned.TryGetValue(item, out var before))
            return;

        _owned[item] = before + change;
        Compare(item, int.Parse(row.F!));
    }

    protected override void CheckAndSend()
    {
    }
}
