using System.Diagnostics;
using System.Globalization;
using System.Net.NetworkInformation;
using System.Reflection;
using Engine.Hosting;

namespace Tolvane.Common.Platform;

/// <summary>
/// The desktop's answers: there are no neighbouring apps and no store. Make it before the boot sets the invariant
/// culture, which knows no country.
/// </summary>
public sealed class DesktopPlatform : INativePlatform
{
    private const string CountryWithoutRegion = "US";
    private const string IdFile = "device-id";

    private readonly string _country = ReadCountry();

    public string GetCountry() => GameHost.Require().Country ?? _country;

    public string GetSystemLanguage() => GameHost.Require().Desktop.Language;

    public bool IsAppInstalled(string packageId) => false;

    /// <summary>A game's page takes the place of its store number.</summary>
    public bool OpenApp(string packageId, string storeId) =>
        CommonUtil.IsSecureAddress(storeId) && GameHost.Require().Desktop.OpenAddress(storeId);

    public void OpenStoreListing(string packageId)
    {
    }

    public bool IsFromStore() => false;

    /// <summary>A random identifier of this installation; deleting the file makes a new one.</summary>
    public string GetAdvertisingId()
    {
        var path = Path.Combine(GameHost.Require().DataFolder, IdFile);
        if (File.Exists(path) && Guid.TryParse(File.ReadAllText(path), out var known))
            return known.ToString();

        var id = Guid.NewGuid().ToString();
        SafeFile.WriteAllText(path, id);
        return id;
    }

    public int GetBuildVersionCode()
    {
        var version = (Assembly.GetEntryAssembly() ?? typeof(DesktopPlatform).Assembly).GetName().Version!;
        return (version.Major * 10000) + (version.Minor * 100) + version.Build;
    }

    public bool IsDarkModeOn() => GameHost.Require().Desktop.PrefersDark;

    public string GetOsVersion() => Environment.OSVersion.Version.ToString();

    /// <summary>Level 0: questions that only newer phones ask never come up.</summary>
    public string GetOsDescription() => $"{Environment.OSVersion.Platform} / API-000";

    public string GetInternetSource() => NetworkInterface.GetIsNetworkAvailable() ? "wifi" : "unknown";

    public long GetMemoryInMegabytes() => GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / (1024 * 1024);

    public int GetRefreshRate() => (int)MathF.Round(GameHost.Require().Desktop.RefreshRate);

    public double GetSecondsSinceStart()
    {
        using var process = Process.GetCurrentProcess();
        return (TimeProvider.System.GetLocalNow() - process.StartTime).TotalSeconds;
    }

    public void ShowToast(string longText) => Dudodu.Log(longText);

    private static string ReadCountry()
    {
        try
        {
            var code = new RegionInfo(CultureInfo.CurrentCulture.Name).TwoLetterISORegionName;
            return code is { Length: 2 } && code.All(char.IsAsciiLetterUpper) ? code : CountryWithoutRegion;
        }
        catch (ArgumentException)
        {
            return CountryWithoutRegion;
        }
    }
}
