using Numora.Play.Screens;

namespace Numora.Daily.Levels;

internal sealed class DailyChallengeGameplayScreenData(int levelIndex, ICalendarDateItem calendarDateItem, bool fromW2E, bool isRestart)
    : BaseGameplayScreenData(levelIndex, isRestart)
{
    /// <summary>The day that is played.</summary>
    public ICalendarDateItem CalendarDateItem { get; } = calendarDateItem;

    /// <summary>A video opened the day.</summary>
    public bool FromW2E { get; } = fromW2E;
}
