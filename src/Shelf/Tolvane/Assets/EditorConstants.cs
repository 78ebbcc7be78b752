namespace Tolvane.Assets;

internal sealed class EditorConstants : VelkoAsset
{
    /// <summary>Seconds between the makers' clock and the device's. The game itself runs by the device's clock.</summary>
    public long TimeOffset { get; set; }
}
