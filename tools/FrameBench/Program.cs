using System.Numerics;
using Engine.Hosting.Headless;
using FrameBench;

if (args.Contains("--help"))
{
    Console.WriteLine("Measures frames drawn in memory, in a tall and in a wide window; with --check it fails where a figure misses its limit.");
    return 0;
}

#if DEBUG
Console.WriteLine("A debug build: run with -c Release for figures that mean something.");
#endif

Func<IEnumerable<Figure>>[] parts = [LayoutBench.Run, BoardBench.Run, PopupBench.Run, IdleBench.Run];
Func<HeadlessOptions, IEnumerable<Figure>>[] play =
    [PlayBench.Run, SolvedBench.Run, JigsawBench.Run, QuizBench.Run, LeagueBench.Run, ScreensBench.Run];
var missed = new List<string>();
Measure("Parts", parts.SelectMany(run => run()));
foreach (var size in new Vector2[] { new(1179, 2556), new(2304, 1440) })
    Measure($"The game at {size.X} x {size.Y}", play.SelectMany(run => run(new HeadlessOptions { Size = size })));

if (missed.Count == 0 || !args.Contains("--check"))
    return 0;

Console.WriteLine($"Missed: {string.Join(", ", missed)}");
return 1;

void Measure(string title, IEnumerable<Figure> figures)
{
    Console.WriteLine(title);
    foreach (var figure in figures)
    {
        Console.WriteLine(figure);
        if (!figure.Holds)
            missed.Add($"{figure.Name} ({title})");
    }
}
