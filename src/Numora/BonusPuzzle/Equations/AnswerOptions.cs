using Tolvane.Containers;

namespace Numora.BonusPuzzle.Equations;

/// <summary>The right answer among three that could be: near to it, its double or its half.</summary>
internal sealed class AnswerOptions(Random random, int largest)
{
    private const int Count = 4;
    private const int Attempts = 50;
    private const int Near = 3;
    private const int Far = 10;

    public List<int> Make(int correct)
    {
        List<int> options = [correct];
        for (var attempt = 0; attempt < Attempts && options.Count < Count; attempt++)
            TryAdd(options, GenerateSmartWrong(correct));
        for (var distance = 1; options.Count < Count; distance++)
        {
            TryAdd(options, correct + distance);
            TryAdd(options, correct - distance);
        }

        options.Shuffle(random);
        return options;
    }

    private void TryAdd(List<int> options, int answer)
    {
        if (options.Count < Count && answer >= 1 && answer <= largest && !options.Contains(answer))
            options.Add(answer);
    }

    private int GenerateSmartWrong(int correct) => random.Next(5) switch
    {
        0 => Beside(correct, random.Next(-Near, Near + 1)),
        1 => Beside(correct, random.Next(-Far, Far + 1)),
        2 => correct * 2,
        3 => correct / 2,
        _ => Beside(correct, 0),
    };

    /// <param name="distance">0 takes a direct neighbour.</param>
    private int Beside(int correct, int distance) =>
        distance != 0 ? correct + distance : random.Next(2) == 1 ? correct - 1 : correct + 1;
}
