/*
 * Carries no data, so only its type tells a receiver anything.
 */
namespace Tolvane.Contracts;

public readonly record struct OnAdsFreeButtonClicked;
