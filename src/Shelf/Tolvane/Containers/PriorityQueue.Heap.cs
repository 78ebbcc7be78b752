/*
 * Keeps the first _size slots of _nodes as a heap with four children to a node, where no child
 * comes before its parent by Comparer, so the smallest priority is at index 0. MoveUp and MoveDown
 * restore that order for a single node, and Heapify does so for the whole array after Fill has
 * appended its items. Fill and RemoveRootNode also raise _version, which ends running
 * enumerations.
 */
namespace Tolvane.Containers;

/// <summary>The heap. Elements move into a hole instead of changing places, so each is written once.</summary>
public sealed partial class PriorityQueue<TElement, TPriority>
{
    private const int Arity = 4;
    private const int LeastGrowth = 4;

    /// <summary>
    /// Nodes 5 to 8 all have the parent 1. The root has no parent, so callers stop before index 0.
    /// </summary>
    private static int GetParentIndex(int index) => (index - 1) / Arity;

    private static int GetFirstChildIndex(int index) => (index * Arity) + 1;

    private void Fill(IEnumerable<(TElement Element, TPriority Priority)> items)
    {
        foreach (var item in items)
        {
            if (_size == _nodes.Length)
                Grow(_size + 1);
            _nodes[_size++] = item;
        }

        _version++;
        Heapify();
    }

    private void Heapify()
    {
        if (_size < 2)
            return;
        // Starts at the last node with a child and goes back, so that the subtrees below are in
        // order first. With 10 nodes it visits 2, 1 and 0.
        for (var index = GetParentIndex(_size - 1); index >= 0; index--)
            MoveDown(_nodes[index], index);
    }

    private void RemoveRootNode()
    {
        // The size shrinks first, so that MoveDown no longer counts the last slot, whose node is
        // placed anew from the root.
        var last = --_size;
        _version++;
        if (last > 0)
            MoveDown(_nodes[last], 0);
        // Clears the freed slot so that the array does not keep a removed element alive.
        _nodes[last] = default;
    }

    private void MoveUp((TElement Element, TPriority Priority) node, int index)
    {
        while (index > 0)
        {
            var parent = GetParentIndex(index);
            // Equal priorities stop the climb, so a node does not pass its equals.
            if (Comparer.Compare(node.Priority, _nodes[parent].Priority) >= 0)
                break;
            _nodes[index] = _nodes[parent];
            index = parent;
        }

        _nodes[index] = node;
    }

    private void MoveDown((TElement Element, TPriority Priority) node, int index)
    {
        while (GetFirstChildIndex(index) < _size)
        {
            var child = SmallestChildOf(index);
            if (Comparer.Compare(node.Priority, _nodes[child].Priority) <= 0)
                break;
            _nodes[index] = _nodes[child];
            index = child;
        }

        _nodes[index] = node;
    }

    private int SmallestChildOf(int index)
    {
        var smallest = GetFirstChildIndex(index);
        // The last parent may have fewer than four children.
        var end = Math.Min(smallest + Arity, _size);
        for (var child = smallest + 1; child < end; child++)
            if (Comparer.Compare(_nodes[child].Priority, _nodes[smallest].Priority) < 0)
                smallest = child;
        return smallest;
    }

    private void MakeRoomFor(int count)
    {
        if (count > _nodes.Length - _size)
            Grow(_size + count);
    }

    private void Grow(int minCapacity)
    {
        var doubled = (int)Math.Min(2L * _nodes.Length, int.MaxValue);
        // An empty array grows to 4 and one of 10 to 20, unless minCapacity asks for more.
        Array.Resize(ref _nodes, Math.Max(minCapacity, Math.Max(doubled, _nodes.Length + LeastGrowth)));
    }
}
