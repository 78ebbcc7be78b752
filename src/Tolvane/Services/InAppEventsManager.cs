using Tolvane.Core;

namespace Tolvane.Services;

/// <summary>Sends marketing events, each once an installation.</summary>
public sealed class InAppEventsManager : BaseManager, IFeatureToCome
{
    /// <summary>Sends nothing yet: the services that would hear it are still to come.</summary>
    public static Task SendLifeTimeOnceEvent(string name, string type, Dictionary<string, object>? parameters = null) =>
        Task.CompletedTask;
}
