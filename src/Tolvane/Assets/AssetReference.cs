namespace Tolvane.Assets;

/// <summary>Names one asset that must exist: loading it fails instead of answering nothing.</summary>
public readonly record struct AssetReference(string Key)
{
    public override string ToString() => Key;
}
