using Tolvane.Assets;

namespace Tolvane.Economy.Purchasing;

/// <summary>All that is sold for money. It stands with the other values of the economy.</summary>
public sealed class IapSettingsAsset : VelkoAsset
{
    /// <summary>Otherwise nothing is sold.</summary>
    public bool InitializeDuringAppInit { get; init; } = true;

    public List<IapProduct> Products { get; init; } = [];
}
