using Tolvane.Assets;

namespace Tolvane.Mechanics.Bubbles;

/// <summary>When bubbles may come. What they make of it is up to them.</summary>
public sealed class BubblePopConfigAsset : VelkoAsset
{
    public long CooldownInSeconds { get; init; }

    public int MinGameCompletesForUnlock { get; init; }

    /// <summary>Seconds.</summary>
    public long BubbleLifeTime { get; init; }

    /// <summary>The first bubble ever is free.</summary>
    public bool FirstFree { get; init; }

    /// <summary>One in so many is free.</summary>
    public int FreqFree { get; init; }

    public int BubbleLimitPerGame { get; init; }
}
