using System.IO.Compression;
using System.IO.Hashing;
using Engine.Hosting;
using Tolvane.Common;
using Tolvane.Data;

namespace Tolvane.CloudSave;

/// <summary>All save files in one zip archive. Only files that lie directly in the save folder go in and come out.</summary>
internal static class SaveArchive
{
    private const long LargestSize = 64 * 1024 * 1024;

    public static byte[] Pack(SaveFolder folder)
    {
        using var bytes = new MemoryStream();
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
            foreach (var (name, content) in folder.WhileAtRest(ReadAll))
            {
                using var entry = archive.CreateEntry(name).Open();
                entry.Write(content);
            }

        return bytes.ToArray();
    }

    /// <summary>File names with their content.</summary>
    /// <exception cref="InvalidDataException">This is no archive of save files.</exception>
    public static Dictionary<string, byte[]> Unpack(byte[] bytes)
    {
        using var archive = new ZipArchive(new MemoryStream(bytes), ZipArchiveMode.Read);
        var files = new Dictionary<string, byte[]>();
        var left = LargestSize;
        foreach (var entry in archive.Entries.Where(IsSaveFile))
        {
            files[entry.Name] = Read(entry, left);
            left -= files[entry.Name].Length;
        }

        return files;
    }

    /// <summary>A file that cannot be read is reported and left out.</summary>
    private static Dictionary<string, byte[]> ReadAll(string[] paths)
    {
        var files = new Dictionary<string, byte[]>();
        foreach (var path in paths.Where(path => Path.GetExtension(path) != SafeFile.TemporarySuffix))
        {
            try
            {
                files[Path.GetFileName(path)] = File.ReadAllBytes(path);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                Dudodu.Log($"Failed to copy file for cloud save: {Path.GetFileName(path)} - {exception.Message}");
            }
        }

        return files;
    }

    private static bool IsSaveFile(ZipArchiveEntry entry) =>
        entry.FullName == entry.Name
        && entry.Name.IndexOfAny(['/', '\\', ':', '\0']) < 0
        && entry.Name is not ("" or "." or "..")
        && Path.GetExtension(entry.Name) != SafeFile.TemporarySuffix;

    /// <summary>An archive may lie about its sizes, so the bytes are counted as they come.</summary>
    private static byte[] Read(ZipArchiveEntry entry, long most)
    {
        using var source = entry.Open();
        using var content = new MemoryStream();
        var buffer = new byte[65536];
        for (int count; (count = source.Read(buffer)) > 0;)
        {
            if (content.Length + count > most)
                throw new InvalidDataException("The saved game is larger than any game can be");
            content.Write(buffer, 0, count);
        }

        // The archive's reader does not compare the check sums.
        return Crc32.HashToUInt32(content.GetBuffer().AsSpan(0, (int)content.Length)) == entry.Crc32
            ? content.ToArray()
            : throw new InvalidDataException($"'{entry.Name}' is damaged in the saved game");
    }
}
