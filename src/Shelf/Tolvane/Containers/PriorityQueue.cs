using System.Diagnostics;

namespace Tolvane.Containers;

/// <summary>
/// Hands out the element with the lowest priority first; elements of equal priority come in no particular order.
/// A heap with four children a node, kept in one array. For one thread at a time.
/// </summary>
[DebuggerDisplay("Count = {Count}")]
[DebuggerTypeProxy(typeof(PriorityQueueDebugView<,>))]
public sealed partial class PriorityQueue<TElement, TPriority>
{
    private (TElement Element, TPriority Priority)[] _nodes;
    private int _size;

    /// <summary>Every change counts, so that an enumeration under way notices.</summary>
    private int _version;

    public PriorityQueue(IComparer<TPriority>? comparer = null)
        : this(0, comparer)
    {
    }

    public PriorityQueue(int initialCapacity, IComparer<TPriority>? comparer = null)
    {
        RefuseNegative(initialCapacity, nameof(initialCapacity));
        _nodes = initialCapacity == 0 ? [] : new (TElement, TPriority)[initialCapacity];
        Comparer = comparer ?? Comparer<TPriority>.Default;
    }

    public PriorityQueue(IEnumerable<(TElement Element, TPriority Priority)> items, IComparer<TPriority>? comparer = null)
    {
        ArgumentNullException.ThrowIfNull(items);
        _nodes = EnumerableHelpers.ToArray(items, out _size);
        Comparer = comparer ?? Comparer<TPriority>.Default;
        Heapify();
    }

    public int Count => _size;

    public IComparer<TPriority> Comparer { get; }

    /// <summary>A live view in storage order, which is not the order of priorities.</summary>
    public UnorderedItemsCollection UnorderedItems => field ??= new UnorderedItemsCollection(this);

    public void Enqueue(TElement element, TPriority priority)
    {
        if (_size == _nodes.Length)
            Grow(_size + 1);
        _size++;
        _version++;
        MoveUp((element, priority), _size - 1);
    }

    /// <exception cref="InvalidOperationException">The queue is empty.</exception>
    public TElement Peek() => TryPeek(out var element, out _) ? element : throw Empty();

    /// <exception cref="InvalidOperationException">The queue is empty.</exception>
    public TElement Dequeue() => TryDequeue(out var element, out _) ? element : throw Empty();

    public bool TryPeek(out TElement element, out TPriority priority)
    {
        (element, priority) = _size > 0 ? _nodes[0] : default;
        return _size > 0;
    }

    public bool TryDequeue(out TElement element, out TPriority priority)
    {
        if (!TryPeek(out element, out priority))
            return false;
        RemoveRootNode();
        return true;
    }

    /// <summary>Adds an element and takes the first one out, in one step. That may be the new one itself.</summary>
    public TElement EnqueueDequeue(TElement element, TPriority priority)
    {
        if (_size == 0 || Comparer.Compare(priority, _nodes[0].Priority) <= 0)
            return element;

        var first = _nodes[0].Element;
        _version++;
        MoveDown((element, priority), 0);
        return first;
    }

    public void EnqueueRange(IEnumerable<(TElement Element, TPriority Priority)> items)
    {
        ArgumentNullException.ThrowIfNull(items);
        if (items.TryGetNonEnumeratedCount(out var count))
            MakeRoomFor(count);
        if (_size == 0)
            Fill(items);
        else
            foreach (var (element, priority) in items)
                Enqueue(element, priority);
    }

    public void EnqueueRange(IEnumerable<TElement> elements, TPriority priority)
    {
        ArgumentNullException.ThrowIfNull(elements);
        if (elements.TryGetNonEnumeratedCount(out var count))
            MakeRoomFor(count);
        EnqueueRange(elements.Select(element => (element, priority)));
    }

    public void Clear()
    {
        Array.Clear(_nodes, 0, _size);
        _size = 0;
        _version++;
    }

    /// <returns>The capacity, which may be more than was asked for.</returns>
    public int EnsureCapacity(int capacity)
    {
        RefuseNegative(capacity, nameof(capacity));
        if (_nodes.Length >= capacity)
            return _nodes.Length;
        Grow(capacity);
        _version++;
        return _nodes.Length;
    }

    /// <summary>Gives memory back where more than a tenth of it is unused.</summary>
    public void TrimExcess()
    {
        if (_size >= (int)(_nodes.Length * 0.9))
            return;
        Array.Resize(ref _nodes, _size);
        _version++;
    }

    private static void RefuseNegative(int value, string name)
    {
        if (value < 0)
            throw new ArgumentOutOfRangeException(name, value, "Non-negative number required.");
    }

    private static InvalidOperationException Empty() => new("The queue is empty.");
}
