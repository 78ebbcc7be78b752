namespace Tolvane.Core;

/// <summary>Marks a manager or screen that holds its place but is off: its feature is still to be built.</summary>
public interface IFeatureToCome;
