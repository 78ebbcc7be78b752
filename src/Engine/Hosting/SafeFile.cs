using System.Text;

namespace Engine.Hosting;

/// <summary>
/// Writes a file whole or not at all: whenever the process or the power ends, the old or the new content is there.
/// </summary>
public static class SafeFile
{
    /// <summary>Ends the name under which new content lies beside the file until it is complete.</summary>
    public const string TemporarySuffix = ".temp";

    public static void WriteAllText(string path, string text) => WriteAllBytes(path, Encoding.UTF8.GetBytes(text));

    /// <summary>Creates the folder where it is missing. After a failure the file is what it was.</summary>
    public static void WriteAllBytes(string path, ReadOnlySpan<byte> bytes)
    {
        var temporary = path + TemporarySuffix;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        try
        {
            WriteThrough(temporary, bytes);
            File.Move(temporary, path, overwrite: true);
        }
        catch
        {
            TryDelete(temporary);
            throw;
        }
    }

    public static void TryDelete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // The next write replaces what stays behind.
        }
    }

    private static void WriteThrough(string path, ReadOnlySpan<byte> bytes)
    {
        using var file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 65536);
        file.Write(bytes);
        file.Flush(flushToDisk: true);
    }
}
