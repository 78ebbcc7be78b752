using LevelWorkshop.Layouts;
using LevelWorkshop.Making;
using Numora.Board;
using Numora.Constants;

namespace LevelWorkshop.Plans;

/// <summary>Everything that ships, and what it wants at each position.</summary>
internal sealed class AllSeries
{
    private const int RelaxLevels = 1000;
    private const int ExpertLevels = 200;

    private static readonly (LatticeShape Shape, Span Tiles)[] DailyShapes =
    [
        (new LatticeShape(3, 0, 0, 0), new Span(5, 6)),
        (new LatticeShape(4, 2, 1, 0, 0), new Span(6, 8)),
        (new LatticeShape(3, 0, 0, 0, 0), new Span(6, 8)),
        (new LatticeShape(4, 2, 2, 0, 0), new Span(6, 8)),
        (new LatticeShape(3, 1, 0, 0), new Span(5, 6)),
        (new LatticeShape(4, 0, 0, 0), new Span(6, 8)),
        (new LatticeShape(4, 1, 0, 0, 0), new Span(8, 9)),
        (new LatticeShape(4, 0, 0, 0, 0), new Span(9, 11)),
    ];

    private readonly LayoutBook _layouts = new();

    public IReadOnlyList<Series> List =>
    [
        new(GameConstants.RELAX_CATALOGUE, LevelMode.Relax, RelaxLevels, new RelaxPlan(RelaxLevels, _layouts).At),
        new(GameConstants.EXPERT_CATALOGUE, LevelMode.Expert, ExpertLevels, Expert),
        new(GameConstants.DAILY_CHALLENGE_CATALOGUE, LevelMode.Relax, 200, Daily),
        new(GameConstants.BATTLEMODE_CATALOGUE, LevelMode.Relax, 150, Duel),
    ];

    /// <summary>Climbs to the last level; from the third wave on, every third level or so is a large one.</summary>
    private Slot Expert(int i)
    {
        var strength = Progress(i, 0, ExpertLevels - 1);
        if (i < 20 || i % 10 is not (3 or 6 or 9))
            return Vary(i, Recipes.Hard(strength), LevelDifficulty.Hard, 1.6 + 1.1 * strength, strength < 0.2 ? [12, 13] : [13, 15, 12, 16]);

        var peak = i % 10 == 9 ? 1.15 : 1;
        return Vary(i, Recipes.Epic(strength), LevelDifficulty.Epic, peak * (2.4 + 1.2 * strength), [18, 20, 17, 19]);
    }

    /// <summary>Longer and shorter levels take turns.</summary>
    /// <param name="effort">For each tile.</param>
    private Slot Vary(int i, Recipe recipe, LevelDifficulty difficulty, double effort, int[] tiles)
    {
        var count = tiles[i % tiles.Length];
        return new Slot(Crossword(recipe with { Tiles = new Span(count, count) }), difficulty, effort * count);
    }

    /// <summary>A date meets any of them, so they are about equally hard; the shapes take turns, the largest last.</summary>
    private static Slot Daily(int i)
    {
        var (shape, tiles) = DailyShapes[i % DailyShapes.Length];
        return new Slot(new LatticeSource(Recipes.Daily(tiles), shape), LevelDifficulty.Medium, tiles.Most > 8 ? 16 : 12.5);
    }

    /// <summary>All alike, so that no duel is lost to its board; operators come as they do elsewhere.</summary>
    private Slot Duel(int i) =>
        new(Crossword(Recipes.Duel(i < 10 ? "+-" : i < 30 ? "++--*" : "++--*_")), LevelDifficulty.Medium, 15.5);

    private CrosswordSource Crossword(Recipe recipe) => new(recipe, _layouts);

    private static double Progress(int i, int from, int to) => Math.Clamp((double)(i - from) / (to - from), 0, 1);
}
