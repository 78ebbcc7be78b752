namespace Tolvane.Data;

public interface IFileHandler
{
    /// <summary>Relative to the save folder.</summary>
    string FileName { get; }

    DataObject DataObj { get; }

    Task AsyncLoadDataAndRegisterHandler();

    /// <summary>Brings the record up to date just before it is saved.</summary>
    void PreSave();

    /// <summary>The game goes to the background; everything is saved next.</summary>
    void OnApplicationPaused();
}
