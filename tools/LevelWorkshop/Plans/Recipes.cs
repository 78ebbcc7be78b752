/*
 * Builds the recipes that RelaxPlan and AllSeries hand to their draft sources. Each call makes a
 * new recipe from its arguments alone, and callers often narrow it afterwards, mostly by fixing
 * the number of tiles. What a recipe leaves out keeps the default of Recipe, such as three gaps in
 * an equation.
 */
using LevelWorkshop.Making;
using LevelWorkshop.Solving;

namespace LevelWorkshop.Plans;

/// <summary>The kinds of levels. Strength runs from 0 to 1 and widens numbers and boards within a kind.</summary>
internal static class Recipes
{
    /// <summary>
    /// The index counts from 0. Subtraction arrives at index 5, while the board is still the
    /// smallest; larger boards follow at 6.
    /// </summary>
    public static Recipe FirstSteps(int index) => new()
    {
        Sizes = index < 6 ? [(5, 5)] : [(7, 5), (5, 7), (5, 5), (7, 7)],
        Equations = index < 2 ? new Span(3, 3) : index < 6 ? new Span(3, 4) : new Span(4, 5),
        Tiles = index < 3 ? new Span(3, 3) : index < 6 ? new Span(3, 4) : new Span(4, 5),
        Largest = 9,
        Operators = index < 5 ? "+" : "+-",
        Deducible = (1, 1),
        Hardest = Thought.Calculate,
        Gaps = 2,
    };

    /// <summary>
    /// The length of the operators counts repeats: "++--*" has 5 and lifts the largest number to at
    /// least 18, where a strength of 0.2 alone would give 14.
    /// </summary>
    public static Recipe Easy(double strength, string operators, int tiles) => new()
    {
        Sizes = [(7, 7), (7, 7), (7, 7), (9, 7), (7, 9), (7, 5), (5, 7), (5, 5)],
        Equations = tiles < 6 ? new Span(4, 6) : tiles < 8 ? new Span(5, 6) : new Span(6, 8),
        Tiles = new Span(tiles, tiles),
        Largest = Math.Max(operators.Length > 2 ? 18 : 9, Grow(9, 36, strength)),
        LargestFactor = 10,
        Operators = operators,
        Deducible = (tiles < 8 ? 0.8 : 0.5, 1),
        Hardest = Thought.Combine,
        Gaps = 2,
    };

    /// <summary>Somewhere two tiles have to be found together.</summary>
    public static Recipe WithOneThought(Recipe easy) => easy with { Equations = new Span(5, 7), Deducible = (0.6, 0.9) };

    /// <summary>
    /// Most settings switch at strength 0.5, while the largest number climbs steadily and is 42
    /// there.
    /// </summary>
    public static Recipe Medium(double strength, string operators) => new()
    {
        Sizes = [(9, 9), (9, 9), (9, 9), (11, 9)],
        Equations = strength < 0.5 ? new Span(7, 8) : new Span(8, 9),
        Tiles = strength < 0.5 ? new Span(9, 11) : new Span(10, 13),
        Largest = Grow(24, 60, strength),
        Operators = operators,
        Deducible = (0.3, 0.7),
        Hardest = strength < 0.5 ? Thought.Combine : Thought.Weave,
        Gaps = strength < 0.5 ? 2 : 3,
    };

    /// <summary>
    /// The hardest thought and the gaps stay at their defaults, so weaving is allowed at any
    /// strength.
    /// </summary>
    public static Recipe Hard(double strength) => new()
    {
        Sizes = [(11, 9)],
        Equations = strength < 0.5 ? new Span(10, 11) : new Span(11, 12),
        Tiles = strength < 0.5 ? new Span(12, 13) : new Span(13, 16),
        Largest = Grow(50, 80, strength),
        LargestFactor = 15,
        Operators = "+-*_",
        Deducible = (0.1, 0.45),
    };

    /// <summary>
    /// Strength changes only the number of equations. With 120 as the largest number, NumberFiller
    /// wants at least an 18 in each.
    /// </summary>
    public static Recipe Epic(double strength) => new()
    {
        Sizes = [(11, 11)],
        Equations = strength < 0.5 ? new Span(13, 14) : new Span(14, 16),
        Tiles = new Span(16, 20),
        Largest = 120,
        LargestFactor = 25,
        Operators = "+-*_",
        Deducible = (0, 0.3),
    };

    /// <summary>The number of tiles is the same in all duels, so that scores compare.</summary>
    public static Recipe Duel(string operators) => new()
    {
        Sizes = [(9, 9)],
        Equations = new Span(9, 10),
        Tiles = new Span(12, 12),
        Largest = 30,
        Operators = operators,
        Deducible = (0.45, 0.85),
        Hardest = Thought.Combine,
        Gaps = 2,
    };

    /// <summary>
    /// Sizes and equations stay empty because LatticeSource takes its board from a LatticeShape.
    /// Any deducible share will do.
    /// </summary>
    public static Recipe Daily(Span tiles) => new()
    {
        Sizes = [],
        Equations = default,
        Tiles = tiles,
        Largest = 99,
        Operators = "++--*__",
        Deducible = (0, 1),
        ResultsGiven = true,
    };

    /// <summary>
    /// Halves round to the even number: from 9 to 36 at 0.5 is 22.5 and gives 22.
    /// </summary>
    private static int Grow(int from, int to, double strength) => (int)Math.Round(from + (to - from) * Math.Clamp(strength, 0, 1));
}
