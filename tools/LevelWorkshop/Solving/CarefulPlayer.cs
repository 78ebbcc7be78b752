/*
 * Solves a puzzle by repeatedly placing one tile that the remaining possibilities force, adding up
 * how hard each step was. The constructor lists the ways to fill each equation; EasiestStep drops
 * those that no longer agree with _placed and _left and tries four kinds of reasoning, from plain
 * calculation to narrowing all equations together. Solve then records the step in both arrays,
 * which changes what is possible for the next. It ends when the rack is empty or nothing is
 * forced.
 */
using System.Numerics;
using LevelWorkshop.Puzzles;

namespace LevelWorkshop.Solving;

/// <summary>
/// Solves a puzzle as a careful player does: always the easiest sure tile next. Every step is forced, so a
/// puzzle solved this way has exactly one solution.
/// </summary>
internal sealed class CarefulPlayer
{
    private readonly Puzzle _puzzle;
    private readonly Rack _rack;
    private readonly Candidates[] _lines;
    /// <summary>
    /// For each number, the equations in which it is open; empty for given numbers.
    /// </summary>
    private readonly Candidates[][] _linesOf;
    /// <summary>
    /// For each number, the position of its tile in the rack's list of distinct tiles, or -1 while
    /// none is placed. Given numbers stay at -1 too.
    /// </summary>
    private readonly int[] _placed;
    /// <summary>
    /// How many of each distinct tile are still in the rack; a copy, since it is counted down.
    /// </summary>
    private readonly int[] _left;

    private CarefulPlayer(Puzzle puzzle)
    {
        _puzzle = puzzle;
        _rack = new Rack(puzzle);
        _lines = puzzle.Lines.Select(line => new Candidates(puzzle, line, _rack)).ToArray();
        _linesOf = Enumerable.Range(0, puzzle.Values.Length).Select(n => _lines.Where(line => line.Open.Contains(n)).ToArray()).ToArray();
        _placed = Enumerable.Repeat(-1, puzzle.Values.Length).ToArray();
        _left = [.. _rack.Counts];
    }

    private int TilesLeft => _left.Sum();

    public static Walkthrough Solve(Puzzle puzzle) => new CarefulPlayer(puzzle).Solve();

    private Walkthrough Solve()
    {
        // One counter for each Thought, indexed by its numeric value.
        var steps = new int[4];
        var effort = 0.0;
        // Counted before any tile is placed: the equations with a single gap at the start.
        var firstMoves = _lines.Count(line => line.Open.Length == 1);
        while (TilesLeft > 0)
        {
            // Stuck: the result is marked unsolved but keeps the effort and steps so far.
            if (EasiestStep() is not { } step)
                return new Walkthrough(false, effort, steps, firstMoves);

            steps[(int)step.Thought]++;
            effort += step.Effort;
            _placed[step.Number] = step.Tile;
            _left[step.Tile]--;
        }

        return new Walkthrough(true, effort, steps, firstMoves);
    }

    private Step? EasiestStep()
    {
        // Filtered again for each step, because each placed tile rules out further ways.
        var ways = _lines.Select(LiveWays).ToArray();
        // A later kind is tried only when the earlier ones find nothing, so a calculation is taken
        // before a combination whatever their efforts.
        return Calculate(ways) ?? Combine(ways) ?? Cross(ways) ?? Weave(ways);
    }

    private Step? Calculate(List<int[]>[] ways) => Easiest(ways, open => open == 1, Thought.Calculate, _ => 1);

    private Step? Combine(List<int[]>[] ways)
    {
        // Counts kinds of tile, not tiles. With 4 kinds left, two gaps cost 1.5 + 1 = 2.5 and more
        // gaps 3 + 2.4 = 5.4, before the weight of the equation.
        var choices = _left.Count(count => count > 0);
        return Easiest(ways, open => open > 1, Thought.Combine, open => open == 2 ? 1.5 + 0.25 * choices : 3 + 0.6 * choices);
    }

    private Step? Easiest(List<int[]>[] ways, Func<int, bool> applies, Thought thought, Func<int, double> effort)
    {
        Step? best = null;
        for (var i = 0; i < _lines.Length; i++)
        {
            // Gaps left now, so an equation moves from Combine to Calculate as it fills up.
            var open = _lines[i].Open.Count(number => _placed[number] < 0);
            if (open == 0 || !applies(open))
                continue;

            var (number, tile) = Forced(_lines[i], ways[i]);
            if (number < 0)
                continue;

            var step = new Step(number, tile, thought, effort(open) * Weight(_lines[i].Line));
            // On equal effort the earlier equation wins, which keeps the walkthrough repeatable.
            if (best is null || step.Effort < best.Effort)
                best = step;
        }

        return best;
    }

    /// <summary>
    /// Finds the first gap where all live ways agree on one tile, even if they differ elsewhere:
    /// from (2, 3) and (2, 5) the first gap must take 2. Without live ways no bit is set and
    /// nothing is forced.
    /// </summary>
    private (int Number, int Tile) Forced(Candidates line, List<int[]> ways)
    {
        for (var position = 0; position < line.Open.Length; position++)
        {
            var number = line.Open[position];
            if (_placed[number] < 0 && BitOperations.PopCount(Support(ways, position)) == 1)
                return (number, BitOperations.TrailingZeroCount(Support(ways, position)));
        }

        return (-1, -1);
    }

    private Step? Cross(List<int[]>[] ways)
    {
        // One equation may leave a number {2, 3} and the one crossing it {3, 5}; only both
        // together make 3 sure.
        var domains = Domains(ways);
        var number = Array.FindIndex(domains, domain => BitOperations.PopCount(domain) == 1);
        if (number < 0)
            return null;

        return new Step(number, BitOperations.TrailingZeroCount(domains[number]), Thought.Cross,
            3 + 0.4 * _left.Count(count => count > 0));
    }

    /// <summary>Narrows all equations against each other and the rack until something is sure.</summary>
    private Step? Weave(List<int[]>[] ways)
    {
        // Each round either finds a sure tile, removes at least one way or gives up, so the loop
        // ends. Effort is 9 in the first round and 2 more for each further one.
        for (var round = 1; ; round++)
        {
            var domains = Domains(ways);
            NarrowByRack(domains);
            var number = Array.FindIndex(domains, domain => BitOperations.PopCount(domain) == 1);
            if (number >= 0)
                return new Step(number, BitOperations.TrailingZeroCount(domains[number]), Thought.Weave, 7 + 2 * round);

            var before = ways.Sum(line => line.Count);
            ways = _lines.Select((line, i) => ways[i].Where(way => Fits(line, way, domains)).ToList()).ToArray();
            if (ways.Sum(line => line.Count) == before)
                return null;
        }
    }

    /// <summary>Tiles that can only lie in as many places as there are of them lie there.</summary>
    private void NarrowByRack(uint[] domains)
    {
        for (var tile = 0; tile < _left.Length; tile++)
        {
            // If two tiles of 5 are left and just two numbers can take a 5, both are narrowed to
            // 5, whatever else they allowed. Later tiles in the loop already see this.
            var homes = Enumerable.Range(0, domains.Length).Where(n => (domains[n] & (1u << tile)) != 0).ToList();
            if (_left[tile] > 0 && homes.Count == _left[tile])
                homes.ForEach(n => domains[n] = 1u << tile);
        }
    }

    private bool Fits(Candidates line, int[] way, uint[] domains)
    {
        for (var position = 0; position < way.Length; position++)
        {
            // Placed numbers have an empty domain and would fail the test, so they are passed
            // over.
            if (_placed[line.Open[position]] < 0 && (domains[line.Open[position]] & (1u << way[position])) == 0)
                return false;
        }

        return true;
    }

    /// <summary>For each number not yet placed, the tiles that all its equations allow; 0 for the others.</summary>
    private uint[] Domains(List<int[]>[] ways)
    {
        var domains = new uint[_placed.Length];
        for (var number = 0; number < domains.Length; number++)
        {
            // Starts with all bits set and keeps those that each equation supports; an open number
            // without an equation stays unrestricted.
            if (_puzzle.Open[number] && _placed[number] < 0)
                domains[number] = _linesOf[number].Aggregate(uint.MaxValue,
                    (domain, line) => domain & Support(ways[Array.IndexOf(_lines, line)], Array.IndexOf(line.Open, number)));
        }

        return domains;
    }

    /// <summary>
    /// A set of tiles as bits, bit n for the distinct tile n, which leaves room for 32 distinct
    /// tiles.
    /// </summary>
    private static uint Support(List<int[]> ways, int position)
    {
        var tiles = 0u;
        foreach (var way in ways)
            tiles |= 1u << way[position];
        return tiles;
    }

    private List<int[]> LiveWays(Candidates line) => line.Ways.Where(way => IsLive(line, way)).ToList();

    private bool IsLive(Candidates line, int[] way)
    {
        for (var position = 0; position < way.Length; position++)
        {
            var placed = _placed[line.Open[position]];
            // A filled gap must hold the tile that the way names. For an open one the rack must
            // still have enough: a way that needs two more 5s is dead when one is left.
            if (placed >= 0 ? placed != way[position] : Needed(line, way, way[position]) > _left[way[position]])
                return false;
        }

        return true;
    }

    /// <summary>
    /// Counts open gaps only, since tiles already placed have left the rack.
    /// </summary>
    private int Needed(Candidates line, int[] way, int tile)
    {
        var needed = 0;
        for (var position = 0; position < way.Length; position++)
        {
            if (way[position] == tile && _placed[line.Open[position]] < 0)
                needed++;
        }

        return needed;
    }

    /// <summary>Larger numbers and the harder operations take longer.</summary>
    private double Weight(Line line)
    {
        // Takes the solution's values, tiles included. A largest number of 24 with "+" and "*"
        // gives 1.25 * 1.35, about 1.69; only the hardest operator counts, and there must be at
        // least one.
        var largest = line.Numbers.Max(number => _puzzle.Values[number]);
        var size = largest < 10 ? 0.7 : largest < 21 ? 1 : largest < 51 ? 1.25 : 1.5;
        return size * line.Operators.Max(operation => operation switch { "+" => 1.0, "-" => 1.15, "*" => 1.35, _ => 1.5 });
    }

    /// <summary>
    /// Number is an index into the puzzle's numbers; Tile is a position in the list of distinct
    /// tiles, not a value.
    /// </summary>
    private sealed record Step(int Number, int Tile, Thought Thought, double Effort);
}
