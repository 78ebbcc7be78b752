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
    /// <exception cref="UnauthorizedAccessException">Nothing can be written there.</exception>
    public static SaveFolderLock? TryTake(string dataFolder)
    {
        try
        {
            Directory.CreateDirectory(dataFolder);
            return new SaveFolderLock(new FileStream(
                Path.Combine(dataFolder, FileName), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (IOException exception)
        {
            // A held lock and a disk that is read-only fail alike.
            return CanWrite(dataFolder) ? null : throw new UnauthorizedAccessException(exception.Message, exception);
        }
    }

    public void Dispose() => _file.Dispose();

    private static bool CanWrite(string folder)
    {
        try
        {
            using var trial = new FileStream(
                Path.Combine(folder, Path.GetRandomFileName()), FileMode.CreateNew, FileAccess.Write, FileShare.None, 1, FileOptions.DeleteOnClose);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
