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
    private const float PauseBetweenReads = 0.05f;

    /// <summary>Begins with the first file that is held, and counts for all: a start waits no longer than that.</summary>
    private Task Patience => field ??= Delay.Real(8);

    /// <summary>The file's text; empty where there is none, or where it stays unreadable.</summary>
    protected async Task<string> ReadFileAsync(IFileHandler handler)
    {
        try
        {
            return await ReadWhenFree(() => Task.FromResult(FileOf(handler).Read()));
        }
        catch (Exception exception) when (IsHeld(exception))
        {
            MarkDamaged(handler);
            Dudodu.Log("Error reading file: " + handler.FileName);
            Dudodu.LogException(exception);
            return "";
        }
    }

    /// <summary>A virus scanner, a backup or a drive may hold files for some seconds, or have written only half of them.</summary>
    protected internal async Task<T> ReadWhenFree<T>(Func<Task<T>> read)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                return await read();
            }
            catch (Exception exception) when (IsHeld(exception) && !(Patience.IsCompleted && attempt >= ReadAttempts))
            {
                await Delay.Real(PauseBetweenReads);
            }
        }
    }

    /// <summary>
    /// Takes the records as they are now and ends when the disk holds them, all together. Those that could not be saved
    /// get dirty again.
    /// </summary>
    protected async Task WriteFilesAsync(IReadOnlyCollection<IFileHandler> handlers)
    {
        var folder = SaveFolder.Current;
        HandOver(folder, handlers);
        OnWritten(await Workers.Run(() => folder.Write(ReportFailure)), folder, handlers);
    }

    /// <summary>As <see cref="WriteFilesAsync"/>, but finished when the call returns.</summary>
    protected void WriteFiles(IReadOnlyCollection<IFileHandler> handlers)
    {
        var folder = SaveFolder.Current;
        HandOver(folder, handlers);
        OnWritten(folder.Write(ReportFailure), folder, handlers);
    }

    /// <summary>The file holds what its handler could not understand: it is kept before it is overwritten.</summary>
    protected virtual void MarkDamaged(IFileHandler handler) => FileOf(handler).MarkDamaged();

    protected virtual void OnWritten(bool hasSucceeded)
    {
    }

    private protected static SaveFile FileOf(IFileHandler handler) => SaveFolder.Current[handler.FileName];

    private static bool IsHeld(Exception exception) => exception is IOException or UnauthorizedAccessException or InvalidDataException;

    private static void HandOver(SaveFolder folder, IEnumerable<IFileHandler> handlers)
    {
        var contents = new List<(string, string?)>();
        foreach (var handler in handlers)
        {
            try
            {
                contents.Add((handler.FileName, handler.DataObj.ToSnapshot()));
                handler.DataObj.DirtyBit = false;
            }
            catch (Exception exception)
            {
                // One record that fails does not keep the others from being saved.
                ReportFailure(handler.FileName, exception);
            }
        }

        folder.Put(contents);
    }

    private void OnWritten(bool hasSucceeded, SaveFolder folder, IEnumerable<IFileHandler> handlers)
    {
        if (!hasSucceeded)
            foreach (var handler in handlers)
                handler.DataObj.DirtyBit |= folder[handler.FileName].Unwritten != null;
        OnWritten(hasSucceeded);
    }

    private static void ReportFailure(string names, Exception exception)
    {
        Dudodu.Log("Error writing file: " + names);
        Dudodu.LogException(exception);
    }
}
