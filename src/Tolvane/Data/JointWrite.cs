using Engine.Hosting;

namespace Tolvane.Data;

/// <summary>
/// Puts new content into several files of a folder: into all of them or none. It is laid aside whole first; from then
/// on a mark says that it counts, and what is cut short after that is finished by the next start.
/// </summary>
internal sealed class JointWrite(string folder)
{
    public const string IncomingFolder = "incoming";
    public const string CompleteMark = ".complete";

    private string Incoming => Path.Combine(folder, IncomingFolder);

    /// <summary>Names the files that go, one a line.</summary>
    private string Mark => Path.Combine(Incoming, CompleteMark);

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

    /// <summary>Clears what is left of a joint write that is complete, or that is given up.</summary>
    public void Forget()
    {
        if (!Directory.Exists(Incoming))
            return;
        File.Delete(Mark);
        Directory.Delete(Incoming, recursive: true);
    }

    /// <summary>Before the first file is read. One that fails keeps no other from moving in.</summary>
    /// <exception cref="AggregateException">Some could not; they wait.</exception>
    public void FinishInterrupted()
    {
        var failures = new List<Exception>();
        foreach (var name in Waiting())
            Try(() => MoveIn(name));
        foreach (var name in File.Exists(Mark) ? File.ReadAllLines(Mark) : [])
            Try(() => File.Delete(Path.Combine(folder, name)));
        if (failures.Count > 0)
            throw new AggregateException(failures);
        Forget();

        void Try(Action step)
        {
            try
            {
                step();
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                failures.Add(exception);
            }
        }
    }

    public IEnumerable<(string Name, string? Text)> ReadWaiting() =>
        Waiting().Select(name => (name, (string?)File.ReadAllText(Path.Combine(Incoming, name))));

    /// <summary>Files that count and are not in their places yet.</summary>
    private List<string> Waiting() => !File.Exists(Mark) ? [] :
        [.. from path in Directory.GetFiles(Incoming, "*", SearchOption.AllDirectories) where path != Mark select Path.GetRelativePath(Incoming, path)];
}
