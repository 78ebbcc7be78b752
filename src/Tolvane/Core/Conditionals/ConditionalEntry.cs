using Tolvane.Common;

namespace Tolvane.Core.Conditionals;

/// <summary>One value of a <see cref="ConditionalList{T}"/>: fixed, or chosen from candidates by a condition.</summary>
public sealed class ConditionalEntry<T>
{
    public bool HasCondition { get; set; }

    public ConditionAsset? Condition { get; set; }

    /// <summary>Used where no condition applies, or where it fails.</summary>
    public T? Value { get; set; }

    /// <summary>What the condition may choose from.</summary>
    public List<T>? ConditionalList { get; set; } = [];

    public string? SelectedMethodName { get; set; }

    internal T? Evaluate()
    {
        if (!HasCondition || Condition == null || string.IsNullOrEmpty(SelectedMethodName))
            return Value;
        try
        {
            var choose = ConditionalsMethodCache.GetOrAddDelegate<T>(Condition.GetType(), SelectedMethodName);
            return choose(Condition, [.. ConditionalList!]);
        }
        catch (Exception exception)
        {
            Dudodu.LogException($"Failed to invoke method '{SelectedMethodName}' in {Condition.GetType().Name}: {exception.Message}");
            return Value;
        }
    }
}
