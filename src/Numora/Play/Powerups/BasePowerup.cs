using System.Globalization;
using Engine.Scene;
using Numora.Board;
using Numora.Constants;
using Numora.Economy;
using Numora.Look.Widgets;
using Numora.Play.Hints;
using Numora.Quests;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Tracking;

namespace Numora.Play.Powerups;

/// <summary>
/// A helper below the board. A use is paid with an item of its kind, else with coins, else with a video where the level
/// offers one; where nothing can pay, the way leads to the store.
/// </summary>
internal abstract partial class BasePowerup : Component
{
    protected const string Source = GameTrackingConstants.TRACK_POWERUP;

    private const float CoolDown = 1.2f;

    private readonly PowerUpPromptController _prompt = new();
    private readonly VureRivuroFeatureController _discounts = DependencyProvider.Get<VureRivuroFeatureController>();
    private readonly HintRefillingW2EFeature _videos = (HintRefillingW2EFeature)DependencyProvider.Get<QivRefillingW2EManager>()
        .GetRefillingW2EFeature(QivRefillingW2EFeatures.HintGameboard);
    private bool _isListening;

    /// <summary>What is seen of it.</summary>
    public required PowerUp Look { get; init; }

    /// <summary>Draws the player's eye.</summary>
    public required Breath PulsateAnim { get; init; }

    /// <summary>Before a discount.</summary>
    public required int PowerUpCostInCoins { get; init; }

    /// <summary>Coins cannot pay for it.</summary>
    public bool ShouldNotShowSpu { get; init; }

    public bool AllowDiscount { get; init; } = true;

    public abstract InventoryItemEnum PowerUp { get; }

    public int UltimatePowerUpCostInCoins => IsPowerUpDiscountActive
        ? PowerUpCostInCoins - PowerUpCostInCoins * DiscountPercentage / 100
        : PowerUpCostInCoins;

    public bool IsPowerUpDiscountActive { get; private set; }

    public abstract bool IsPowerUpUsable { get; }

    protected BoardInPlay Board { get; private set; } = null!;

    protected IHelpedScreen Screen { get; private set; } = null!;

    protected InventoryManager Inventory { get; private set; } = null!;

    protected SignalBus SignalBus { get; private set; } = null!;

    protected bool IsCooldownActive { get; private set; }

    /// <summary>Names it in telemetry.</summary>
    protected abstract string Name { get; }

    /// <summary>False when the level was solved or left while a film was watched.</summary>
    protected bool IsBoardInPlay => this.Alive() && _isListening;

    protected int Count => Inventory.GetCountForItem(PowerUp);

    protected bool HasTooFewCoins => Inventory.GetCountForItem(NumoraInventory.Coins) < UltimatePowerUpCostInCoins;

    private int DiscountPercentage => _discounts.GetPowerUpDiscountPercentage(PowerUp);

    public virtual void Initialize(BoardInPlay board, IHelpedScreen screen)
    {
        (Board, Screen) = (board, screen);
        SignalBus = DependencyProvider.Get<SignalBus>();
        Inventory = DependencyProvider.Get<InventoryManager>();
        CheckAndShowDiscount();
        Listen();
        DoOnInventoryUpdated();
        _prompt.Initialize(this, screen);
    }

    /// <summary>Bound to the press of the button.</summary>
    public abstract void ApplyPowerUp();

    /// <summary>Something can pay for a use, or the store can help.</summary>
    public bool IsBaseConditionSatisfiedForPowerUpPrompt() =>
        Count > 0 || CanShowCoinsForSpu() || CanShowW2EForSpu() || CanRedirectStore();

    public void PulsatePowerUp() => PulsateAnim.Enabled = true;

    public void StopPulsatingPowerUp() => PulsateAnim.Enabled = false;

    public void ForceStopPrompt() => _prompt.ForceStop();

    /// <summary>The level is over.</summary>
    public virtual void EndUse()
    {
        ForceStopPrompt();
        UnregisterSignals();
    }

    protected override void OnDestroyed()
    {
        UnregisterSignals();
        _prompt.Dispose();
    }

    protected virtual void OnMovePlayed(MovePlayedSignal signal) => _prompt.OnMovePlayed(signal.TargetCell);

    protected virtual void Listen()
    {
        _isListening = true;
        Inventory.InventoryUpdated += OnInventoryUpdated;
        _videos.OnRemainingCountChanged += OnVideosChanged;
        SignalBus.Register<MovePlayedSignal>(OnMovePlayed);
        SignalBus.Register<PowerupUsedSignal>(OnPowerupUsed);
    }

    protected virtual void StopListening()
    {
        Inventory.InventoryUpdated -= OnInventoryUpdated;
        _videos.OnRemainingCountChanged -= OnVideosChanged;
        SignalBus.Unregister<MovePlayedSignal>(OnMovePlayed);
        SignalBus.Unregister<PowerupUsedSignal>(OnPowerupUsed);
    }

    /// <summary>Plays and tells what every use has in common.</summary>
    protected void BeginUse()
    {
        if (_prompt.IsPowerUpAnimated)
            TrackDialog(o: GameTrackingConstants.TRACK_POWERUP_PULSATE, f: $"{TrackingConstants.TRACK_CLICK}_{PowerUp.Value}", p: Screen.TrackP);
        DependencyProvider.TryGetInstance<AudioController>()?.PlaySound(AudioConstants.HintTapAudioClipName);
    }

    protected static void TrackDialog(string o, string f, string g = "", string p = "") =>
        Track.AddTracking(k: TrackingConstants.TRACK_DIALOG, p: p, o: o, f: f, g: g);

    protected void TrackGame(string c, string g = "", string s = "") =>
        Track.AddTracking(k: TrackingConstants.TRACK_GAME, p: Screen.TrackP, c: c, g: g, s: s);

    /// <summary>The level is solved, or the screen is gone.</summary>
    private void UnregisterSignals()
    {
        if (_isListening)
            StopListening();
        _isListening = false;
    }

    private void OnInventoryUpdated(InventoryItemEnum item, InventoryUpdateValues values) => DoOnInventoryUpdated();

    private void OnVideosChanged(int count) => DoOnInventoryUpdated();

    private void OnPowerupUsed(PowerupUsedSignal signal) => DoOnInventoryUpdated();

    private static string Format(int number) => number.ToString(CultureInfo.InvariantCulture);
}
