/*
 * Asks the handler for the store's version code and keeps the answer for later checks; -1 stands
 * for unknown.
 */
using Tolvane.Common;

namespace Tolvane.Updates;

/// <summary>Remembers the newest version that the store has named.</summary>
internal sealed class StoreVersionChecker(INativeUpdateHandler handler)
{
    private int _latestVersionCode = -1;

    public async Task FetchLatestVersionAsync(string bundleId)
    {
        try
        {
            _latestVersionCode = await handler.FetchLatestVersionAsync(bundleId);
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            // A failure also wipes a number from an earlier fetch. A cancellation is not caught:
            // it reaches the caller and leaves the number alone.
            Dudodu.LogException(exception);
            _latestVersionCode = -1;
        }
    }

    /// <summary>-1 until it is known.</summary>
    public int GetLatestVersionCode() => _latestVersionCode;

    public bool IsUpdateAvailable() => _latestVersionCode > 0 && handler.IsUpdateAvailable(_latestVersionCode);
}
