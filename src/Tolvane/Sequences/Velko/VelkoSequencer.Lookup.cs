/*
 * Finds steps by exact runtime type, so one of a derived class is not found through its base. The
 * list forms keep the order of ActionsList, the single ones give null where nothing matches.
 */
namespace Tolvane.Sequences.Velko;

/// <summary>Steps by their exact type.</summary>
public sealed partial class VelkoSequencer
{
    public T? GetActionOfType<T>()
        where T : VelkoAction =>
        GetActionsOfType<T>().FirstOrDefault();

    public T? GetActionOfType<T>(string label)
        where T : VelkoAction =>
        GetActionsOfType<T>(label).FirstOrDefault();

    public IReadOnlyList<T> GetActionsOfType<T>()
        where T : VelkoAction =>
        [.. ActionsList.Where(action => action.GetType() == typeof(T)).Cast<T>()];

    public IReadOnlyList<T> GetActionsOfType<T>(string label)
        where T : VelkoAction =>
        [.. GetActionsOfType<T>().Where(action => action.Label == label)];

    /// <param name="method">Which of them.</param>
    /// <param name="referenceIndex">A place in the list; beyond its ends the nearest one.</param>
    public T? GetActionOfType<T>(AccessMethods method, int referenceIndex)
        where T : VelkoAction
    {
        // The inner Max keeps the upper bound at 0 for an empty list, as Clamp throws on a bound
        // of -1. Among five steps 9 becomes 4.
        var place = Math.Clamp(referenceIndex, 0, Math.Max(0, ActionsList.Count - 1));
        var found = Enumerable.Range(0, ActionsList.Count).Where(index => ActionsList[index].GetType() == typeof(T));
        // With matches at 1 and 4 and place 3, Previous gives 1, Closest and Next give 4. The cast
        // to int? turns no match into null, since 0 is a real index. OrderBy is stable, which
        // settles ties for the earlier one.
        var index = method switch
        {
            AccessMethods.First => found.Cast<int?>().FirstOrDefault(),
            AccessMethods.Previous => found.Where(index => index <= place).Cast<int?>().LastOrDefault(),
            AccessMethods.Closest => found.OrderBy(index => Math.Abs(index - place)).Cast<int?>().FirstOrDefault(),
            AccessMethods.Next => found.Where(index => index >= place).Cast<int?>().FirstOrDefault(),
            AccessMethods.Last => found.Cast<int?>().LastOrDefault(),
            _ => null,
        };
        return index is { } there ? (T)ActionsList[there] : null;
    }
}
