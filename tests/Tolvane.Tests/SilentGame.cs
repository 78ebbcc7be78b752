/*
 * Answers each GameCallbacks question with a fixed value: zero, false, null or an empty string. A
 * test can set just one answer, the inventory set, through the constructor. The banner
 * notifications have empty bodies, so a test that triggers them sees no effect from here.
 */
using System.Numerics;
using Tolvane.Contracts;
using Tolvane.Items;

namespace Tolvane.Tests;

/// <summary>Answers the library's questions with nothing.</summary>
/// <param name="items">What its telemetry follows.</param>
internal class SilentGame(params InventoryItemEnum[] items) : GameCallbacks
{
    public override bool LastBannerToggleValue => false;

    /// <summary>
    /// Builds a new set on each call. Duplicates among the items collapse, and a game made without
    /// arguments gives an empty set, not null.
    /// </summary>
    public override IReadOnlySet<InventoryItemEnum> GetInventoryItems() => items.ToHashSet();

    public override Vector2? GetReferenceResolution() => null;

    public override bool IsCurrency(string item) => false;

    public override bool IsPayer() => false;

    public override int GetCurrentLevel() => 0;

    public override int GetTotalLevelsCompleted() => 0;

    public override int GetLatestLevel() => 0;

    public override int GetWalletBalance() => 0;

    public override int GetTotalMovesCount() => 0;

    public override string GetLoginDetails() => "";

    public override string GetGameId() => "";

    public override string GetEnvironmentId() => "";

    public override string GetClassTrackingForLevel() => "";

    public override string GetPhylumTrackingForWorld() => "";

    public override string GetCombinedWorldAndLevelTracking() => "";

    public override string GetStoreUrl() => "";

    public override string GetBundleId() => "";

    public override string GetAppStoreId() => "";

    public override void OnBannerShown()
    {
    }

    public override void OnBannerHidden()
    {
    }
}
