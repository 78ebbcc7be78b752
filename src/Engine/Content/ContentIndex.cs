namespace Engine.Content;

/// <summary>Which content stands under which key and label.</summary>
internal sealed class ContentIndex
{
    private readonly Dictionary<string, List<ContentEntry>> _keys = new(StringComparer.Ordinal);
    private readonly Dictionary<string, List<ContentEntry>> _labels = new(StringComparer.Ordinal);

    /// <summary>Takes up every file below the folder.</summary>
    public void AddFolder(string folder)
    {
        if (!Directory.Exists(folder))
            return;

        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            AddFile(Path.GetRelativePath(folder, file).Replace('\\', '/'), file);
    }

    public void Register(string key, object content, IEnumerable<string> labels)
    {
        var entry = new ContentEntry(key, content);
        if (_keys.TryGetValue(key, out var former))
            foreach (var others in _labels.Values)
                others.RemoveAll(former.Contains);
        _keys[key] = [entry];
        foreach (var label in labels)
            Add(_labels, label, entry);
    }

    /// <summary>Where the existing key stands for nothing, the new one does too: who loads it hears of that.</summary>
    public void Alias(string key, string existingKey)
    {
        if (_keys.TryGetValue(existingKey, out var entries))
            _keys[key] = entries;
    }

    /// <summary>The one content of the key that can be had as the type, or null; fails when it could be several.</summary>
    public ContentEntry? Find(string key, Type type)
    {
        if (!_keys.TryGetValue(key, out var entries))
            return null;

        var found = entries.FindAll(entry => entry.Offers(type));
        return found.Count <= 1
            ? found.FirstOrDefault()
            : throw new ArgumentException($"'{key}' stands for several files: {string.Join(", ", found.Select(entry => entry.Key))}. Give more of the path.");
    }

    public bool Knows(string key) => _keys.ContainsKey(key);

    public IReadOnlyList<ContentEntry> AllOf(string key) => _keys.GetValueOrDefault(key, []);

    public IReadOnlyList<ContentEntry> Labelled(string label) => _labels.GetValueOrDefault(label, []);

    private void AddFile(string path, string file)
    {
        var entry = new ContentEntry(path, file);
        var bare = path[..^Path.GetExtension(path).Length];
        string[] keys = [path, bare, Path.GetFileName(path), Path.GetFileName(bare)];
        foreach (var key in keys.Distinct())
            Add(_keys, key, entry);
        foreach (var label in path.Split('/')[..^1].Distinct())
            Add(_labels, label, entry);
    }

    private static void Add(Dictionary<string, List<ContentEntry>> map, string name, ContentEntry entry)
    {
        if (!map.TryGetValue(name, out var entries))
            map[name] = entries = [];
        entries.Add(entry);
    }
}
