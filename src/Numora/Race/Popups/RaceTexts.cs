using Numora.Constants;

namespace Numora.Race.Popups;

internal static class RaceTexts
{
    /// <summary>A text of its own for each rank: languages put the words in different orders.</summary>
    /// <param name="rank">From 1.</param>
    public static string Finished(int rank) => $"You finished {GameConstants.RANKTEXT[Math.Clamp(rank, 1, GameConstants.RANKTEXT.Count) - 1]}!";
}
