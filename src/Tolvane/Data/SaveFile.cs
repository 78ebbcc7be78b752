using System.Collections.Concurrent;
using System.Globalization;
using Engine.Hosting;

namespace Tolvane.Data;

/// <summary>
/// The only way to a save file, one for each path in the process: a restarted game may read while the run before it
/// still writes. Only the newest content ever reaches the disk.
/// </summary>
internal sealed class SaveFile(string path)
{
    private const string KeptFolder = "kept";

    private static readonly ConcurrentDictionary<string, SaveFile> All = new();

    private readonly Lock _access = new();
    private string? _unwritten;
    private volatile bool _keepBeforeWriting;

    public bool HasUnwritten => Volatile.Read(ref _unwritten) != null;

    public static SaveFile At(string path) => All.GetOrAdd(Path.GetFullPath(path), static full => new SaveFile(full));

    /// <summary>Hands over new content in place of what is not written yet. Does not wait for the disk.</summary>
    public void Put(string text) => Interlocked.Exchange(ref _unwritten, text);

    /// <summary>Writes the newest content unless that is done already. After a failure it stays to be written.</summary>
    public void Write()
    {
        lock (_access)
        {
            if (Volatile.Read(ref _unwritten) is not { } text)
                return;
            if (_keepBeforeWriting)
                Keep();
            SafeFile.WriteAllText(path, text);

            // Newer content may have come meanwhile; its own write follows.
            Interlocked.CompareExchange(ref _unwritten, null, text);
        }
    }

    /// <summary>The newest content, written or not; empty where there is no file.</summary>
    /// <exception cref="IOException">There is a file, but it cannot be read.</exception>
    public string Read()
    {
        lock (_access)
        {
            if (Volatile.Read(ref _unwritten) is { } newest)
                return newest;
            RecoverTemporary();
            var text = File.Exists(path) ? File.ReadAllText(path) : "";
            _keepBeforeWriting = false;
            return text;
        }
    }

    /// <summary>
    /// The file holds something that could not be understood: before the next write it moves into a sub-folder.
    /// Where that fails, the write fails.
    /// </summary>
    public void KeepBeforeWriting() => _keepBeforeWriting = true;

    /// <summary>For the moments after which the process may end. One file that fails does not keep the others.</summary>
    public static void WriteAllUnwritten(Action<Exception> report)
    {
        foreach (var file in All.Values)
        {
            try
            {
                file.Write();
            }
            catch (Exception exception)
            {
                report(exception);
            }
        }
    }

    /// <summary>Nothing that was handed over for any file will be written. Waits for a write that is under way.</summary>
    public static void DropAllUnwritten()
    {
        foreach (var file in All.Values)
            file.DropUnwritten();
    }

    private void DropUnwritten()
    {
        lock (_access)
            Interlocked.Exchange(ref _unwritten, null);
    }

    private void Keep()
    {
        if (File.Exists(path))
        {
            var folder = Path.Combine(Path.GetDirectoryName(path)!, KeptFolder);
            var date = File.GetLastWriteTimeUtc(path).ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture);
            Directory.CreateDirectory(folder);
            File.Move(path, Path.Combine(folder, $"{date}-{Path.GetFileName(path)}"), overwrite: true);
        }

        _keepBeforeWriting = false;
    }

    /// <summary>A first write that ended between its two steps has left its content under the temporary name.</summary>
    private void RecoverTemporary()
    {
        var temporary = path + SafeFile.TemporarySuffix;
        if (!File.Exists(path) && File.Exists(temporary))
            File.Move(temporary, path);
    }
}
