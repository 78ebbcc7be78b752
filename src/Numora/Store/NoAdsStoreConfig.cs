using Tolvane.Core;
using Tolvane.Economy;
using Tolvane.Store;

namespace Numora.Store;

/// <summary>The way to a game without ads, until the player has it.</summary>
/// <param name="rows">One for each product but the first, which is sold elsewhere only.</param>
internal sealed class NoAdsStoreConfig(IReadOnlyList<StoreRowConfig> rows) : StoreSubConfig
{
    public override StoreRowConfig? GetCurrentSubConfig() =>
        DependencyProvider.Get<NoAdsManager>() is { IsAdsFree: false } noAds ? rows.ElementAtOrDefault(noAds.GetIndex() - 1) : null;
}
