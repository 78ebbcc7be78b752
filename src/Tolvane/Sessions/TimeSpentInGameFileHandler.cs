using Tolvane.Data;

namespace Tolvane.Sessions;

internal sealed class TimeSpentInGameFileHandler() : FileHandler<TimeDataObject>(TimeFile)
{
    public const string TimeFile = "time.txt";

    /// <summary>The game goes to the background; what changes now is still saved.</summary>
    public Action? GoingToBackground { get; set; }

    public override void OnApplicationPaused() => GoingToBackground?.Invoke();
}
