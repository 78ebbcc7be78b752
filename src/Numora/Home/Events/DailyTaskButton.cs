namespace Numora.Home.Events;

/// <summary>Stands where <see cref="DailyQuestButton"/> will be, until there are quests.</summary>
internal sealed class DailyTaskButton : ComingSoonButton
{
    protected override string EventName => "daily_quest";
}
