namespace Tolvane.Services;

/// <summary>A provider of analytics, crash reports, push messages and documents.</summary>
internal interface IAppServices
{
    /// <summary>Null when everything is there, else what is missing.</summary>
    Task<string?> FindProblem();

    Task<string> GetInstanceId();

    /// <param name="onToken">Gets the address under which this installation is reached.</param>
    /// <param name="onMessage">Gets each message while the game runs.</param>
    void ReceiveMessages(Action<string> onToken, Action<string> onMessage);

    void SetAnalyticsUser(string id);

    void SetCrashUser(string id);

    /// <summary>Goes with every later crash report.</summary>
    void SetCrashKey(string key, string? value);

    /// <summary>Fails where documents cannot be had.</summary>
    void OpenDocuments();

    void LogEvent(string name, IReadOnlyDictionary<string, object?> parameters);
}
