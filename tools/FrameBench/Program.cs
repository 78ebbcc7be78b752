using FrameBench;

if (args.Contains("--help"))
{
    Console.WriteLine("Measures frames drawn in memory at 1179 x 2556; with --check it fails where a figure misses its limit.");
    return 0;
}

#if DEBUG
Console.WriteLine("A debug build: run with -c Release for figures that mean something.");
#endif

Func<IEnumerable<Figure>>[] benches =
    [LayoutBench.Run, BoardBench.Run, PlayBench.Run, SolvedBench.Run, PopupBench.Run, JigsawBench.Run, QuizBench.Run, LeagueBench.Run, ScreensBench.Run, IdleBench.Run];
var figures = new List<Figure>();
foreach (var figure in benches.SelectMany(run => run()))
{
    Console.WriteLine(figure);
    figures.Add(figure);
}

var missed = figures.Where(figure => !figure.Holds).Select(figure => figure.Name).ToList();
if (missed.Count == 0 || !args.Contains("--check"))
    return 0;

Console.WriteLine($"Missed: {string.Join(", ", missed)}");
return 1;
