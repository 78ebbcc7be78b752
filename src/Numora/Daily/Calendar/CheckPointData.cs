using Numora.Grants.Boxes;
using Tolvane.Items;

namespace Numora.Daily.Calendar;

/// <summary>A box that a month's points open.</summary>
/// <param name="Value">The points.</param>
internal sealed record CheckPointData(int Value, MysteryBoxType MysteryBoxType, IReadOnlyList<InventoryGrantItem> RewardsForCheckpoint);
