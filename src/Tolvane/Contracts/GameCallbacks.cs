using System.Numerics;
using Tolvane.Core;
using Tolvane.Items;

namespace Tolvane.Contracts;

/// <summary>What the library must ask the game. Features go through <see cref="GameCallbacksHandler"/>.</summary>
public abstract class GameCallbacks : BaseManager
{
    /// <summary>Whether the ad banner was shown or hidden last.</summary>
    public abstract bool LastBannerToggleValue { get; }

    public abstract int GetCurrentLevel();

    public abstract int GetTotalLevelsCompleted();

    public abstract int GetLatestLevel();

    public abstract bool IsPayer();

    public abstract int GetWalletBalance();

    public abstract string GetLoginDetails();

    public abstract string GetGameId();

    public abstract string GetEnvironmentId();

    public abstract int GetTotalMovesCount();

    public abstract void OnBannerShown();

    public abstract void OnBannerHidden();

    public abstract string GetClassTrackingForLevel();

    /// <summary>Where in the game the player is, for telemetry.</summary>
    public abstract string GetPhylumTrackingForWorld();

    public abstract string GetCombinedWorldAndLevelTracking();

    public abstract bool IsCurrency(string item);

    /// <summary>The items that telemetry follows. Asking makes sure that all kinds are known.</summary>
    public abstract IReadOnlySet<InventoryItemEnum> GetInventoryItems();

    /// <summary>The size that always fits on the canvas, or null for the stage's own.</summary>
    public virtual Vector2? GetReferenceResolution() => null;

    public abstract string GetStoreUrl();

    public abstract string GetBundleId();

    public abstract string GetAppStoreId();
}
