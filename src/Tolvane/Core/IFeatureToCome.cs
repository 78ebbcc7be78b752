namespace Tolvane.Core;

/// <summary>Marks a manager that holds its place in the boot but is off: its feature is still to be built.</summary>
public interface IFeatureToCome;
