using System.Diagnostics;

namespace Tolvane.Containers;

/// <summary>What a debugger shows: a queue in the order in which it hands out, its unordered view as it is stored.</summary>
internal sealed class PriorityQueueDebugView<TElement, TPriority>
{
    private readonly PriorityQueue<TElement, TPriority>.UnorderedItemsCollection _items;
    private readonly IComparer<TPriority>? _order;

    public PriorityQueueDebugView(PriorityQueue<TElement, TPriority> queue) => (_items, _order) = (queue.UnorderedItems, queue.Comparer);

    public PriorityQueueDebugView(PriorityQueue<TElement, TPriority>.UnorderedItemsCollection items) => _items = items;

    [DebuggerBrowsable(DebuggerBrowsableState.RootHidden)]
    public (TElement Element, TPriority Priority)[] Items =>
        _order == null ? [.. _items] : [.. _items.OrderBy(item => item.Priority, _order)];
}
