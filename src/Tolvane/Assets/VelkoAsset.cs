namespace Tolvane.Assets;

/// <summary>Base of the library's configuration assets. One that features change while playing is <see cref="ICloneable"/>.</summary>
public abstract class VelkoAsset;
