/*
 * Logs social events locally and completes its initialization at once, inside the call.
 */
namespace Tolvane.Services.Local;

internal sealed class LocalSocialEvents() : LocalService("social"), ISocialEvents
{
    public bool IsInitialized { get; private set; }

    public void Initialize(Action onCompleted)
    {
        // Set before the callback, so code run by it already sees the service as initialized.
        IsInitialized = true;
        onCompleted();
    }

    public void ActivateApp() => Note("activated");

    public void LogEvent(string name, float? valueToSum, IReadOnlyDictionary<string, object>? parameters) =>
        Note($"{name} {valueToSum}".TrimEnd(), parameters);

    public void LogPurchase(decimal amount, string currency, IReadOnlyDictionary<string, object> parameters) =>
        Note($"purchase {amount} {currency}", parameters);
}
