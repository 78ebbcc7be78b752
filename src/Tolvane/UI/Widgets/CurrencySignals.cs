namespace Tolvane.UI.Widgets;

/// <summary>Every currency counter shows what the player has, at once.</summary>
public readonly record struct ForceReferenceCurrencyElementSignal;

/// <summary>Every currency counter counts to what the player has.</summary>
public readonly record struct AnimationCurrencyElementTickerSignal;
