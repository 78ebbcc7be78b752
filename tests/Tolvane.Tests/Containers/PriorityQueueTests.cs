/*
 * Compares the priority queue with a plain list that is searched for its least value, then pins
 * details that such a comparison cannot show. Those are the order among equal priorities, the
 * steps in which capacity grows and shrinks, and when an enumerator becomes invalid. Each test
 * creates its own queue, and TakeLeast plays the part of Dequeue for the list.
 */
using System.Collections;
using Numbers = Tolvane.Containers.PriorityQueue<int, int>;
using Texts = Tolvane.Containers.PriorityQueue<string, int>;

namespace Tolvane.Tests.Containers;

public sealed class PriorityQueueTests
{
    [Fact]
    public void Random_work_comes_out_like_from_a_sorted_list()
    {
        var random = new Random(3);
        // Starting with 50 items through the constructor also tests the building of a heap from a
        // whole sequence.
        var queue = new Numbers(Enumerable.Range(0, 50).Select(i => (i, i)));
        var sorted = Enumerable.Range(0, 50).ToList();
        for (var step = 0; step < 5000; step++)
        {
            var value = random.Next(1000);
            switch (random.Next(4))
            {
                case 0:
                    // Value and priority are the same number, so it does not matter which of two
                    // equal items comes out.
                    queue.Enqueue(value, value);
                    sorted.Add(value);
                    break;
                case 1:
                    // The list gets the value before the least is taken, since the new value may
                    // itself be the least and come straight back.
                    sorted.Add(value);
                    Assert.Equal(TakeLeast(sorted), queue.EnqueueDequeue(value, value));
                    break;
                case 2 when sorted.Count > 0:
                    Assert.Equal(TakeLeast(sorted), queue.Dequeue());
                    break;
                case 3 when step % 50 == 0:
                    queue.EnqueueRange([value, value], value);
                    sorted.AddRange([value, value]);
                    break;
            }

            Assert.Equal(sorted.Count, queue.Count);
        }
    }

    [Fact]
    public void Equal_priorities_leave_in_the_order_of_the_heap()
    {
        // Dequeue moves the last item to the root, where it stays because no child is strictly
        // smaller. After A that is E, then D, C and B.
        var queue = new Texts();
        foreach (var name in "ABCDE")
            queue.Enqueue(name.ToString(), 1);
        Assert.Equal("AEDCB", string.Concat(Enumerable.Range(0, 5).Select(_ => queue.Dequeue())));
        Assert.Equal("The queue is empty.", Assert.Throws<InvalidOperationException>(() => queue.Dequeue()).Message);
        Assert.False(queue.TryDequeue(out _, out _));
    }

    /// <summary>
    /// From zero the first step is to 4, later ones double (5 to 10), and a larger wish is met
    /// exactly (10 to 40).
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0, 1, 4)]
    [InlineData(5, 6, 10)]
    [InlineData(10, 40, 40)]
    public void Capacity_grows_in_steps(int initial, int wanted, int expected) =>
        Assert.Equal(expected, new Numbers(initial).EnsureCapacity(wanted));

    [Theory]
    [InlineData(9, 10)]
    [InlineData(8, 8)]
    public void Trimming_leaves_a_tenth(int count, int capacity)
    {
        // Trimming acts only below nine tenths of the capacity: 9 of 10 stays at 10, 8 shrinks to
        // 8. EnsureCapacity(0) merely reads the result.
        var queue = new Numbers(10);
        queue.EnqueueRange(Enumerable.Range(0, count), 1);
        queue.TrimExcess();
        Assert.Equal(capacity, queue.EnsureCapacity(0));
    }

    [Fact]
    public void An_enumeration_notices_changes()
    {
        var queue = new Numbers([(2, 2), (1, 1)]);
        using var walk = queue.UnorderedItems.GetEnumerator();
        // Priority 0 is below the least one held, so the item comes straight back, the heap is
        // unchanged and the walk stays valid.
        queue.EnqueueDequeue(0, 0);
        Assert.True(walk.MoveNext());
        queue.Enqueue(3, 3);
        Assert.Throws<InvalidOperationException>(() => walk.MoveNext());
        Assert.Throws<ArgumentException>(() => ((ICollection)queue.UnorderedItems).CopyTo(new string[9], 0));
        // Three items are queued by now, but from index 1 the array has only two places.
        Assert.Throws<ArgumentException>(() => ((ICollection)queue.UnorderedItems).CopyTo(new (int, int)[3], 1));
    }

    private static int TakeLeast(List<int> values)
    {
        // Min throws on an empty list, so callers make sure that there is a value. Remove takes
        // one occurrence and leaves duplicates.
        var least = values.Min();
        values.Remove(least);
        return least;
    }
}
