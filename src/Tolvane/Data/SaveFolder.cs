using System.Collections.Concurrent;
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Engine.Hosting;
using Tolvane.Common;
using static System.IO.Path;

namespace Tolvane.Data;

/// <summary>
/// The only way to the save files, one for each folder in the process: a restarted game may read while the run before
/// it still writes. What is handed over together reaches the disk together, so that all files are of one moment.
/// </summary>
internal sealed partial class SaveFolder(string path)
{
    private const string ReplacedFolder = "replaced";
    private const int MostReplaced = 10;
    private const string WayBackMark = ".back";

    private static readonly ConcurrentDictionary<string, SaveFolder> All = new();

    private readonly ConcurrentDictionary<string, SaveFile> _files = new();
    private readonly JointWrite _jointWrite = new(path);

    /// <summary>Held while files change on the disk.</summary>
    private readonly Lock _writing = new();

    /// <summary>Held for moments only: the main thread takes it.</summary>
    private readonly Lock _handingOver = new();

    public static SaveFolder Current => All.GetOrAdd(GetFullPath(DataFolders.Saves), static full => new SaveFolder(full));

    public string Path => path;

    /// <summary>
    /// The files of before each of the last <see cref="Replace"/>s, the oldest first. A number before the date keeps them in order:
    /// the clock may be wrong.
    /// </summary>
    private string[] Replaced =>
        Directory.Exists(PathOf(ReplacedFolder)) ? [.. Directory.GetDirectories(PathOf(ReplacedFolder), "0*").Order(StringComparer.Ordinal)] : [];

    public SaveFile this[string name] => _files.GetOrAdd(name, _ => new SaveFile(PathOf(name)));

    /// <summary>Nothing that was handed over for any folder will be written. Waits for a write that is under way.</summary>
    public static void DropAllUnwritten()
    {
        foreach (var folder in All.Values)
            lock (folder._writing)
                folder.Put(folder._files.Keys.Select(name => (name, default(string))));
    }

    /// <summary>Hands over new contents in place of what is not written yet. Does not wait for the disk.</summary>
    public void Put(IEnumerable<(string Name, string? Text)> contents)
    {
        lock (_handingOver)
            foreach (var (name, text) in contents)
                this[name].Unwritten = text;
    }

    /// <summary>
    /// Writes all that is not written yet, and answers whether that succeeded. What fails is reported with the names of
    /// its files, and stays to be written.
    /// </summary>
    public bool Write(Action<string, Exception> report)
    {
        lock (_writing)
        {
            var due = Collect();
            var ready = due.Where(file => Try(file.Name, () => this[file.Name].KeepIfDamaged(), report)).ToList();
            if (ready.Count == 0)
                return due.Count == 0;

            var contents = ready.ToDictionary(file => file.Name, file => Encoding.UTF8.GetBytes(file.Text));
            if (!Try(string.Join(", ", contents.Keys), () => _jointWrite.LayAside(contents, []), report))
                return false;

            var written = ready.Count(file => Try(file.Name, () => this[file.Name].Replace(file.Text, () => _jointWrite.MoveIn(file.Name)), report));
            // What could not move in stays laid aside: a start before the next save still finds all files of one moment.
            return written == ready.Count && Try("", _jointWrite.Forget, report) && written == due.Count;
        }
    }

    /// <summary>
    /// Puts other files in the place of the present ones. After a failure everything is as it was, also where the game is
    /// killed in between.
    /// </summary>
    /// <param name="files">Content by file name.</param>
    /// <param name="isWhole">Present files that are not among them go away.</param>
    public void Replace(IReadOnlyDictionary<string, byte[]> files, bool isWhole)
    {
        lock (_writing)
        {
            RefuseImpossible(files.Keys);
            ForgetKnown();
            var present = ListFiles().Select(file => GetFileName(file)).ToList();
            var former = KeepReplaced(present);
            var leaving = isWhole ? present.Except(files.Keys).ToList() : [];
            _jointWrite.LayAside(files, leaving);
            try
            {
                _jointWrite.FinishInterrupted();
            }
            catch
            {
                var added = files.Keys.Except(present).ToList();
                BeginWayBack(former, added);
                GoBack(former, added);
                throw;
            }
        }
    }

    /// <summary>Before the first save file is read. What another program holds just now is read from memory until it is written.</summary>
    public void FinishInterrupted()
    {
        lock (_writing)
        {
            ForgetKnown();
            if (Replaced.LastOrDefault() is { } former && File.Exists(Combine(former, WayBackMark)))
                GoBack(former, File.ReadAllLines(Combine(former, WayBackMark)));
            else if (!Guard.Run(_jointWrite.FinishInterrupted))
                Put(_jointWrite.ReadWaiting());
        }
    }

    /// <summary>Whether a save file can be called that. All others stay out of what comes from elsewhere, and of what goes there.</summary>
    public bool CanHold(string name) => PlainName().IsMatch(name) && !Directory.Exists(PathOf(name));

    /// <summary>All files of one moment, by name, without the damaged ones.</summary>
    /// <exception cref="IOException">One cannot be read.</exception>
    public Dictionary<string, byte[]> ReadIntact() =>
        ReadAll().Where(file => file.Content != null).ToDictionary(file => file.Name, file => file.Content!);

    /// <summary>Also those that nobody has read yet.</summary>
    /// <inheritdoc cref="ReadIntact"/>
    public List<string> FindDamaged() => [.. from file in ReadAll() where file.Content == null select file.Name];

    private static bool Try(string name, Action step, Action<string, Exception> report)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception exception)
        {
            report(name, exception);
            return false;
        }
    }

    private List<(string Name, string Text)> Collect()
    {
        lock (_handingOver)
            return [.. from file in _files let text = file.Value.Unwritten where text != null select (file.Key, text)];
    }

    private List<(string Name, byte[]? Content)> ReadAll()
    {
        lock (_writing)
            return [.. ListFiles().Select(file => GetFileName(file)).Where(CanHold).Select(name => (name, this[name].ReadIntact()))];
    }

    /// <summary>Sub-folders hold what stays on this machine.</summary>
    private string[] ListFiles() => Directory.Exists(path) ? Directory.GetFiles(path) : [];

    /// <summary>Copies them into a folder of their own.</summary>
    private string KeepReplaced(List<string> names)
    {
        var replaced = Replaced;
        foreach (var oldest in replaced.SkipLast(MostReplaced - 1))
            Guard.Run(() => Directory.Delete(oldest, recursive: true));
        _ = int.TryParse(GetFileName(replaced.LastOrDefault())?.Split('-')[0], CultureInfo.InvariantCulture, out var last);
        var folder = PathOf(Combine(ReplacedFolder, $"{last + 1:D6}-{CommonUtil.GetCurrentTimeDateTime():yyyyMMdd-HHmmss}"));
        Directory.CreateDirectory(folder);
        foreach (var name in names)
            File.Copy(PathOf(name), Combine(folder, name));
        return folder;
    }

    /// <summary>Fails before anything has moved: a replacement with such a name could never be completed.</summary>
    private void RefuseImpossible(IEnumerable<string> names)
    {
        if (names.FirstOrDefault(name => !CanHold(name)) is { } name)
            throw new IOException($"'{name}' can be no save file");
    }

    /// <summary>The files may not be those that were read before.</summary>
    private void ForgetKnown()
    {
        foreach (var file in _files.Values)
            file.Forget();
    }

    /// <summary>From now on the former files count, whatever ends the game.</summary>
    /// <param name="former">Where they lie. A mark among them names the files that were not there before, one a line.</param>
    private static void BeginWayBack(string former, IEnumerable<string> added) =>
        Guard.Run(() => SafeFile.WriteAllText(Combine(former, WayBackMark), string.Join('\n', added)));

    /// <summary>
    /// One file that another program holds keeps no other from going back; it is written by the next save, or moved in by the
    /// next start.
    /// </summary>
    private void GoBack(string folder, IEnumerable<string> added)
    {
        foreach (var name in added)
            Guard.Run(() => File.Delete(PathOf(name)));
        var held = Directory.GetFiles(folder)
            .Where(former => GetFileName(former) != WayBackMark && !Guard.Run(() => File.Copy(former, PathOf(GetFileName(former)), overwrite: true)))
            .ToList();
        Put(held.Select(former => (GetFileName(former), (string?)File.ReadAllText(former))));
        Guard.Run(_jointWrite.Forget);
        if (held.Count > 0)
            Guard.Run(() => _jointWrite.LayAside(held.ToDictionary(former => GetFileName(former), File.ReadAllBytes), []));
        Guard.Run(() => File.Delete(Combine(folder, WayBackMark)));
    }

    private string PathOf(string name) => Combine(path, name);

    /// <summary>The folder's own names have no ending.</summary>
    [GeneratedRegex(@"^[A-Za-z0-9_-]{1,100}\.[A-Za-z0-9]{1,10}\z")]
    private static partial Regex PlainName();
}
