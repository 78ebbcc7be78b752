using Tolvane.Data;

namespace Tolvane.Sessions;

internal sealed class TimeSpentInGameFileHandler() : FileHandler<TimeDataObject>("time.txt")
{
    /// <summary>The game goes to the background; what changes now is still saved.</summary>
    public Action? GoingToBackground { get; set; }

    /// <summary>Changes the record and marks it for the next save.</summary>
    public void Change(Action<TimeDataObject> change)
    {
        change(DataModifier);
        DataModifier.DirtyBit = true;
    }

    public override void OnApplicationPaused() => GoingToBackground?.Invoke();
}
