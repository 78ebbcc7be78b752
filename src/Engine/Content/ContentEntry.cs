using Engine.Audio;
using Engine.Drawing;

namespace Engine.Content;

/// <summary>One file, or one object made in code, and what of it is in memory.</summary>
internal sealed class ContentEntry
{
    private static readonly Dictionary<string, Type> TypeOfExtension = new(StringComparer.OrdinalIgnoreCase)
    {
        [".svg"] = typeof(Sprite),
        [".png"] = typeof(Sprite),
        [".jpg"] = typeof(Sprite),
        [".webp"] = typeof(Sprite),
        [".ogg"] = typeof(AudioClip),
        [".json"] = typeof(string),
        [".txt"] = typeof(string),
        [".csv"] = typeof(string),
    };

    private readonly Dictionary<Type, object> _loaded = [];
    private readonly string? _path;
    private readonly Type _type;

    public ContentEntry(string key, string path)
    {
        (Key, _path) = (key, path);
        _type = TypeOfExtension.GetValueOrDefault(Path.GetExtension(path), typeof(byte[]));
    }

    public ContentEntry(string key, object content)
    {
        (Key, _type) = (key, content.GetType());
        _loaded[_type] = content;
    }

    public string Key { get; }

    private bool IsJson => _path?.EndsWith(".json", StringComparison.OrdinalIgnoreCase) == true;

    /// <summary>Can be had as that type.</summary>
    public bool Offers(Type type) =>
        type.IsAssignableFrom(_type) || (_path != null && (type == typeof(string) || type == typeof(byte[]) || (IsJson && IsPlain(type))));

    public object? InMemory(Type type) => _loaded.GetValueOrDefault(FormFor(type));

    /// <summary>Of an object made in code; null for a file, which is read anew. What cannot be cloned is shared.</summary>
    public object? CopyInMemory() => _path != null ? null : _loaded[_type] is ICloneable source ? source.Clone() : _loaded[_type];

    public void Keep(Type type, object content) => _loaded[FormFor(type)] = content;

    public void Release()
    {
        if (_path != null)
            _loaded.Clear();
    }

    /// <summary>Reads the file; on any thread.</summary>
    public object Read(Type type, Func<string, Type, object?>? readObject)
    {
        var form = FormFor(type);
        if (form == typeof(Sprite))
            return Sprite.Load(_path!);
        if (form == typeof(AudioClip))
            return AudioClip.Load(_path!);
        if (form == typeof(byte[]))
            return File.ReadAllBytes(_path!);

        var text = File.ReadAllText(_path!);
        if (form == typeof(string))
            return text;

        return readObject?.Invoke(text, form) ?? throw new InvalidDataException($"'{Key}' holds no {form.Name}.");
    }

    /// <summary>A caller may ask for a base type or an interface of what the file gives by its nature.</summary>
    private Type FormFor(Type type) => type.IsAssignableFrom(_type) ? _type : type;

    private static bool IsPlain(Type type) =>
        !type.IsInterface && !type.IsAbstract && !typeof(Sprite).IsAssignableFrom(type) && !typeof(AudioClip).IsAssignableFrom(type);
}
