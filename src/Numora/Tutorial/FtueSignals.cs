namespace Numora.Tutorial;

/// <summary>The player has tapped what the hand points at.</summary>
internal readonly record struct TouchZoneClickedSignal;

/// <summary>The player has dropped the tile on its cell.</summary>
internal readonly record struct FtueTilePlacedSignal;
