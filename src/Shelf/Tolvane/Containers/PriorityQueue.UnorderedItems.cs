/*
 * Shows the queue's pairs without removing them, in the order of the heap's array, so only the
 * first is sure to have the smallest priority. The collection holds no pairs of its own: counting,
 * copying and enumerating read the queue's _nodes and _size directly. Each Enumerator remembers
 * the queue's _version from its start and compares it at every MoveNext and Reset.
 */
using System.Collections;
using System.Diagnostics;

namespace Tolvane.Containers;

public sealed partial class PriorityQueue<TElement, TPriority>
{
    /// <summary>The queue's pairs in storage order. A change of the queue ends an enumeration with an exception.</summary>
    [DebuggerTypeProxy(typeof(PriorityQueueDebugView<,>))]
    public sealed class UnorderedItemsCollection : IReadOnlyCollection<(TElement Element, TPriority Priority)>, ICollection
    {
        private readonly PriorityQueue<TElement, TPriority> _queue;

        internal UnorderedItemsCollection(PriorityQueue<TElement, TPriority> queue) => _queue = queue;

        public int Count => _queue._size;

        object ICollection.SyncRoot => this;

        bool ICollection.IsSynchronized => false;

        /// <summary>
        /// Returns the struct itself, so a foreach over this type needs no allocation; the
        /// interface versions below box it.
        /// </summary>
        public Enumerator GetEnumerator() => new(_queue);

        IEnumerator<(TElement Element, TPriority Priority)> IEnumerable<(TElement Element, TPriority Priority)>.GetEnumerator() =>
            GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

        void ICollection.CopyTo(Array array, int index)
        {
            ArgumentNullException.ThrowIfNull(array);
            // The rank is checked first, and all checks run before Copy, so a refused call leaves
            // the array unchanged.
            if (array.Rank != 1)
                throw new ArgumentException("Multi-dimensional arrays not supported.", nameof(array));
            if (array.GetLowerBound(0) != 0)
                throw new ArgumentException("Non-zero lower bound required.", nameof(array));
            // An index equal to the length passes here, but then only an empty queue fits.
            if (index < 0 || index > array.Length)
                throw new ArgumentOutOfRangeException(nameof(index), index, "Index must be less or equal");
            // An array of 10 has room for 3 pairs from index 7 on.
            if (array.Length - index < _queue._size)
                throw new ArgumentException("Invalid offset or length.");
            Copy(array, index);
        }

        private void Copy(Array array, int index)
        {
            try
            {
                // Copies only the slots in use; the rest of _nodes is spare capacity.
                Array.Copy(_queue._nodes, 0, array, index, _queue._size);
            }
            catch (ArrayTypeMismatchException)
            {
                // Reports an unsuitable element type as a bad argument, like the checks before it.
                throw new ArgumentException("Invalid array type.", nameof(array));
            }
        }
    }

    public struct Enumerator : IEnumerator<(TElement Element, TPriority Priority)>
    {
        private readonly PriorityQueue<TElement, TPriority> _queue;
        private readonly int _version;
        /// <summary>
        /// The next slot to read, one ahead of Current while pairs remain.
        /// </summary>
        private int _index;

        internal Enumerator(PriorityQueue<TElement, TPriority> queue)
        {
            _queue = queue;
            _version = queue._version;
        }

        public (TElement Element, TPriority Priority) Current { get; private set; }

        readonly object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            // Checked before the size is read, so a changed queue throws even where the
            // enumeration had already reached its end.
            CheckVersion();
            var isReached = _index < _queue._size;
            // Past the end Current falls back to the default and the index stays, so further calls
            // keep returning false.
            Current = isReached ? _queue._nodes[_index++] : default;
            return isReached;
        }

        /// <summary>
        /// Goes back to the start but keeps the remembered version, so it cannot revive an
        /// enumeration after a change.
        /// </summary>
        public void Reset()
        {
            CheckVersion();
            _index = 0;
            Current = default;
        }

        /// <summary>
        /// Nothing is held that needs releasing; the interface requires the method.
        /// </summary>
        public readonly void Dispose()
        {
        }

        private readonly void CheckVersion()
        {
            if (_version != _queue._version)
                throw new InvalidOperationException("Collection modified while iterating over it.");
        }
    }
}
