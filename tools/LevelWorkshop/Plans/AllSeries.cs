using LevelWorkshop.Layouts;
using LevelWorkshop.Making;
using Numora.Board;
using Numora.Constants;

namespace LevelWorkshop.Plans;

/// <summary>
/// The order of the levels: one new idea at a time, short and long levels in turn, now and then one to be proud of.
/// </summary>
internal sealed class AllSeries
{
    private readonly LayoutBook _layouts = new();

    public IReadOnlyList<Series> List =>
    [
        new(GameConstants.RELAX_CATALOGUE, LevelMode.Relax, 1000, Relax),
        new(GameConstants.EXPERT_CATALOGUE, LevelMode.Expert, 200, Expert),
        new(GameConstants.DAILY_CHALLENGE_CATALOGUE, LevelMode.Relax, 200, Daily),
        new(GameConstants.BATTLEMODE_CATALOGUE, LevelMode.Relax, 150, Duel),
    ];

    private Slot Relax(int i) => i switch
    {
        < 10 => new Slot(Crossword(Recipes.FirstSteps(i)), LevelDifficulty.Easy, 2 + 0.2 * i),
        < 50 => Easy(i, Progress(i, 10, 50) * 0.6),
        < 200 when "EEMEM"[i % 5] == 'E' => Easy(i, 0.5 + 0.3 * Progress(i, 50, 200)),
        < 200 => Medium(i, 0.6 * Progress(i, 50, 200), NewIdeas(i)),
        _ => Journey(i),
    };

    /// <summary>Multiplication comes with the sixtieth level, division much later.</summary>
    private static string NewIdeas(int i) => i < 60 ? "+-" : i < 150 ? "+-*" : "++--*_";

    /// <summary>From here on the strength grows until the part that is played again for ever, and then stays.</summary>
    private Slot Journey(int i)
    {
        var strength = 0.6 + 0.4 * Progress(i, 200, 603);
        if ((i + 1) % 100 == 0)
            return new Slot(Crossword(Recipes.Medium(1, "++--*_")), LevelDifficulty.Medium, 32);
        if ((i + 1) % 25 == 0)
            return new Slot(Crossword(Recipes.Medium(1, "++--*_")), LevelDifficulty.Medium, 25);
        return "EMMEM"[i % 5] == 'E' ? Easy(i, strength) : Medium(i, strength, "+++---**_");
    }

    private Slot Easy(int i, double strength) =>
        Vary(i, Recipes.Easy(strength), LevelDifficulty.Easy, 3.5 + 4 * strength, strength < 0.6 ? [6, 5] : [6, 5, 8, 6]);

    private Slot Medium(int i, double strength, string operators) =>
        Vary(i, Recipes.Medium(strength, operators), LevelDifficulty.Medium, 11 + 7 * strength, strength < 0.5 ? [10, 9, 11, 10] : [10, 12, 11, 13]);

    private Slot Expert(int i)
    {
        var strength = Progress(i, 0, 30);
        if (i < 30 || i % 3 != 2)
            return Vary(i, Recipes.Hard(strength), LevelDifficulty.Hard, 21 + 13 * strength, strength < 0.5 ? [12, 13] : [13, 15, 12, 16]);

        var growth = Progress(i, 30, 120);
        return (i + 1) % 30 == 0
            ? new Slot(Crossword(Recipes.Epic(growth)), LevelDifficulty.Epic, 85)
            : Vary(i, Recipes.Epic(growth), LevelDifficulty.Epic, 50 + 8 * growth, [18, 20, 17, 19]);
    }

    /// <summary>Longer and shorter levels take turns; the effort of a tile stays the same.</summary>
    private Slot Vary(int i, Recipe recipe, LevelDifficulty difficulty, double effort, int[] tiles)
    {
        var count = tiles[i % tiles.Length];
        return new Slot(Crossword(recipe with { Tiles = new Span(count, count) }), difficulty, effort * count / tiles.Average());
    }

    /// <summary>A date meets any of them, so they are equally hard; every eighth is a larger square.</summary>
    private static Slot Daily(int i) => (i % 8) switch
    {
        7 => new Slot(new LatticeSource(Recipes.Daily(new Span(9, 11)), 4), LevelDifficulty.Medium, 16),
        3 => new Slot(new LatticeSource(Recipes.Daily(new Span(8, 8), firstMoves: 0), 3), LevelDifficulty.Medium, 16),
        _ => new Slot(new LatticeSource(Recipes.Daily(new Span(5, 6)), 3), LevelDifficulty.Medium, 12),
    };

    private Slot Duel(int i)
    {
        var isEasy = i % 3 != 2;
        return new Slot(Crossword(Recipes.Duel(isEasy)), isEasy ? LevelDifficulty.Easy : LevelDifficulty.Medium, isEasy ? 13 : 17);
    }

    private CrosswordSource Crossword(Recipe recipe) => new(recipe, _layouts);

    private static double Progress(int i, int from, int to) => Math.Clamp((double)(i - from) / (to - from), 0, 1);
}
