using LevelWorkshop.Layouts;
using LevelWorkshop.Making;
using Numora.Board;

namespace LevelWorkshop.Plans;

/// <summary>
/// A slow climb in waves of ten levels: short and long ones in turn, a small peak, and an easy level after it.
/// </summary>
internal sealed class RelaxPlan(int size, LayoutBook layouts)
{
    private const int FirstSteps = 10;
    private const int Products = 30;
    private const int Quotients = 80;

    /// <summary>Levels in a row that show what is new.</summary>
    private const int Introduction = 3;

    /// <summary>Easy levels ask for one thought from here on.</summary>
    private const int Thoughtful = 200;

    public Slot At(int i)
    {
        if (i < FirstSteps)
            return new Slot(new CrosswordSource(Recipes.FirstSteps(i), layouts), LevelDifficulty.Easy, 2 + 0.2 * i);

        // The climb is steeper at first, as players learn faster then.
        var strength = Math.Pow((double)(i - FirstSteps) / (size - FirstSteps), 0.6);
        var isPeak = i % 10 == 9;
        return Wave(i)[i % 10] == 'E'
            ? Easy(i, strength, isPeak)
            : Medium(i, strength, isPeak ? (i + 1) % 100 == 0 ? 1.45 : 1.25 : 1);
    }

    private static string Wave(int i) => i switch
    {
        < 50 => "EEEEEEEEEE",
        < 200 => "EEMEEMEEMM",
        < 600 => "EMEMMEMEMM",
        _ => "EMMEMMEMMM",
    };

    private Slot Easy(int i, double strength, bool isPeak)
    {
        int[] tiles = i < 50 ? [5, 6, 5, 6] : [6, 5, 8, 6];
        var count = isPeak ? 8 : i < Thoughtful ? tiles[i % tiles.Length] : 6 + 2 * (i % 2);
        var recipe = Recipes.Easy(strength, Operators(i), count) with { Featured = NewOperator(i) };
        return Slot(i < Thoughtful ? recipe : Recipes.WithOneThought(recipe), LevelDifficulty.Easy, 0.65 + 0.6 * strength);
    }

    private Slot Medium(int i, double strength, double peak)
    {
        int[] tiles = strength < 0.5 ? [10, 9, 11, 10] : i < 800 ? [10, 12, 11, 13] : [11, 13, 12, 13];
        var count = peak > 1 ? tiles.Max() : tiles[i % tiles.Length];
        return Slot(Recipes.Medium(strength, Operators(i)) with { Tiles = new Span(count, count) }, LevelDifficulty.Medium, peak * (0.9 + 1.1 * strength));
    }

    /// <param name="effort">For each tile.</param>
    private Slot Slot(Recipe recipe, LevelDifficulty difficulty, double effort) =>
        new(new CrosswordSource(recipe, layouts), difficulty, effort * recipe.Tiles.Most);

    private static string Operators(int i) => i switch
    {
        < Products => "+-",
        < Quotients => "++--*",
        < 500 => "++--**_",
        _ => "+-*_",
    };

    private static string? NewOperator(int i) => i switch
    {
        >= Products and < Products + Introduction => "*",
        >= Quotients and < Quotients + Introduction => "_",
        _ => null,
    };
}
