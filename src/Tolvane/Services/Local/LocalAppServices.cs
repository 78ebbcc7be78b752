/*
 * Lets the app services start without any outside provider: the check finds no problem, the
 * instance id is fixed, and opening documents simply returns, which the wrapper takes as success.
 * Events go to the analytics log, user and crash keys to the general one.
 */
using Tolvane.Common;

namespace Tolvane.Services.Local;

/// <summary>Always there. Crash reports have their own log, and nobody sends messages.</summary>
internal sealed class LocalAppServices() : LocalService("analytics"), IAppServices
{
    private string _user = "";

    public Task<string?> FindProblem() => Task.FromResult<string?>(null);

    public Task<string> GetInstanceId() => Task.FromResult("local");

    public void ReceiveMessages(Action<string> onToken, Action<string> onMessage)
    {
    }

    public void SetAnalyticsUser(string id) => _user = id;

    public void SetCrashUser(string id) => Dudodu.Log($"user {id}");

    public void SetCrashKey(string key, string? value) => Dudodu.Log($"{key} {value}");

    public void OpenDocuments()
    {
    }

    public void LogEvent(string name, IReadOnlyDictionary<string, object?> parameters) => Note($"{_user} {name}", parameters);
}
