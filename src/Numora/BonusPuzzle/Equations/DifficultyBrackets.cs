/*
 * Draws the difficulty of the next equation at random from what is left of the current bracket's
 * quota. The counts of what has been used live in the file handler's data, and Next sets them to
 * zero when the equation number falls into another bracket. Next does not count its own draw:
 * Record has to follow, or the same share of the quota stays on offer.
 */
using Numora.BonusPuzzle.Saving;

namespace Numora.BonusPuzzle.Equations;

/// <summary>
/// How hard the next equation is. Equations come in brackets, each with a fixed number of every difficulty in random
/// order: the day begins gently and never leaps.
/// </summary>
internal sealed class DifficultyBrackets(BonusPuzzleFileHandler file)
{
    private const int FirstOfEndless = 31;
    private const int EndlessLength = 4;

    private readonly Random _random = Random.Shared;

    /// <param name="equationCount">Its number since the leaderboard began, from 1.</param>
    public DifficultyMode Next(int equationCount)
    {
        var (start, quota) = FindBracket(equationCount);
        if (file.DataModifier.CurrentBracketStart != start)
            file.Change(data => Begin(data, start));
        // Read only after Begin may have run, so that the counts belong to this bracket.
        var data = file.DataModifier;
        var easy = Math.Max(0, quota.Easy - data.EasyCountInBracket);
        var medium = Math.Max(0, quota.Medium - data.MediumCountInBracket);
        var hard = Math.Max(0, quota.Hard - data.HardCountInBracket);
        // A used-up quota must stop here: Next(0) gives 0, which would fall through both
        // comparisons to Hard.
        if (easy + medium + hard == 0)
            return DifficultyMode.Easy;

        // With 5 easy, 2 medium and 1 hard left, 0 to 4 is easy, 5 and 6 are medium and 7 is hard.
        var drawn = _random.Next(easy + medium + hard);
        return drawn < easy ? DifficultyMode.Easy : drawn < easy + medium ? DifficultyMode.Medium : DifficultyMode.Hard;
    }

    public void Record(DifficultyMode difficulty) => file.Change(data =>
    {
        if (difficulty == DifficultyMode.Easy)
            data.EasyCountInBracket++;
        else if (difficulty == DifficultyMode.Medium)
            data.MediumCountInBracket++;
        else
            data.HardCountInBracket++;
    });

    public static void Begin(BonusPuzzleDataObject data, int start) =>
        (data.CurrentBracketStart, data.EasyCountInBracket, data.MediumCountInBracket, data.HardCountInBracket) = (start, 0, 0, 0);

    /// <summary>
    /// From 31 on the start is rounded down to a multiple of four past 31: equation 38 gives 38 - 7
    /// % 4 = 35, the bracket of 35 to 38.
    /// </summary>
    private static (int Start, Quota Quota) FindBracket(int equation) => equation switch
    {
        <= 10 => (1, new Quota(8, 2, 0)),
        <= 20 => (11, new Quota(7, 2, 1)),
        < FirstOfEndless => (21, new Quota(6, 2, 2)),
        _ => (equation - (equation - FirstOfEndless) % EndlessLength, new Quota(2, 1, 1)),
    };

    private readonly record struct Quota(int Easy, int Medium, int Hard);
}
