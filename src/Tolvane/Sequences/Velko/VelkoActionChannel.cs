namespace Tolvane.Sequences.Velko;

/// <summary>Through it the steps of one sequence hand each other what they have made. Every run has channels of its own.</summary>
public abstract class VelkoActionChannel;
