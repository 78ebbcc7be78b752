namespace Tolvane.Contracts;

/// <summary>The player wants to be rid of the banner.</summary>
public readonly record struct OnAdsFreeButtonClicked;
