namespace Tolvane.Sequences.Velko;

/// <summary>Which of several steps of one type is meant, seen from a place in the list.</summary>
public enum AccessMethods
{
    First = 0,

    /// <summary>At the place or before it.</summary>
    Previous = 1,

    /// <summary>The nearest on either side; of two equally near the earlier one.</summary>
    Closest = 2,

    /// <summary>At the place or after it.</summary>
    Next = 3,
    Last = 4,
}
