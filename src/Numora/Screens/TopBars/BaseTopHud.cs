/*
 * Handles the presses on a top bar's back and coin buttons and keeps the coin count in step with a
 * signal while the bar is enabled. Each press is reported first, then leads home, to a question
 * before leaving, or to the store. Both widgets may be missing, so a subclass can leave either
 * out.
 */
using Engine.Scene;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Tracking;
using Tolvane.UI.Buttons;
using Tolvane.UI.Widgets;

namespace Numora.Screens.TopBars;

/// <summary>What all top bars share: the way back, and the coins, which lead to the store.</summary>
internal abstract class BaseTopHud : Component
{
    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();
    /// <summary>
    /// Once set it stays set for the life of this bar.
    /// </summary>
    private bool _isDailyChallengeMode;
    private bool _allowCurrencyButtonClick = true;

    public CurrencyElement? CurrencyElement { get; init; }

    public VelkoButton? BackButton { get; init; }

    protected static ITopBarDoors Doors => DependencyProvider.Get<ITopBarDoors>();

    /// <summary>The way back asks first: the board is lost.</summary>
    public void SetIsDailyChallengeMode() => _isDailyChallengeMode = true;

    public void OnBackButtonPressed()
    {
        Report(TrackingConstants.TRACK_BACK);
        if (_isDailyChallengeMode)
            Doors.AskBeforeLeaving();
        else
            HomeDoor.Open();
    }

    public void OnCurrencyButtonPressed()
    {
        Report(TrackingConstants.TRACK_STORE);
        // A press while the coins are switched off is still reported, but opens nothing and adds
        // no click row.
        if (!_allowCurrencyButtonClick)
            return;

        // Read before the store opens, so that the store is told where the player came from.
        var screen = ScreenManager.GetCurrentScreen();
        DialogTrack.AddClick(TrackingConstants.TRACK_STORE);
        Doors.OpenStore(screen);
    }

    /// <summary>
    /// Switches off the effect and sound of a press; the back button, in contrast, loses its
    /// Interactable state.
    /// </summary>
    public void ToggleCurrencyButtonClick(bool value)
    {
        _allowCurrencyButtonClick = value;
        CurrencyElement?.ToggleClickSound(value);
    }

    public virtual void ToggleAllButtonsClick(bool value)
    {
        ToggleCurrencyButtonClick(value);
        if (BackButton is { } back)
            back.Interactable = value;
    }

    public void PresetCurrencyElement(PresetCurrencyElementSignal signal) => CurrencyElement?.UpdateCount(signal.StepValue);

    protected override void OnEnabled()
    {
        // Paired with OnDisabled: a disabled bar misses these signals.
        _signalBus.Register<PresetCurrencyElementSignal>(PresetCurrencyElement);
    }

    protected override void OnDisabled() => _signalBus.Unregister<PresetCurrencyElementSignal>(PresetCurrencyElement);

    private static void Report(string action)
    {
        // A top screen that is no ITrackedScreen leaves no row.
        if (ScreenManager.GetTopScreen() is ITrackedScreen screen)
            Track.AddTracking(screen.GetTopBarRow(action));
    }
}
