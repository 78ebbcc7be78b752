using Engine.Hosting;

namespace Tolvane.Data;

/// <summary>
/// Puts other save files in the place of the present ones: all of them or none. Both sets are laid aside whole first;
/// an exchange that is cut short after that is finished by the next start.
/// </summary>
internal static class SaveFolderExchange
{
    private static string Incoming => Path.Combine(DataFolders.Saves, "incoming");

    /// <summary>The files of before; they stay until the next exchange.</summary>
    private static string Replaced => Path.Combine(DataFolders.Saves, "replaced");

    /// <summary>Lies there while the exchange is under way.</summary>
    private static string Mark => Path.Combine(DataFolders.Saves, "replaced", ".under-way");

    /// <summary>Nobody may write save files meanwhile. After a failure everything is as it was.</summary>
    public static void Replace(IReadOnlyDictionary<string, byte[]> files)
    {
        LayAside(files);
        SafeFile.WriteAllBytes(Mark, []);
        try
        {
            MoveIn();
        }
        catch
        {
            MoveBack(files.Keys);
            throw;
        }
        finally
        {
            File.Delete(Mark);
        }
    }

    /// <summary>Before the first save file is read.</summary>
    public static void FinishInterrupted()
    {
        if (!File.Exists(Mark))
            return;
        MoveIn();
        File.Delete(Mark);
    }

    private static void LayAside(IReadOnlyDictionary<string, byte[]> files)
    {
        foreach (var folder in new[] { Incoming, Replaced })
        {
            if (Directory.Exists(folder))
                Directory.Delete(folder, recursive: true);
            Directory.CreateDirectory(folder);
        }

        foreach (var (name, content) in files)
        {
            SafeFile.WriteAllBytes(SafePath.Combine(Incoming, name), content);
            if (File.Exists(LiveOf(name)))
                File.Copy(LiveOf(name), Path.Combine(Replaced, name));
        }
    }

    private static void MoveIn()
    {
        foreach (var path in Directory.GetFiles(Incoming))
            File.Move(path, LiveOf(Path.GetFileName(path)), overwrite: true);
    }

    private static void MoveBack(IEnumerable<string> names)
    {
        foreach (var name in names)
        {
            var former = Path.Combine(Replaced, name);
            if (File.Exists(former))
                File.Copy(former, LiveOf(name), overwrite: true);
            else
                File.Delete(LiveOf(name));
        }
    }

    private static string LiveOf(string name) => Path.Combine(DataFolders.Saves, name);
}
