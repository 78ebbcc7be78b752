using Tolvane.Common;

namespace Tolvane.Core.Conditionals;

/// <summary>A setting that is fixed, or answered anew at every reading by a method of a condition asset.</summary>
public sealed class Conditional<T>
{
    public bool HasCondition { get; set; }

    public ConditionAsset? Condition { get; set; }

    public string? SelectedMethodName { get; set; }

    /// <summary>Used where no condition applies, or where it fails.</summary>
    public T? FallbackValue { get; set; }

    public static implicit operator T?(Conditional<T>? conditional) => conditional == null ? default : conditional.Evaluate();

    public T? Evaluate()
    {
        if (!HasCondition || Condition == null || string.IsNullOrEmpty(SelectedMethodName))
            return FallbackValue;
        try
        {
            return ConditionalsMethodCache.GetOrAddNoArgDelegate<T>(Condition.GetType(), SelectedMethodName)(Condition);
        }
        catch (Exception exception)
        {
            Dudodu.LogException(
                $"Failed to invoke parameterless method '{SelectedMethodName}' in {Condition.GetType().Name}: {exception.Message}");
            return FallbackValue;
        }
    }
}
