/*
 * Finds entries by key or label through an index built on demand, and wraps slow work in
 * ContentOperation objects. Load, LoadCopy, LoadLabel and Download hand that work to Run, which
 * yields first and then reports success or failure. Shared content passes through Read, which
 * looks in the entry's memory both before and after ReadFile; a copy goes to ReadFile directly.
 * ReadFile works on the spot or on a worker, as worksAtOnce answers.
 */
using Engine.Audio;
using Engine.Running;
using Engine.Timing;

namespace Engine.Content;

/// <summary>The content folder and what code registers beside it.</summary>
/// <param name="folder">The content folder.</param>
/// <param name="worksAtOnce">
/// Where frames take no time, everything is read in the one after the request, so that a scripted game runs the same each
/// time.
/// </param>
internal sealed class ContentSystem(string folder, Func<bool> worksAtOnce) : IContentSystem
{
    /// <summary>
    /// Built by the first question or by InitializeAsync, whichever comes first, and just once even
    /// if two threads ask together.
    /// </summary>
    private readonly Lazy<ContentIndex> _files = new(() =>
    {
        var index = new ContentIndex();
        index.AddFolder(folder);
        return index;
    });

    public event Action<string, Exception>? Failed;

    public Func<string, Type, object?>? ReadObject { get; set; }

    private ContentIndex Index => _files.Value;

    public async Task InitializeAsync()
    {
        // Gives control back to the caller before the folder is listed.
        await Task.Yield();
        _ = Index;
    }

    public void Register(string key, object content, params string[] labels) => Index.Register(key, content, labels);

    public void Alias(string key, string existingKey) => Index.Alias(key, existingKey);

    public bool Exists(string key, Type? type = null) =>
        type == null ? Index.Knows(key) : Index.AllOf(key).Any(entry => entry.Offers(type));

    public IReadOnlyList<string> KeysOf(string label) => Index.Labelled(label).Select(entry => entry.Key).ToList();

    public T? Get<T>(string key) where T : class =>
        Index.AllOf(key).Select(entry => entry.Offers(typeof(T)) ? entry.InMemory(typeof(T)) : null).OfType<T>().FirstOrDefault();

    public ContentOperation<T> Load<T>(string key) where T : class
    {
        var operation = new ContentOperation<T>();
        // Content in memory completes the operation at once. Otherwise Find runs inside Run, so an
        // unknown or ambiguous key becomes a failed operation instead of an exception in the
        // caller's face.
        if (Get<T>(key) is { } present)
            operation.Succeed(present);
        else
            Run(key, operation, () => Read<T>(Find<T>(key)));
        return operation;
    }

    public ContentOperation<T> LoadCopy<T>(string key) where T : class
    {
        var operation = new ContentOperation<T>();
        // An object made in code is cloned where it can be. For a file CopyInMemory gives null,
        // and the file is read anew without going through Read, which would keep the result in the
        // entry and share it.
        Run(key, operation, async () => (T)(Find<T>(key).CopyInMemory() ?? await ReadFile(Find<T>(key), typeof(T))));
        return operation;
    }

    public ContentOperation<IReadOnlyList<T>> LoadLabel<T>(string label, Action<T>? each = null) where T : class
    {
        var operation = new ContentOperation<IReadOnlyList<T>>();
        Run(label, operation, () => ReadAll(label, each, operation));
        return operation;
    }

    public Task<long> GetDownloadSize(string label) =>
        Index.Labelled(label).Count > 0 ? Task.FromResult(0L) : Task.FromException<long>(UnknownLabel(label));

    public ContentOperation<bool> Download(string label)
    {
        var operation = new ContentOperation<bool>();
        Run(label, operation, async () =>
        {
            await Task.Yield();
            return Index.Labelled(label).Count > 0 ? true : throw UnknownLabel(label);
        });
        return operation;
    }

    /// <summary>There is nothing to update from: all content ships with the game.</summary>
    public Task UpdateCatalogues() => Task.FromException(
        new InvalidOperationException("The catalogue stays as it is.", new InvalidOperationException("Content update not available.")));

    public void Release(string key)
    {
        // A key may stand for several files, such as a picture and a sound of one name, and all of
        // them are released; objects made in code stay.
        foreach (var entry in Index.AllOf(key))
            entry.Release();
    }

    private ContentEntry Find<T>(string key) =>
        Index.Find(key, typeof(T)) ?? throw new KeyNotFoundException($"There is no {typeof(T).Name} '{key}'.");

    private static KeyNotFoundException UnknownLabel(string label) => new($"Nothing has the label '{label}'.");

    /// <summary>
    /// The yield lets the caller have its operation before any work starts. Nobody can await an
    /// async void method, so failures of the work have to be caught here and passed on through the
    /// operation.
    /// </summary>
    private async void Run<T>(string key, ContentOperation<T> operation, Func<Task<T>> work)
    {
        try
        {
            await Task.Yield();
            operation.Succeed(await work());
        }
        catch (Exception exception)
        {
            Tell(key, exception);
            operation.Fail(exception);
        }
    }

    /// <summary>Who waits for the load hears of its failure, whatever the listeners do.</summary>
    private void Tell(string key, Exception failure) => Guarded.Run(() => Failed?.Invoke(key, failure), this);

    private async Task<IReadOnlyList<T>> ReadAll<T>(string label, Action<T>? each, ContentOperation<IReadOnlyList<T>> operation)
        where T : class
    {
        var entries = Index.Labelled(label).Where(entry => entry.Offers(typeof(T))).ToList();
        // ToList starts all the reads here, before the first is awaited. Awaiting them by index
        // keeps the label's order in the result, whichever read ends first.
        var reads = entries.Select(TryRead<T>).ToList();
        var found = new List<T>();
        for (var i = 0; i < reads.Count; i++)
        {
            if (await reads[i] is { } content)
            {
                found.Add(content);
                each?.Invoke(content);
            }

            // A file left out counts as well: of four entries, the second one gives 0.5 whether it
            // could be read or not.
            operation.Progress = (i + 1f) / reads.Count;
        }

        return found;
    }

    /// <summary>One broken file of a label is told and left out; the others are there all the same.</summary>
    private async Task<T?> TryRead<T>(ContentEntry entry) where T : class
    {
        try
        {
            return await Read<T>(entry);
        }
        catch (Exception exception)
        {
            Tell(entry.Key, exception);
            return null;
        }
    }

    private async Task<T> Read<T>(ContentEntry entry) where T : class
    {
        if (entry.InMemory(typeof(T)) is T present)
            return present;

        var content = await ReadFile(entry, typeof(T));

        // Somebody else may have asked for it in the meantime: all share the first.
        if (entry.InMemory(typeof(T)) is T other)
            return other;

        entry.Keep(typeof(T), content);
        return (T)content;
    }

    /// <summary>
    /// Reading at once happens on the calling thread and skips Prepare, so a short sound is decoded
    /// when it is first opened; a worker does that part ahead.
    /// </summary>
    private async Task<object> ReadFile(ContentEntry entry, Type type) =>
        worksAtOnce() ? entry.Read(type, ReadObject) : await Workers.Run(() => ReadAndPrepare(entry, type));

    private object ReadAndPrepare(ContentEntry entry, Type type)
    {
        var content = entry.Read(type, ReadObject);
        (content as AudioClip)?.Prepare();
        return content;
    }
}
