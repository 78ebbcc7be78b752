using Engine.Hosting;

namespace Tolvane.Data;

/// <summary>
/// Puts new content into several files of a folder: into all of them or none. It is laid aside whole first; from then
/// on a mark says that it counts, and what is cut short after that is finished by the next start.
/// </summary>
internal sealed class JointWrite(string folder)
{
    private string Incoming => Path.Combine(folder, "incoming");

    /// <summary>Names the files that go, one a line.</summary>
    private string Mark => Path.Combine(Incoming, ".complete");

    /// <param name="files">Content by file name.</param>
    /// <param name="leaving">Files that go away in the same step.</param>
    public void LayAside(IReadOnlyDictionary<string, byte[]> files, IEnumerable<string> leaving)
    {
        Forget();
        try
        {
            foreach (var (name, content) in files)
                SafeFile.WriteAllBytes(SafePath.Combine(Incoming, name), content);
            SafeFile.WriteAllText(Mark, string.Join('\n', leaving));
        }
        catch
        {
            Forget();
            throw;
        }
    }

    public void MoveIn(string name)
    {
        var path = Path.Combine(folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.Move(Path.Combine(Incoming, name), path, overwrite: true);
    }

    /// <summary>All is in place, or nothing of it shall be.</summary>
    public void Forget()
    {
        if (!Directory.Exists(Incoming))
            return;
        File.Delete(Mark);
        Directory.Delete(Incoming, recursive: true);
    }

    /// <summary>Before the first file is read.</summary>
    public void FinishInterrupted()
    {
        if (File.Exists(Mark))
        {
            var leaving = File.ReadAllLines(Mark);
            foreach (var path in Directory.GetFiles(Incoming, "*", SearchOption.AllDirectories).Where(path => path != Mark))
                MoveIn(Path.GetRelativePath(Incoming, path));
            foreach (var name in leaving)
                File.Delete(Path.Combine(folder, name));
        }

        Forget();
    }
}
