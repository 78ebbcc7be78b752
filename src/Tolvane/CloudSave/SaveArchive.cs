using System.IO.Compression;
using System.IO.Hashing;
using System.Text;
using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Data;

namespace Tolvane.CloudSave;

/// <summary>All save files in one zip archive. Only intact ones go in and come out.</summary>
internal static class SaveArchive
{
    public const long LargestSize = 64 * 1024 * 1024;
    private const int MostFiles = 200;

    /// <param name="files">Content by file name.</param>
    public static byte[] Pack(IReadOnlyDictionary<string, byte[]> files)
    {
        using var bytes = new MemoryStream();
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
            foreach (var (name, content) in files)
            {
                using var entry = archive.CreateEntry(name).Open();
                entry.Write(content);
            }

        return bytes.ToArray();
    }

    /// <summary>File names with their content; none where there is no archive.</summary>
    /// <param name="folder">Where the files belong.</param>
    /// <exception cref="InvalidDataException">This is no archive of save files.</exception>
    public static Dictionary<string, byte[]> Unpack(byte[] bytes, SaveFolder folder)
    {
        if (bytes.Length == 0)
            return [];
        using var archive = new ZipArchive(new MemoryStream(bytes), ZipArchiveMode.Read);
        if (archive.Entries.Count > MostFiles)
            throw new InvalidDataException("The saved game has more files than any game can have");

        var files = new Dictionary<string, byte[]>();
        var left = LargestSize;
        foreach (var entry in archive.Entries.Where(entry => folder.CanHold(entry.FullName)))
        {
            var content = Read(entry, left);
            left -= content.Length;
            if (SaveFile.IsIntact(content))
                files[entry.Name] = content;
        }

        return files.Count > 0 || archive.Entries.Count == 0 ? files : throw new InvalidDataException("The archive holds no saved game");
    }

    /// <summary>A record among the files; a new one where there is none, or none that can be understood.</summary>
    public static T Read<T>(IReadOnlyDictionary<string, byte[]> files, string name)
        where T : DataObject, new()
    {
        try
        {
            return JsonConvert.DeserializeObject<T>(Encoding.UTF8.GetString(files.GetValueOrDefault(name, []))) ?? new T();
        }
        catch (JsonException exception)
        {
            Dudodu.LogException(exception);
            return new T();
        }
    }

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
