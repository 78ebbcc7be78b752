/*
 * Looks up the version on offer, compares it with the running build and starts the update, falling
 * back to the store page. Both public tasks go through LookUp, which limits the wait. Failures are
 * logged and become -1 or the store page, while cancellation passes to the caller.
 */
using Engine.Hosting;
using Engine.Timing;
using Tolvane.Common;

namespace Tolvane.Updates;

/// <summary>Updates within the game; where the store cannot do that, its page of the game opens.</summary>
internal sealed class AndroidNativeUpdateHandler(IAppUpdates updates) : INativeUpdateHandler
{
    private const float LongestLookup = 3;

    public async Task<int> FetchLatestVersionAsync(string bundleId)
    {
        try
        {
            return await LookUp() ?? -1;
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            Dudodu.LogException(exception);
            return -1;
        }
    }

    /// <summary>
    /// The -1 of a failed lookup never counts as an update. Build 41 against 42 gives true, 42
    /// against 42 false.
    /// </summary>
    public bool IsUpdateAvailable(int latestVersionCode) =>
        latestVersionCode > 0 && CommonUtil.GetBuildVersionCode() < latestVersionCode;

    public async Task ShowNativeUpdatePromptAsync(string storeUrl, string appId)
    {
        try
        {
            // Without a lookup result UpdateNow is not tried at all.
            if (await LookUp() == null || !await updates.UpdateNow())
                OpenStorePage(storeUrl);
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            Dudodu.LogException(exception);
            OpenStorePage(storeUrl);
        }
    }

    private static void OpenStorePage(string storeUrl)
    {
        if (storeUrl.Length > 0)
            GameHost.Require().Desktop.OpenAddress(storeUrl);
    }

    private async Task<int?> LookUp()
    {
        var lookup = updates.GetAvailableVersion();
        var clock = GameHost.Require().Clock;
        var end = clock.Unscaled + LongestLookup;
        if (!lookup.IsCompleted)
            await Delay.Until(() => lookup.IsCompleted || clock.Unscaled >= end);
        // The wait ends by completion or by time, hence the second check. Awaiting the finished
        // task returns its result or rethrows its failure to the caller's catch.
        if (lookup.IsCompleted)
            return await lookup;

        Dudodu.LogException("[AndroidNativeUpdateHandler] GetAppUpdateInfo timed out.");
        return null;
    }
}

internal static class NativeUpdateHandlerFactory
{
    public static INativeUpdateHandler Create() => new AndroidNativeUpdateHandler(new NoAppUpdates());
}
