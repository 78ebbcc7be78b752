namespace Tolvane.Updates;

/// <summary>How a platform learns of new versions and installs them.</summary>
internal interface INativeUpdateHandler
{
    /// <summary>The newest version code in the store; -1 without an answer.</summary>
    Task<int> FetchLatestVersionAsync(string bundleId);

    bool IsUpdateAvailable(int latestVersionCode);

    /// <summary>Ends when the player has updated or does not want to.</summary>
    Task ShowNativeUpdatePromptAsync(string storeUrl, string appId);
}
