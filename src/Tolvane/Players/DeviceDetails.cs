using Engine.Hosting;
using Tolvane.Common;
using Tolvane.Common.Platform;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Tracking;

namespace Tolvane.Players;

/// <summary>Where the device is. Others hear of the country as soon as one is known.</summary>
public sealed class DeviceDetails : BaseManager
{
    private readonly DeviceDetailsDataManager _dataManager = new();

    public override List<Type> Dependencies { get; } = [typeof(CommonDataHandler)];

    /// <summary>Called with the country code whenever it was asked for.</summary>
    public Action<string>? OnCountryReceivedAction { get; set; }

    public override async Task Initialize()
    {
        await _dataManager.AsyncLoadDataAndRegisterHandler();
        DependencyProvider.BindInstance(_dataManager);
        if (GetCountryCode().Length > 0)
            OnCountryReceived(GetCountryCode());
    }

    public string GetCountryCode() => _dataManager.DataModifier.CountryCode;

    public string GetRegionCode() => _dataManager.DataModifier.RegionCode;

    public string GetContinentCode() => _dataManager.DataModifier.ContinentCode;

    /// <param name="code">Empty keeps the known one; listeners hear of it all the same.</param>
    public void SetCountryCode(string? code)
    {
        if (!string.IsNullOrEmpty(code))
            _dataManager.Change(data => data.CountryCode = code);
        OnCountryReceived(GetCountryCode());
    }

    public void SetRegionCode(string? code)
    {
        if (!string.IsNullOrEmpty(code))
            _dataManager.Change(data => data.RegionCode = code);
    }

    public void SetContinentCode(string? code)
    {
        if (!string.IsNullOrEmpty(code))
            _dataManager.Change(data => data.ContinentCode = code);
    }

    /// <summary>Remembers the system's description. Answers the former one where it has changed, else null.</summary>
    public string? SeeSystem(string description)
    {
        var former = _dataManager.DataModifier.CurrentOs;
        if (former == description)
            return null;

        _dataManager.Change(data => data.CurrentOs = description);
        return former;
    }

    public DeviceTypeEnum GetDeviceType() => TabletUtils.IsTablet ? DeviceTypeEnum.tablet : DeviceTypeEnum.phone;

    private void OnCountryReceived(string code)
    {
        var screen = GameHost.Require().Stage.PixelSize;
        Track.AddTracking(
            TrackingConstants.TRACK_DEVICE,
            CommonUtil.Native.GetOsDescription(),
            $"{screen.X:0}",
            $"{screen.Y:0}",
            code.ToLowerInvariant(),
            GetDeviceType().ToString(),
            $"{CommonUtil.Native.GetMemoryInMegabytes()}_{CommonUtil.Native.GetRefreshRate()}");
        OnCountryReceivedAction?.Invoke(code);
    }
}
