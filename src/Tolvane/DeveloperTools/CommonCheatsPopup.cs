/*
 * Offers the operations that games share on the makers' panel: ads, further tool popups, a restart
 * and the deletion of game data. Initialize only calls SpawnOnce; the attribute on an operation
 * carries its label and widget type. Services are looked up when an operation runs, not when the
 * popup is made. Both ways to restart go through SaveAndRestart, which writes the save files
 * first.
 */
using Engine.Timing;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Economy;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Screens;
using Tolvane.UI.Widgets;

namespace Tolvane.DeveloperTools;

/// <summary>
/// The makers' panel. An operation with a <see cref="CheatButtonAttribute"/> is on it; those of the game's own class
/// come before the common ones.
/// </summary>
public abstract partial class CommonCheatsPopup : DeveloperPopup
{
    private const string Source = "cheats";
    private const float SecondsToRead = 2;

    public CheatWidgets Widgets { get; set; } = null!;

    private static NoAdsManager NoAdsManager => DependencyProvider.Get<NoAdsManager>();

    public override void Initialize(ZumScreenData? data) => SpawnOnce();

    [CheatButton("Ads Debugger")]
    public void OpenTestSuite1() => DependencyProvider.Get<AdsManager>().ShowTestSuite(0);

    /// <summary>
    /// The toggle means "ads are on", while the manager keeps "ads free", so this method and
    /// GetInterstitialAdsState both negate. Switching it off calls SetAdsFreeRewarded(true). Change
    /// one only together with the other.
    /// </summary>
    [CheatButton("Interstitial Ads", WidgetType = CheatWidgetType.Toggle, InitialStateGetter = nameof(GetInterstitialAdsState))]
    public void OnInterstitialAdsToggleChanged(bool isOn) => NoAdsManager.SetAdsFreeRewarded(!isOn);

    [CheatButton("Runtime Cheats")]
    public void OnRuntimeCheatsClicked() => ScreenManager.OpenPopup<RuntimeCheatsPopup>();

    [CheatButton("Save / Load")]
    public void OnSaveLoadBtnClick() => ScreenManager.OpenPopup<SaveLoadCheatPopup>();

    [CheatButton("Change Time")]
    public void OnChangeTimeBtnClick() => ScreenManager.OpenPopup<ChangeTimeCheatPopup>();

    [CheatButton("Restart App")]
    public Task RestartApp() => SaveAndRestart("cheat_popup");

    /// <summary>
    /// The answer comes through a callback, so the restart gets a Try of its own. The lambda
    /// returns a task, which Try awaits, so an exception during the restart is logged and shown.
    /// </summary>
    [CheatButton("Delete Game Data")]
    public void DeleteGameData() => DependencyProvider.Get<CloudSaveManager>().DeleteGameData(
        isDeleted => Try(() => RestartWithoutCloudCopy(isDeleted)));

    public bool GetInterstitialAdsState() => !NoAdsManager.IsAdsFree;

    protected static void AddToInventory(InventoryItemEnum item, int count)
    {
        DependencyProvider.Get<InventoryManager>().AddToInventory(item, count, Source);
        DependencyProvider.Get<SignalBus>().Fire(new ForceReferenceCurrencyElementSignal());
        Dudodu.Log($"[CommonCheatsPopup] Added {count}x {item} via cheats.");
    }

    /// <summary>The save files of this machine stay, which nobody would guess from the button.</summary>
    private async Task RestartWithoutCloudCopy(bool isDeleted)
    {
        Dudodu.Log($"Deleting Data {isDeleted}");
        Say(isDeleted ? "The cloud copy is gone. The saves on this machine stay." : "The cloud copy could not be deleted.");
        // The restart follows whether or not the deletion worked. Without this wait it would take
        // the answer away before anyone could read it.
        await Delay.Unscaled(SecondsToRead);
        await SaveAndRestart("delete data");
    }
}
