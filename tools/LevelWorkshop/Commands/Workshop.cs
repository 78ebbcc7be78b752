/*
 * Maps the command line to the workshop's tasks and returns the exit code: 0 for success, 1 for
 * faults found or an unknown command. Making levels goes through a Curator, reading and writing
 * through CatalogueFiles, and whatever is to be looked at ends in Show, as text or as one picture.
 * Bad numbers and unknown keys for try and swap are not turned into messages but surface as
 * exceptions.
 */
using System.Diagnostics;
using System.Globalization;
using LevelWorkshop.Checking;
using LevelWorkshop.Making;
using LevelWorkshop.Plans;
using LevelWorkshop.Prototype;
using LevelWorkshop.Puzzles;
using LevelWorkshop.Showing;
using LevelWorkshop.Solving;
using Numora.Board;

namespace LevelWorkshop.Commands;

/// <summary>The verbs of the command line.</summary>
internal static class Workshop
{
    private const string Usage = """
        generate [SERIES|all] [SEED]             make catalogues; the same seed gives the same file
        try SERIES FIRST [COUNT] [PICTURE.png]   the same as show, for levels that the present plan would make
        verify                                   check every shipped level; fails when one breaks a rule
        stats                                    a table per series and difficulty
        show SERIES FIRST [COUNT] [PICTURE.png]  levels as text, or many on one picture
        swap SERIES INDEX SEED                   replace one level and keep the rest
        prototype [COUNT]                        random levels for the developers' prototype board
        """;

    public static int Run(string[] args)
    {
        switch (args)
        {
            case ["generate", .. var rest]:
                // Arguments count by position, so a seed can be given only after a series or
                // "all".
                return Generate(rest.ElementAtOrDefault(0) ?? "all", Number(rest.ElementAtOrDefault(1) ?? "1"));
            case ["show", var key, var first, .. var rest]:
                // FIRST counts from zero. A picture is the second optional argument, so it needs a
                // COUNT before it.
                return Show(CatalogueFiles.Read(key).Skip(Number(first)).Take(Count(rest)), rest.ElementAtOrDefault(1));
            case ["try", var key, var first, .. var rest]:
                // Seed 1 is also the default of generate. A stretch that starts later knows
                // nothing of the levels before it, so its choice can differ from a full run, which
                // avoids repeating them.
                return Show(new Curator(Find(key), seed: 1).Make(Number(first), Count(rest)), rest.ElementAtOrDefault(1));
            case ["verify"]:
                return Verify();
            case ["stats"]:
                return Statistics.Print();
            case ["swap", var key, var index, var seed]:
                return Swap(key, Number(index), Number(seed));
            case ["prototype", .. var rest]:
                return MakePrototypes(Number(rest.ElementAtOrDefault(0) ?? "1"));
            default:
                Console.WriteLine(Usage);
                return 1;
        }
    }

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    private static int Count(string[] rest) => Number(rest.ElementAtOrDefault(0) ?? "1");

    /// <summary>
    /// Single throws when no series has the key.
    /// </summary>
    private static Series Find(string key) => new AllSeries().List.Single(series => series.Key == key);

    private static int Generate(string key, int seed)
    {
        foreach (var series in new AllSeries().List.Where(series => key == "all" || series.Key == key))
        {
            var watch = Stopwatch.StartNew();
            // Make finishes the whole series before Write is called, so a plan that fails leaves
            // the present file alone. Each series has its own curator, and repeats are therefore
            // avoided only within a series.
            CatalogueFiles.Write(series.Key, new Curator(series, seed).Make());
            Console.WriteLine($"{series.Key}: {series.Size} levels in {watch.Elapsed.TotalSeconds:0} s");
        }

        return 0;
    }

    private static int Verify()
    {
        var faults = ShippedLevels.FindFaults();
        faults.ForEach(Console.WriteLine);
        Console.WriteLine(faults.Count == 0 ? "All levels are sound." : $"{faults.Count} faults.");
        // The exit code lets a script or build stop on a fault.
        return faults.Count == 0 ? 0 : 1;
    }

    private static int Swap(string key, int index, int seed)
    {
        var levels = CatalogueFiles.Read(key);
        // Replace remembers all levels but the one at this index, so the new level is compared
        // with the rest and may resemble the one it replaces.
        levels[index] = new Curator(Find(key), seed).Replace(levels, index);
        CatalogueFiles.Write(key, levels);
        return Show([levels[index]], null);
    }

    private static int MakePrototypes(int count)
    {
        var folder = Path.Combine(CatalogueFiles.Folder, "..", "prototype");
        // Takes the shared random source, so unlike generate it cannot be repeated from a seed.
        new QuorrelLevelGenerator(folder, Console.WriteLine, Random.Shared).GenerateLevelBatch(count);
        return 0;
    }

    private static int Show(IEnumerable<PuzzleLevelData> levels, string? picture)
    {
        if (picture is null)
        {
            foreach (var level in levels)
                Console.WriteLine($"{Title(level)}\n{TextPicture.Of(level)}");
            return 0;
        }

        var font = Path.Combine(CatalogueFiles.Folder, "..", "font", "NumoraRound-ExtraBold.ttf");
        using var sheet = new ContactSheet(font);
        sheet.Save(levels.Select(level => (level, Title(level))).ToList(), columns: 5, picture);
        return 0;
    }

    /// <summary>
    /// Solves the level again to get its effort, since the level does not carry it.
    /// </summary>
    private static string Title(PuzzleLevelData level)
    {
        var effort = CarefulPlayer.Solve(PuzzleReader.Read(level)).Effort;
        return $"{level.LevelIndex}  {level.LevelDifficulty}  {effort:0.0}";
    }
}
