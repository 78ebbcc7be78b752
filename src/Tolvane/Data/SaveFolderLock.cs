namespace Tolvane.Data;

/// <summary>
/// Held for as long as a game runs on a data folder: two at once would overwrite each other's progress. The system
/// frees it when the process ends, however that happens.
/// </summary>
public sealed class SaveFolderLock : IDisposable
{
    private const string FileName = "lock";

    private readonly FileStream _file;

    private SaveFolderLock(FileStream file) => _file = file;

    /// <summary>Null while another game runs on the folder.</summary>
    public static SaveFolderLock? TryTake(string dataFolder)
    {
        Directory.CreateDirectory(dataFolder);
        try
        {
            return new SaveFolderLock(new FileStream(
                Path.Combine(dataFolder, FileName), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (IOException)
        {
            return null;
        }
    }

    public void Dispose() => _file.Dispose();
}
