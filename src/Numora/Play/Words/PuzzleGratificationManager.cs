using System.Globalization;
using Numora.Board;

namespace Numora.Play.Words;

/// <summary>Chooses the words of a level. The number before a level is play, not measured; a level always draws the same.</summary>
internal sealed class PuzzleGratificationManager(PuzzleGratificationConfig config)
{
    /// <summary>Nothing before easy levels, nor where a board goes on.</summary>
    public string? TryGetIntroCopy(int levelIndex, LevelDifficulty difficulty, bool isNewLevel)
    {
        var pool = config.GetIntroCopyPool(difficulty);
        if (!isNewLevel || difficulty == LevelDifficulty.Easy || pool.Count == 0)
            return null;

        var generator = LevelRoll.For(string.Create(CultureInfo.InvariantCulture, $"{levelIndex}_{difficulty}"));
        var copy = pool[generator.Next(pool.Count)];
        return FormatCopyText(copy.CopyTemplate, GetPercentageForCopy(copy, generator));
    }

    /// <summary>The first that covers so many mistakes, or the last one.</summary>
    public string GetOutroText(LevelDifficulty difficulty, int wrongPlacements)
    {
        var rules = config.GetOutroTextRules(difficulty);
        return (rules.Find(rule => rule.MaxWrongPlacements >= wrongPlacements) ?? rules.LastOrDefault())?.OutroText ?? "";
    }

    private static float GetPercentageForCopy(IntroCopyEntry copy, Random generator)
    {
        var share = (float)generator.NextDouble();
        return MathF.Round(copy.MinPercentage + share * (copy.MaxPercentage - copy.MinPercentage), 1, MidpointRounding.ToEven);
    }

    private static string FormatCopyText(string template, float percentage) =>
        template.Replace("{x}", percentage.ToString("0.#", CultureInfo.InvariantCulture));
}
