/*
 * Answers the library's questions about the player, the wallet, the tracking and the theme.
 * Managers are looked up at each call, so a question asked early in the start gets zero, false or
 * an empty text instead of an exception. The banner flag is kept here: the shown and hidden
 * callbacks go through ToggleBanner, which stores it and tells the signal bus.
 */
using System.Numerics;
using Numora.Board;
using Numora.Chapters;
using Numora.Constants;
using Numora.Economy;
using Numora.Grants;
using Numora.Look;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Economy;
using Tolvane.Grants;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Network;
using Tolvane.Screens;

namespace Numora.Boot;

/// <summary>The game's answers to the library. A manager that is not there yet counts as nothing.</summary>
internal sealed class NumoraGameCallbacks : GameCallbacks, IGrantPopupOpener
{
    /// <summary>
    /// Negative, so that it cannot be mistaken for a real count of zero.
    /// </summary>
    private const int NotCounted = -1;

    private bool _isBannerShown;

    /// <summary>
    /// ToggleBanner asks for the bus through Needed and has no fallback, so it is declared here.
    /// The other managers may be missing.
    /// </summary>
    public override List<Type> Dependencies { get; } = [typeof(SignalBus)];

    public override bool LastBannerToggleValue => _isBannerShown;

    public override int GetCurrentLevel() => NotCounted;

    public override int GetTotalLevelsCompleted() =>
        DependencyProvider.TryGetInstance<PlayerProgressManager>()?.TotalLevelsCompleted ?? 0;

    public override int GetLatestLevel() => NotCounted;

    /// <summary>
    /// The comparison with true turns a missing store into false.
    /// </summary>
    public override bool IsPayer() => DependencyProvider.TryGetInstance<StoreManager>()?.IsPayer() == true;

    public override int GetWalletBalance() =>
        DependencyProvider.TryGetInstance<InventoryManager>()?.GetCountForItem(NumoraInventory.Coins) ?? 0;

    public override string GetLoginDetails() => "";

    public override string GetGameId() => GameConstants.GAME_ID;

    public override string GetEnvironmentId() => ServiceSettings.Current.EnvironmentId;

    public override int GetTotalMovesCount() => NotCounted;

    public override void OnBannerShown() => ToggleBanner(true);

    public override void OnBannerHidden() => ToggleBanner(false);

    public override string GetClassTrackingForLevel() => "";

    public override string GetPhylumTrackingForWorld()
    {
        // In chapter 3 during the tutorial this gives "ch_3:ftue_0". With neither manager there
        // yet it gives "ch_0:".
        var chapter = DependencyProvider.TryGetInstance<ChaptersProgressManager>()?.ChapterIndex ?? 0;
        return $"ch_{chapter}:{GetPlace(DependencyProvider.TryGetInstance<GameCacheHandler>())}";
    }

    public override string GetCombinedWorldAndLevelTracking() => "";

    public override bool IsCurrency(string item) => item == NumoraInventory.Coins.Value;

    public override IReadOnlySet<InventoryItemEnum> GetInventoryItems() => NumoraInventory.InclusionList;

    public override Vector2? GetReferenceResolution() => new(Theme.Style.Canvas.Width, Theme.Style.Canvas.Height);

    public void OpenGenericGrantAnimationPopup(GenericGrantPopupData popupData) =>
        ScreenManager.OpenPopup<GenericGrantPopupWithCurrencyRefresh>(popupData);

    public override string GetStoreUrl() => ServiceSettings.Current.StorePage;

    public override string GetBundleId() => "numora";

    public override string GetAppStoreId() => "";

    /// <summary>
    /// The order matters: if both flags are set, the screen outside the game wins. A handler with
    /// neither flag set counts as the tutorial.
    /// </summary>
    private static string GetPlace(GameCacheHandler? places) => places switch
    {
        null => "",
        { IsNonGameScreenActive: true } => places.GetNonGameScreenMeta(),
        { IsGameScreenActive: true } => places.GetGameScreenMeta(),
        _ => "ftue_0",
    };

    private void ToggleBanner(bool isShown)
    {
        // Stored before the signal is fired, so that a listener which reads LastBannerToggleValue
        // already gets the new value.
        _isBannerShown = isShown;
        Needed<SignalBus>().Fire(new OnBannerToggled(isShown));
    }
}
