using Tolvane.Ads.Data;

namespace Tolvane.Ads.Mediation;

/// <summary>The units of one kind of ad: what each of them has loaded, and who wants to know what happens to it.</summary>
/// <param name="format">The kind.</param>
/// <param name="name">Its name in telemetry.</param>
internal sealed class AdUnits(AdFormat format, string name)
{
    public AdFormat Format => format;

    public string Name => name;

    public IReadOnlyList<string> Keys { get; set; } = [];

    /// <summary>By unit, in the order of the keys.</summary>
    public Dictionary<string, AdsData> Data { get; } = [];

    /// <summary>Unix seconds; so the next one.</summary>
    public long LastRequestTimestamp { get; set; }

    public long LastLoadedTimestamp { get; set; }

    public Action<AdStep>? Happened { get; set; }

    /// <summary>The configured units, unless others are named.</summary>
    public void TakeKeys(IReadOnlyList<string> configured, IReadOnlyList<string>? others = null) =>
        Keys = others is { Count: > 0 } ? others : configured;

    public void Add(string key) => Data[key] = new AdsData { AdInfo = new AdInfo { AdUnitId = key } };

    /// <summary>Of those that wait to be shown the one that pays most; of equal ones the first.</summary>
    public AdsData? FindBest() => Data.Values.Where(unit => unit is { IsWaiting: true, AdInfo.AdRevenue: > -1 }).MaxBy(unit => unit.AdInfo.AdRevenue);

    /// <summary>-1 where nothing waits.</summary>
    public double GetMaximumRevenue() => FindBest()?.AdInfo.AdRevenue ?? -1;
}
