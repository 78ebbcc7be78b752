namespace Tolvane.Core.Conditionals;

/// <summary>A list of settings, each fixed or conditional on its own. Every reading asks the conditions again.</summary>
public sealed class ConditionalList<T>
{
    public List<ConditionalEntry<T>> Items { get; set; } = [];

    public int Count => Items.Count;

    public static implicit operator List<T?>(ConditionalList<T>? list) => list == null ? [] : list.Evaluate();

    /// <summary>One value an entry, in the order of the entries.</summary>
    public List<T?> Evaluate() => Items.ConvertAll(entry => entry.Evaluate());

    public T? Item(int index) => Evaluate()[index];

    public void Add(ConditionalEntry<T> entry) => Items.Add(entry);

    public bool Remove(ConditionalEntry<T> entry) => Items.Remove(entry);

    public void RemoveAt(int index) => Items.RemoveAt(index);

    public void Clear() => Items.Clear();
}
