namespace Engine.Drawing.Rendering;

/// <summary>What a frame shows, from back to front. Its arrays are used again for every frame.</summary>
internal sealed class DrawList
{
    private DrawItem[] _items = new DrawItem[256];
    private DrawClip[] _clips = new DrawClip[16];

    public int Count { get; private set; }

    public int ClipCount { get; private set; }

    public ref DrawItem this[int index] => ref _items[index];

    public ref DrawClip Clip(int index) => ref _clips[index];

    public void Clear()
    {
        // Graphics of closed screens must not be kept alive by an old frame.
        Array.Clear(_items, 0, Count);
        Array.Clear(_clips, 0, ClipCount);
        Count = ClipCount = 0;
    }

    public void Add(in DrawItem item)
    {
        if (Count == _items.Length)
            Array.Resize(ref _items, Count * 2);
        _items[Count++] = item;
    }

    public int Add(in DrawClip clip)
    {
        if (ClipCount == _clips.Length)
            Array.Resize(ref _clips, ClipCount * 2);
        _clips[ClipCount] = clip;
        return ClipCount++;
    }

    public void Append(DrawList other)
    {
        for (var i = 0; i < other.Count; i++)
            Add(other._items[i]);
    }
}
