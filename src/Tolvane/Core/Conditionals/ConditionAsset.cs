namespace Tolvane.Core.Conditionals;

/// <summary>
/// Base of the assets whose methods answer a setting from the player's situation. A method is found by name;
/// it returns T and takes nothing, or a list of the T from which it chooses.
/// </summary>
public abstract class ConditionAsset;
