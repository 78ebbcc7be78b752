namespace Engine.Content;

/// <summary>
/// Pictures, sounds, texts, templates and settings by key. Everything in the content folder can be asked for by its
/// file name, or by its path from the content folder, each with or without extension; the type that is asked for tells a
/// picture from a sound of the same name. Each folder's name is a label of all that lies in it. Code registers templates
/// and settings under keys beside the files. No load is complete in the call that asks for it, unless the content is in
/// memory already; the load of a label never is.
/// </summary>
public interface IContentSystem
{
    /// <summary>Lists the content folder; without this call the first question does it.</summary>
    Task InitializeAsync();

    /// <summary>Puts an object made in code under a key, e.g. a template; replaces what was there.</summary>
    void Register(string key, object content, params string[] labels);

    /// <summary>Gives what stands under a key another one beside it.</summary>
    void Alias(string key, string existingKey);

    /// <summary>The key is known, with content that can be had as that type.</summary>
    bool Exists(string key, Type? type = null);

    IReadOnlyList<string> KeysOf(string label);

    /// <summary>What is in memory now, or null.</summary>
    T? Get<T>(string key) where T : class;

    ContentOperation<T> Load<T>(string key) where T : class;

    /// <summary>An object of the caller's own: it can be changed, and nothing of it is kept.</summary>
    ContentOperation<T> LoadCopy<T>(string key) where T : class;

    /// <summary>Every content of the label that has the type; reports each one as it arrives. A broken file is left out.</summary>
    ContentOperation<IReadOnlyList<T>> LoadLabel<T>(string label, Action<T>? each = null) where T : class;

    /// <summary>Bytes of the label that are not on this machine yet; 0 for what ships with the game. Fails for an unknown label.</summary>
    Task<long> GetDownloadSize(string label);

    ContentOperation<bool> Download(string label);

    /// <summary>
    /// Asks the content host for a newer list of what there is. Fails with an inner "Content update not available." where
    /// there is none.
    /// </summary>
    Task UpdateCatalogues();

    /// <summary>Forgets what was read from a file; what others still hold stays usable.</summary>
    void Release(string key);

    /// <summary>
    /// Makes objects of JSON files, of the type that is asked for. Runs on any thread. Without it such files can only be
    /// had as text or bytes.
    /// </summary>
    Func<string, Type, object?>? ReadObject { get; set; }

    /// <summary>Hears of every failed operation, before its caller.</summary>
    event Action<string, Exception>? Failed;
}
