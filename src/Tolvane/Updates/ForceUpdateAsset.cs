using Tolvane.Assets;
using Tolvane.Core.Conditionals;

namespace Tolvane.Updates;

/// <summary>Whether the game offers updates from the store.</summary>
public sealed class ForceUpdateAsset : VelkoAsset
{
    public bool EnableForceUpdateFeatureOnAndroid { get; init; }

    /// <summary>For another platform.</summary>
    public bool EnableForceUpdateFeatureOnIos { get; init; }

    /// <summary>Whether the player shall be asked now.</summary>
    public Conditional<bool> Func { get; init; } = new();
}

/// <summary>Asks nobody. A game that wants to ask brings a condition of its own.</summary>
public sealed class ForceUpdateConditionAsset : ConditionAsset
{
    public bool ShouldShowUpdate() => false;
}
