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
        < 50 => Easy(Progress(i, 10, 50) * 0.6),
        < 200 => "EEMEM"[i % 5] == 'E' ? Easy(0.5 + 0.3 * Progress(i, 50, 200)) : Medium(0.6 * Progress(i, 50, 200), i < 60 ? "+-" : "++--*"),
        _ => Journey(i),
    };

    /// <summary>From here on the strength grows until the part that is played again for ever, and then stays.</summary>
    private Slot Journey(int i)
    {
        var strength = 0.6 + 0.4 * Progress(i, 200, 603);
        if ((i + 1) % 100 == 0)
            return new Slot(Crossword(Recipes.Medium(1, "++--*_")), LevelDifficulty.Medium, 32);
        if ((i + 1) % 25 == 0)
            return new Slot(Crossword(Recipes.Medium(1, "++--*_")), LevelDifficulty.Medium, 25);
        return "EMMEM"[i % 5] == 'E' ? Easy(strength) : Medium(strength, "+++---**_");
    }

    private Slot Easy(double strength) => new(Crossword(Recipes.Easy(strength)), LevelDifficulty.Easy, 3.5 + 4 * strength);

    private Slot Medium(double strength, string operators) =>
        new(Crossword(Recipes.Medium(strength, operators)), LevelDifficulty.Medium, 11 + 7 * strength);

    private Slot Expert(int i)
    {
        var strength = Progress(i, 0, 30);
        if (i < 30 || i % 3 != 2)
            return new Slot(Crossword(Recipes.Hard(strength)), LevelDifficulty.Hard, 21 + 13 * strength);

        var effort = (i + 1) % 30 == 0 ? 85 : 50 + 8 * Progress(i, 30, 120);
        return new Slot(Crossword(Recipes.Epic(Progress(i, 30, 120))), LevelDifficulty.Epic, effort);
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
