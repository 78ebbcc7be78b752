using Engine.Scene;

namespace Tolvane.Store;

/// <summary>What a store shows, from top to bottom.</summary>
public sealed record StoreConfig(IReadOnlyList<StoreSubConfig> StoreConfigEntries);

/// <summary>One entry of a store. Some choose what they show each time when the store is built.</summary>
public abstract class StoreSubConfig
{
    /// <summary>What it shows now; null for nothing.</summary>
    public abstract StoreRowConfig? GetCurrentSubConfig();
}

/// <summary>One certain row.</summary>
/// <param name="behaviour">Makes the row, a <see cref="StoreConfigBehaviour"/>.</param>
/// <param name="platformProductId">What the row sells; empty where it sells nothing. Without a price the row stays away.</param>
public class StoreRowConfig(ITemplate behaviour, string platformProductId = "") : StoreSubConfig
{
    public ITemplate Behaviour => behaviour;

    public string PlatformProductId => platformProductId;

    public override StoreRowConfig? GetCurrentSubConfig() => this;
}

/// <summary>Stands over the rows after it; where all of them stay away, so does the heading.</summary>
public class StoreHeaderConfig(ITemplate behaviour) : StoreRowConfig(behaviour);
