/*
 * Gives access to the small flags and counters in the player's progress. Getters read the loaded
 * data and setters go through File.Change, so the progress must be loaded before they are used.
 */
using Tolvane.Common;

namespace Numora.Board;

internal sealed partial class PlayerProgressManager
{
    /// <summary>
    /// Lives in memory, unlike the count it guards, which is part of the saved data.
    /// </summary>
    private long _lastPromptTimestamp;

    public bool GetFtueSeenStatus() => Data.IsFtueSeen;

    public void SetFtueSeen(bool seen) => File.Change(data => data.IsFtueSeen = seen);

    public bool GetDcFtueSeenStatus() => Data.IsDcFtueSeen;

    public bool GetRatingGivenStatus() => Data.IsRatingGiven;

    public void SetRatingGiven(bool given) => File.Change(data => data.IsRatingGiven = given);

    public bool GetHasSetLargeFont() => Data.HasSetLargeFont;

    public void SetHasSetLargeFont(bool set) => File.Change(data => data.HasSetLargeFont = set);

    public bool GetShouldShowITOnLevelStart() => Data.ShouldShowITOnLevelStart;

    public void SetShouldShowITOnLevelStart(bool owed) => File.Change(data => data.ShouldShowITOnLevelStart = owed);

    public int GetTotalLevelsSkipped() => Data.TotalLevelSkipped.Count;

    /// <summary>
    /// Each call adds an entry, so a level skipped twice counts twice in the total. Expert level 7
    /// becomes "e_7".
    /// </summary>
    public void AddToTotalLevelsSkipped(LevelMode levelMode, int levelIndex) =>
        File.Change(data => data.TotalLevelSkipped.Add($"{(levelMode == LevelMode.Relax ? "r_" : "e_")}{levelIndex}"));

    public int GetPuPromptCountInCurrentLevel() => Data.PuPromptCountInCurrentLevel;

    /// <summary>Counts one prompt a second at most.</summary>
    public void AddPuPromptCountInCurrentLevel()
    {
        var now = CommonUtil.GetCurrentTimestamp();
        if (now == _lastPromptTimestamp)
            return;

        _lastPromptTimestamp = now;
        File.Change(data => data.PuPromptCountInCurrentLevel++);
    }

    /// <summary>
    /// Leaves the timestamp alone, so the limit of one prompt a second carries over the reset.
    /// </summary>
    public void ResetPuPromptCountInCurrentLevel() => File.Change(data => data.PuPromptCountInCurrentLevel = 0);
}
