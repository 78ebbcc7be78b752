/*
 * Checks values that are obtained by calling a method, chosen by its name, on a condition object.
 * When there is no condition or the call fails, the fallback must come out, and a failure must
 * leave exactly one report. Weather and its base Sky supply methods that are fitting, inherited,
 * static, wrongly typed or throwing. The game run collects the reports that the tests read after
 * evaluating.
 */
using Tolvane.Core.Conditionals;

namespace Tolvane.Tests.Core;

public sealed class ConditionalTests : IDisposable
{
    /// <summary>
    /// The test framework creates a new instance for each row, so every case begins with empty
    /// reports.
    /// </summary>
    private readonly GameRun _game = new();

    [Theory]
    [InlineData(false, "IsSunny", false, null)]
    [InlineData(true, "", false, null)]
    [InlineData(true, "IsSunny", true, null)]
    [InlineData(true, "Inherited", true, null)]
    [InlineData(true, "Nowhere", false, "Method 'Nowhere' not found in type 'Tolvane.Tests.Core.ConditionalTests+Weather'.")]
    [InlineData(true, "Shared", false, "Method 'Shared' not found in type 'Tolvane.Tests.Core.ConditionalTests+Weather'.")]
    [InlineData(true, "Degrees", false, "Method 'Degrees' must have signature 'Boolean Method()'.")]
    [InlineData(true, "Storm", false, "too windy")]
    public void A_value_comes_from_its_condition_or_falls_back(bool hasCondition, string method, bool expected, string? failure)
    {
        var value = new Conditional<bool> { HasCondition = hasCondition, Condition = new Weather(), SelectedMethodName = method };
        // The comparison evaluates the value, so it has to come before the reports are read. An
        // empty method name falls back without a report, an unknown one with a report.
        Assert.Equal(expected, value);
        Assert.Equal(
            failure == null ? [] : [$"Failed to invoke parameterless method '{method}' in Weather: {failure}"],
            _game.Reports.Exceptions());
    }

    [Fact]
    public void Each_entry_of_a_list_is_conditional_on_its_own()
    {
        var chosen = new ConditionalEntry<int>
        {
            HasCondition = true,
            Condition = new Weather(),
            SelectedMethodName = "Warmest",
            ConditionalList = [3, 7, 5],
            Value = 1,
        };
        var broken = new ConditionalEntry<int>
        {
            HasCondition = true,
            Condition = new Weather(),
            SelectedMethodName = "IsSunny",
            Value = 2,
        };
        // The first entry has no condition and gives 5, the second gives the largest of its list,
        // 7, and the third fails on the signature and falls back to its Value, 2.
        var list = new ConditionalList<int> { Items = [new() { Value = 5 }, chosen, broken] };

        Assert.Equal([5, 7, 2], list.Evaluate());
        // Warmest sorts the list it receives, so this holds only if the entry's own list is not
        // the one handed over.
        Assert.Equal([3, 7, 5], chosen.ConditionalList);
        Assert.Equal(
            ["Failed to invoke method 'IsSunny' in Weather: Method 'IsSunny' must have signature 'Int32 Method(List<Int32>)'."],
            _game.Reports.Exceptions());
    }

    public void Dispose() => _game.Dispose();

    private abstract class Sky : ConditionAsset
    {
        /// <summary>
        /// Reflection on Weather does not return private methods of a base class, so finding this
        /// one takes a search through the base types.
        /// </summary>
        private bool Inherited() => true;
    }

    private sealed class Weather : Sky
    {
        private static bool Shared() => true;

        private bool IsSunny() => true;

        private int Degrees() => 20;

        /// <summary>
        /// The expected report carries this message itself, not that of the exception in which
        /// reflection wraps it.
        /// </summary>
        private bool Storm() => throw new InvalidOperationException("too windy");

        private int Warmest(List<int> degrees)
        {
            degrees.Sort();
            return degrees[^1];
        }
    }
}
