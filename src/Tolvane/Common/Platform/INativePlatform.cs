namespace Tolvane.Common.Platform;

/// <summary>What the library asks of the device. Calls may fail; <see cref="CommonUtil"/> answers for them.</summary>
public interface INativePlatform
{
    /// <summary>Two letters, never empty.</summary>
    string GetCountry();

    /// <summary>English name of the player's language, such as "French".</summary>
    string GetSystemLanguage();

    bool IsAppInstalled(string packageId);

    /// <summary>Opens another app, or the place where it can be had; answers whether there is one.</summary>
    bool OpenApp(string packageId, string storeId);

    void OpenStoreListing(string packageId);

    bool IsFromStore();

    /// <summary>May read a file: call it on a worker.</summary>
    string? GetAdvertisingId();

    int GetBuildVersionCode();

    bool IsDarkModeOn();

    string GetOsVersion();

    /// <summary>Ends in "-" and three digits, the level of the system's interface.</summary>
    string GetOsDescription();

    string GetInternetSource();

    long GetMemoryInMegabytes();

    /// <summary>Frames a second that the screen shows.</summary>
    int GetRefreshRate();

    double GetSecondsSinceStart();

    void ShowToast(string longText);
}
