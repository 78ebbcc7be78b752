using Engine.Hosting;

namespace Tolvane.Common.Platform;

public enum EnumDeviceType
{
    Tablet,
    Phone,
}

/// <summary>Whether there is a tablet's room: a large picture that is not long and narrow.</summary>
public static class TabletUtils
{
    private const float LongestShape = 2;
    private const float SmallestDiagonal = 6.5f;

    private static bool? _isTablet;

    /// <summary>As it was at the first question; a window that changes its size changes no pictures.</summary>
    public static bool IsTablet => _isTablet ??= GetDeviceType() == EnumDeviceType.Tablet;

    public static EnumDeviceType GetDeviceType()
    {
        var size = GameHost.Require().Stage.PixelSize;
        var shape = Math.Max(size.X, size.Y) / Math.Min(size.X, size.Y);
        return shape < LongestShape && DeviceDiagonalSizeInInches() > SmallestDiagonal ? EnumDeviceType.Tablet : EnumDeviceType.Phone;
    }

    public static float DeviceDiagonalSizeInInches()
    {
        var host = GameHost.Require();
        return (host.Stage.PixelSize / host.Desktop.DotsPerInch).Length();
    }
}
