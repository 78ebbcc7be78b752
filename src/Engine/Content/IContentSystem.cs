using Engine.Scene;

namespace Engine.Content;

/// <summary>
/// Pictures, sounds, texts, templates and settings by key. The index file in the content folder names key, type, file,
/// labels and reference id; code registers templates and settings objects under keys beside it. No load is complete in
/// the frame that asks for it, unless the content is in memory already.
/// </summary>
public interface IContentSystem
{
    /// <summary>Reads the index; nothing can be loaded before.</summary>
    Task InitializeAsync();

    /// <summary>Puts an object made in code under a key, e.g. a template; replaces what was there.</summary>
    void Register(string key, object content, params string[] labels);

    /// <summary>Key or reference id is known, with content of that type.</summary>
    bool Exists(string keyOrReference, Type? type = null);

    IReadOnlyList<string> KeysOf(string label);

    /// <summary>What is in memory now, or null.</summary>
    T? Get<T>(string keyOrReference) where T : class;

    ContentOperation<T> Load<T>(string keyOrReference) where T : class;

    /// <summary>Every content of the label that has the type; reports each one as it arrives.</summary>
    ContentOperation<IReadOnlyList<T>> LoadLabel<T>(string label, Action<T>? each = null) where T : class;

    /// <summary>Bytes of the label that are not on this machine yet; 0 for what ships with the game.</summary>
    Task<long> GetDownloadSize(string label);

    ContentOperation<bool> Download(string label);

    void Release(string keyOrReference);

    /// <summary>Hears of every failed operation, before its caller.</summary>
    event Action<string, Exception>? Failed;
}

public enum ContentStatus
{
    None,
    Succeeded,
    Failed,
}

/// <summary>A load that runs over frames.</summary>
public abstract class ContentOperation<T>
{
    public abstract int Id { get; }

    public abstract bool IsDone { get; }

    /// <summary>0 to 1.</summary>
    public abstract float Progress { get; }

    public abstract ContentStatus Status { get; }

    public abstract T? Result { get; }

    public abstract Exception? Error { get; }

    /// <summary>Fails with <see cref="Error"/> when the load does.</summary>
    public abstract Task<T> AsTask();
}
