using Numora.Chapters;
using Numora.Constants;
using Tolvane.Assets;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Items;

namespace Numora.Economy;

/// <summary>Knows what things cost, and pays the end of each chapter once, also where the player did not see it.</summary>
internal sealed class EconomyManager : BaseManager
{
    public EconomySettings Settings { get; private set; } = null!;

    private static ChaptersProgressManager Chapters => DependencyProvider.Get<ChaptersProgressManager>();

    public override async Task Initialize()
    {
        if (!DependencyProvider.Get<InventoryManager>().IsRead)
            throw new InvalidOperationException("What the player has is not known: whatever he earned now would be lost.");

        Settings = await DependencyProvider.Get<AssetProvider>().LoadAssetAsync<EconomySettings>(DefaultInventoryAsset.Key)
            ?? throw new InvalidOperationException("Nobody knows what things cost.");
        ConcludeChapter();
    }

    /// <summary>
    /// Moves on from a completed chapter and gives what its end is worth. Answers what that was; nothing while the chapter
    /// goes on.
    /// </summary>
    public IReadOnlyList<InventoryGrantItem> ConcludeChapter()
    {
        if (!Chapters.CheckUnlockNewChapter())
            return [];

        foreach (var item in Settings.ChapterRewards)
            DependencyProvider.Get<InventoryManager>().AddToInventory(item, GameTrackingConstants.TRACK_CHAPTER_COMPLETE);
        return Settings.ChapterRewards;
    }
}
