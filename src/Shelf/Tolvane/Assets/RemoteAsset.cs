namespace Tolvane.Assets;

/// <summary>Base of configuration that may be renewed by a download.</summary>
public abstract class RemoteAsset : VelkoAsset;
