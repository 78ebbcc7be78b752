namespace Numora.BonusPuzzle.Equations;

/// <summary>Makes the equations of one run. Numbers, results and answers all lie between 1 and 99.</summary>
internal sealed class BonusPuzzleGenerator
{
    private const int Largest = 99;
    private const int MaxHistory = 50;
    private const int Attempts = 10;

    private readonly Random _random = Random.Shared;
    private readonly EquationMaker _maker;
    private readonly AnswerOptions _options;
    private readonly Queue<string> _recentEquations = new();
    private readonly HashSet<string> _equationSet = [];

    public BonusPuzzleGenerator() => (_maker, _options) = (new EquationMaker(_random, Largest), new AnswerOptions(_random, Largest));

    /// <summary>One that was not among the last fifty, wherever that is possible.</summary>
    /// <param name="isFtue">The equation with which the game is explained.</param>
    public BonusPuzzleEquationStruct Generate(DifficultyMode difficulty, bool isFtue = false)
    {
        if (isFtue)
            return new BonusPuzzleEquationStruct([8, 12, 9, 6], 12, [4, 3], [SymbolType.Multiply]);

        var made = _maker.Make(difficulty);
        for (var attempt = 1; attempt <= Attempts && _equationSet.Contains(KeyOf(made)); attempt++)
            made = _maker.Make(difficulty);
        Register(KeyOf(made));
        return made with { Options = _options.Make(made.CorrectAnswer) };
    }

    private static string KeyOf(BonusPuzzleEquationStruct equation) =>
        $"{string.Join(',', equation.Numbers)}|{string.Join(',', equation.Symbols)}";

    private void Register(string key)
    {
        _recentEquations.Enqueue(key);
        _equationSet.Add(key);
        if (_recentEquations.Count <= MaxHistory)
            return;

        // A repeated one stays known as long as its later copy.
        var oldest = _recentEquations.Dequeue();
        if (!_recentEquations.Contains(oldest))
            _equationSet.Remove(oldest);
    }
}
