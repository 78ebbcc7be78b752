using FrameBench;

if (args.Contains("--help"))
{
    Console.WriteLine("Measures frames drawn in memory at 1179 x 2556; with --check it fails where a figure misses its limit.");
    return 0;
}

#if DEBUG
Console.WriteLine("A debug build: run with -c Release for figures that mean something.");
#endif

var figures = new List<Figure>();
foreach (var figure in LayoutBench.Run().Concat(BoardBench.Run()).Concat(PlayBench.Run()).Concat(SolvedBench.Run()).Concat(PopupBench.Run()).Concat(ScreensBench.Run()).Concat(IdleBench.Run()))
{
    Console.WriteLine(figure);
    figures.Add(figure);
}

var missed = figures.Where(figure => !figure.Holds).Select(figure => figure.Name).ToList();
if (missed.Count == 0 || !args.Contains("--check"))
    return 0;

Console.WriteLine($"Missed: {string.Join(", ", missed)}");
return 1;
