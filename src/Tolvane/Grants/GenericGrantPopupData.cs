using Tolvane.Items;
using Tolvane.Screens;

namespace Tolvane.Grants;

/// <summary>What was granted, and how it is shown.</summary>
/// <param name="items">In the order of showing.</param>
/// <param name="prioritizeIndices">Items shown one by one, before all others together.</param>
public class GenericGrantPopupData(IEnumerable<GenericGrantItem> items, params int[] prioritizeIndices) : ZumScreenData
{
    public GenericGrantPopupData(GenericGrantItem item, params int[] prioritizeIndices)
        : this([item], prioritizeIndices)
    {
    }

    public IReadOnlyList<InventoryGrantItem> Items { get; } =
        [.. items.Select(item => item as InventoryGrantItem ?? new InventoryGrantItem(item.Quantity, item.Item))];

    public IReadOnlyList<int> PrioritizeIndices { get; } = prioritizeIndices;

    /// <summary>Seconds in which the popup comes, and goes.</summary>
    public float FadeAnimationDuration { get; init; } = 0.3f;

    /// <summary>Seconds for which the caller would have it stay; the popup goes by its items.</summary>
    public float ScreenDuration { get; init; } = 3;

    /// <summary>Ends the telemetry row of the closing.</summary>
    public string TrackG { get; init; } = "";
}
