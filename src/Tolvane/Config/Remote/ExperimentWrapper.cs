/*
 * Looks up an entry's text by key in the manager that Init stored and parses it into variant and
 * version. The tracking pass uses the same lookup for each property of RuntimeJson, so an entry
 * that can't be parsed is still reported, with zeros. Until Init has run, lookups give zeros and
 * tracking adds no rows.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tolvane.Common;
using Tolvane.Tracking;

namespace Tolvane.Config.Remote;

/// <summary>The remote configuration seen as experiments, and the report of which ones this player takes part in.</summary>
internal static class ExperimentWrapper
{
    private static RemoteConfigManager? _remoteConfigManager;

    public static void Init(RemoteConfigManager remoteConfigManager) => _remoteConfigManager = remoteConfigManager;

    public static ExperimentObject GetExperimentDetails(string key)
    {
        var text = _remoteConfigManager?.GetExperimentValue(key);
        if (string.IsNullOrEmpty(text))
            return CreateEmptyExperimentObject();
        try
        {
            return JsonConvert.DeserializeObject<ExperimentObject>(text)!;
        }
        catch (Exception exception)
        {
            // Logged before the exception, so that the breadcrumb naming the key reaches the crash
            // reporter ahead of the report.
            Dudodu.Log($"Failed to parse experiment details for key: {key}.");
            Dudodu.LogException(exception);
            return CreateEmptyExperimentObject();
        }
    }

    public static ExperimentObject CreateEmptyExperimentObject() => new(0, 0);

    /// <summary>One row for each entry, with the values in force.</summary>
    public static void FireExperimentSyncedTracking()
    {
        foreach (var member in _remoteConfigManager?.RuntimeJson?.Properties() ?? Enumerable.Empty<JProperty>())
        {
            var details = GetExperimentDetails(member.Name);
            // Version goes before variant, the reverse of the record: variant 2 of version 5 is
            // sent as "5", "2".
            Track.AddTracking(TrackingConstants.TRACK_EXPERIMENT, member.Name, $"{details.Version}", $"{details.Variant}");
        }
    }
}
