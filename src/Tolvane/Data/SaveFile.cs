using System.Globalization;
using System.Text;
using Engine.Hosting;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tolvane.Data;

/// <summary>One file of the <see cref="SaveFolder"/>. Only its newest content ever reaches the disk.</summary>
internal sealed class SaveFile(string path)
{
    public const string KeptFolder = "kept";

    private readonly Lock _access = new();
    private string? _unwritten;
    private string? _known;
    private bool _isDamaged;

    /// <summary>The newest content while it is not on the disk.</summary>
    public string? Unwritten
    {
        get => Volatile.Read(ref _unwritten);
        set => Volatile.Write(ref _unwritten, value);
    }

    /// <summary>The newest content, written or not; empty where there is no file.</summary>
    /// <exception cref="IOException">There is a file, but it cannot be read.</exception>
    public string Read()
    {
        lock (_access)
        {
            if (Unwritten is { } newest)
                return newest;
            RecoverTemporary();
            _known = File.Exists(path) ? File.ReadAllText(path) : "";
            _isDamaged = false;
            return _known;
        }
    }

    /// <summary>
    /// What a start should find; null where it would make nothing of it. What this run has read or written counts: another
    /// program may have spoilt the file since.
    /// </summary>
    /// <exception cref="IOException">The file cannot be read.</exception>
    public byte[]? ReadIntact()
    {
        lock (_access)
        {
            if (_known is { Length: > 0 } text)
                return Encoding.UTF8.GetBytes(text);
            return !_isDamaged && File.ReadAllBytes(path) is var content && IsIntact(content) ? content : null;
        }
    }

    /// <summary>Puts content on the disk that lies ready there.</summary>
    public void Replace(string text, Action moveIn)
    {
        lock (_access)
        {
            moveIn();
            _known = text;

            // Newer content may have come meanwhile; its own write follows.
            Interlocked.CompareExchange(ref _unwritten, null, text);
        }
    }

    /// <summary>The file holds something that could not be understood: it is kept when the next write comes.</summary>
    public void MarkDamaged()
    {
        lock (_access)
            (_known, _isDamaged) = (null, true);
    }

    /// <summary>Others have put something there.</summary>
    public void Forget()
    {
        lock (_access)
            (_known, _isDamaged) = (null, false);
    }

    /// <summary>Moves a damaged file into a sub-folder, out of the way of a new one.</summary>
    public void KeepIfDamaged()
    {
        lock (_access)
        {
            if (_isDamaged && File.Exists(path))
                Keep();
            _isDamaged = false;
        }
    }

    /// <summary>No record leaves its file without any value.</summary>
    public static bool IsIntact(byte[] content)
    {
        try
        {
            using var text = new StreamReader(new MemoryStream(content));
            return JObject.Parse(text.ReadToEnd()).HasValues;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    private void Keep()
    {
        var folder = Path.Combine(Path.GetDirectoryName(path)!, KeptFolder);
        var date = File.GetLastWriteTimeUtc(path).ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture);
        Directory.CreateDirectory(folder);
        File.Move(path, Path.Combine(folder, $"{date}-{Path.GetFileName(path)}"), overwrite: true);
    }

    /// <summary>Where there is no save file, one that was written beside it and never took its place counts.</summary>
    private void RecoverTemporary()
    {
        var temporary = path + SafeFile.TemporarySuffix;
        if (!File.Exists(path) && File.Exists(temporary))
            File.Move(temporary, path);
    }
}
