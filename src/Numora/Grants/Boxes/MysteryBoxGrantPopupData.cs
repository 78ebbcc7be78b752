using Tolvane.Grants;
using Tolvane.Items;

namespace Numora.Grants.Boxes;

/// <param name="mysteryBoxType">Which box opens.</param>
/// <param name="featureName">Who gives it, for telemetry.</param>
/// <param name="items">In the box, and granted already.</param>
/// <param name="prioritizeIndices">Items shown one by one, before all others together.</param>
internal sealed class MysteryBoxGrantPopupData(
    MysteryBoxType mysteryBoxType, string featureName, IEnumerable<GenericGrantItem> items, params int[] prioritizeIndices)
    : GenericGrantPopupData(items, prioritizeIndices)
{
    public MysteryBoxType MysteryBoxType { get; } = mysteryBoxType;

    public string FeatureName { get; } = featureName;

    /// <summary>Further coins for each coin of the box after a video; found from the amount where not set.</summary>
    public float? MultiplierIncrementValue { get; init; }
}
