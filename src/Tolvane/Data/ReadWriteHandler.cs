using Engine.Timing;
using Tolvane.Common;
using Tolvane.Core;

namespace Tolvane.Data;

/// <summary>
/// Reads and writes save files. Reading happens at once, on the main thread; of a write only the record's text is
/// taken there, and a worker does the rest. Failures are reported, never thrown.
/// </summary>
public abstract class ReadWriteHandler : BaseManager
{
    private const int ReadAttempts = 4;
    private static readonly TimeSpan PauseBetweenReads = TimeSpan.FromMilliseconds(50);

    /// <summary>The file's text; empty where there is none, or where it stays unreadable.</summary>
    protected static async Task<string> ReadFileAsync(IFileHandler handler)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                return FileOf(handler).Read();
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                if (attempt == ReadAttempts)
                    return GiveUpReading(handler, exception);
            }

            // A virus scanner or a backup may hold the file for a moment.
            await Task.Delay(PauseBetweenReads);
        }
    }

    /// <summary>Takes the record as it is now and ends when the file holds it. A record that is not saved gets dirty again.</summary>
    protected static async Task WriteFileAsync(IFileHandler handler)
    {
        var file = FileOf(handler);
        file.Put(handler.DataObj.ToSnapshot());
        handler.DataObj.DirtyBit = false;
        if (!await Workers.Run(() => TryWrite(handler, file)))
            handler.DataObj.DirtyBit = true;
    }

    /// <summary>As <see cref="WriteFileAsync"/>, but finished when the call returns.</summary>
    protected static void WriteFile(IFileHandler handler)
    {
        var file = FileOf(handler);
        file.Put(handler.DataObj.ToSnapshot());
        handler.DataObj.DirtyBit = !TryWrite(handler, file);
    }

    private protected static SaveFile FileOf(IFileHandler handler) =>
        SaveFile.At(Path.Combine(DataFolders.Saves, handler.FileName));

    private static bool TryWrite(IFileHandler handler, SaveFile file)
    {
        try
        {
            file.Write();
            return true;
        }
        catch (Exception exception)
        {
            Dudodu.Log("Error writing file: " + handler.FileName);
            Dudodu.LogException(exception);
            return false;
        }
    }

    private static string GiveUpReading(IFileHandler handler, Exception exception)
    {
        FileOf(handler).KeepBeforeWriting();
        Dudodu.Log("Error reading file: " + handler.FileName);
        Dudodu.LogException(exception);
        return "";
    }
}
