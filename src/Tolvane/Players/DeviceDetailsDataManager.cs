using Tolvane.Data;

namespace Tolvane.Players;

internal sealed class DeviceDetailsDataManager() : FileHandler<DeviceDetailsData>("deviceDetails.txt")
{
    /// <summary>Changes the record and marks it for the next save.</summary>
    public void Change(Action<DeviceDetailsData> change)
    {
        change(DataModifier);
        DataModifier.DirtyBit = true;
    }
}
