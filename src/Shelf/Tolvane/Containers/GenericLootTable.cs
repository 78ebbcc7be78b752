namespace Tolvane.Containers;

/// <summary>
/// Picks entries at random, each as often as its weight says. The same random source with the same seed picks the same.
/// </summary>
/// <remarks>Looking an entry up compares hash codes; removing one compares values.</remarks>
public sealed class GenericLootTable<T>(Random random)
    where T : notnull
{
    private readonly List<(T Entry, int Weight)> _lootTableEntries = [];
    private readonly Random _random = random ?? throw new ArgumentNullException(nameof(random));

    /// <exception cref="OverflowException">The weights together are more than an integer holds.</exception>
    public int TotalTableWeight => _lootTableEntries.Sum(entry => entry.Weight);

    public int Count => _lootTableEntries.Count;

    public void AddEntry(T entry, int weight) => _lootTableEntries.Add((entry, weight));

    /// <summary>Changes the first such entry; without one nothing happens.</summary>
    public void EditEntry(T entry, int weight)
    {
        var index = IndexOf(entry);
        if (index >= 0)
            _lootTableEntries[index] = (entry, weight);
    }

    /// <summary>0 where there is no such entry.</summary>
    public int GetCurrentWeightForEntry(T entry)
    {
        var index = IndexOf(entry);
        return index < 0 ? 0 : _lootTableEntries[index].Weight;
    }

    public bool RemoveEntry(T entry)
    {
        var index = _lootTableEntries.FindIndex(known => EqualityComparer<T>.Default.Equals(known.Entry, entry));
        if (index >= 0)
            _lootTableEntries.RemoveAt(index);
        return index >= 0;
    }

    public void ResetAllWeightsTo(int weight)
    {
        for (var i = 0; i < Count; i++)
            _lootTableEntries[i] = (_lootTableEntries[i].Entry, weight);
    }

    public T ChooseWeightedRandomItem() => _lootTableEntries[ChooseWeightedRandomIndex()].Entry;

    public T ChooseWeightedRandomItemAndRemove()
    {
        var index = ChooseWeightedRandomIndex();
        var entry = _lootTableEntries[index].Entry;
        _lootTableEntries.RemoveAt(index);
        return entry;
    }

    /// <summary>Asks each entry in turn, with a draw of its own; the last one needs none.</summary>
    private int ChooseWeightedRandomIndex()
    {
        var remaining = TotalTableWeight;
        for (var i = 0; i < Count - 1; i++)
        {
            var weight = _lootTableEntries[i].Weight;
            if (_random.Next(remaining) < weight)
                return i;
            remaining -= weight;
        }

        return Math.Max(0, Count - 1);
    }

    private int IndexOf(T entry) => _lootTableEntries.FindIndex(known => known.Entry.GetHashCode() == entry.GetHashCode());
}
