using Tolvane.Sequences.Actions;

namespace Numora.Tutorial.Steps;

/// <summary>Marks the beginning in the sequence; it has nothing to do.</summary>
internal sealed class BindFtueDependency : GameAction;
