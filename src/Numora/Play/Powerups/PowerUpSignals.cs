namespace Numora.Play.Powerups;

/// <summary>One of the helpers was used; both show anew what the next use costs.</summary>
internal readonly record struct PowerupUsedSignal;

/// <summary>The player is about to choose a cell for a hint.</summary>
internal readonly record struct PickHintPowerUpClickedSignal;
