using Engine.Hosting;
using Tolvane.Common;

namespace Tolvane.Bridge;

public static class DiskSpaceUtils
{
    private static double? _freeShare;

    /// <summary>Free share of the drive that holds the player's data, 0 to 1; 1 where it cannot be told.</summary>
    public static double GetPercentageFreeSpace(bool forceRefresh)
    {
        if (forceRefresh || _freeShare == null)
            _freeShare = Measure();
        return _freeShare ?? 1;
    }

    private static double? Measure()
    {
        try
        {
            var drive = new DriveInfo(GameHost.Require().DataFolder);
            return drive is { AvailableFreeSpace: > 0, TotalSize: > 0 } ? drive.AvailableFreeSpace / (double)drive.TotalSize : null;
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
            return null;
        }
    }
}
