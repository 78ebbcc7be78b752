using Engine.Hosting;
using Engine.Timing;
using Tolvane.Common.Platform;

namespace Tolvane.Common;

/// <summary>Questions to the device. A failure is reported and answered with the default, except where stated.</summary>
public static partial class CommonUtil
{
    private static readonly Dictionary<string, bool> IsAppInstalledCache = [];
    private static int? _buildVersionCode;
    private static string? _osVersion;

    /// <summary>The device below; a test gives its own.</summary>
    public static INativePlatform Native { get; set; } = new DesktopPlatform();

    /// <summary>The advertising identifier, once <see cref="CacheDeviceIdAsync"/> has read it.</summary>
    public static string CachedDeviceId { get; private set; } = "";

    /// <summary>Called once for each boot: what was installed may have changed while the game was in the background.</summary>
    public static void Initialize()
    {
        IsAppInstalledCache.Clear();
        GameHost.Require().Life.PauseChanged -= ForgetInstalledApps;
        GameHost.Require().Life.PauseChanged += ForgetInstalledApps;
    }

    public static string GetCountryCodeFromNative() => Ask(Native.GetCountry, "");

    public static bool IsAppInstalled(string packageId)
    {
        if (IsAppInstalledCache.TryGetValue(packageId, out var known))
            return known;
        return Ask(() => IsAppInstalledCache[packageId] = Native.IsAppInstalled(packageId), false);
    }

    /// <param name="packageId">The other app.</param>
    /// <param name="appStoreId">Where it is found as long as it is not installed.</param>
    /// <returns>Whether there was something to open.</returns>
    public static bool OpenApp(string packageId, string appStoreId) => Ask(() => Native.OpenApp(packageId, appStoreId), false);

    public static void OpenPlayStoreListing(string packageId) => Guard.Run(() => Native.OpenStoreListing(packageId));

    public static bool IsDownloadedFromStore() => Ask(Native.IsFromStore, false);

    public static string? GetTestingAdsIdentifier() => Ask(Native.GetAdvertisingId, null);

    /// <summary>A failure reaches the caller.</summary>
    public static int GetBuildVersionCode() => _buildVersionCode ??= Native.GetBuildVersionCode();

    /// <summary>A failure reaches the caller.</summary>
    public static string GetOsVersion() => _osVersion ??= Native.GetOsVersion();

    /// <summary>The three digits after the first "-" of the system's description. A failure reaches the caller.</summary>
    public static int GetAndroidSDKVerion()
    {
        var description = Native.GetOsDescription();
        return int.Parse(description.AsSpan(description.IndexOf('-') + 1, 3));
    }

    /// <summary>Platform code of telemetry.</summary>
    public static int GetPlatform() => OperatingSystem.IsMacOS() ? 2 : -1;

    /// <summary>"mobile", "wifi" or "unknown".</summary>
    public static string GetInternetSource() => Ask(Native.GetInternetSource, "unknown");

    public static void ShowNativeToast(string longText) => Guard.Run(() => Native.ShowToast(longText));

    /// <summary>Reads the advertising identifier on a worker; a failure keeps the former one.</summary>
    public static async Task CacheDeviceIdAsync()
    {
        try
        {
            CachedDeviceId = await Workers.Run(Native.GetAdvertisingId) ?? "";
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
        }
    }

    private static void ForgetInstalledApps(bool paused)
    {
        if (!paused)
            IsAppInstalledCache.Clear();
    }

    private static T Ask<T>(Func<T> question, T byDefault)
    {
        try
        {
            return question();
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
            return byDefault;
        }
    }
}
