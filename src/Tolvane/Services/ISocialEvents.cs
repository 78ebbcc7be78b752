namespace Tolvane.Services;

/// <summary>The events of a social network's apps.</summary>
internal interface ISocialEvents
{
    bool IsInitialized { get; }

    void Initialize(Action onCompleted);

    /// <summary>The player has come to the game.</summary>
    void ActivateApp();

    /// <param name="valueToSum">Added up over all events of the name; null for none.</param>
    void LogEvent(string name, float? valueToSum, IReadOnlyDictionary<string, object>? parameters);

    void LogPurchase(decimal amount, string currency, IReadOnlyDictionary<string, object> parameters);
}
