using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Quests.Config;
using Tolvane.Quests.Saving;
using Tolvane.Timing;

namespace Tolvane.Quests;

/// <summary>
/// Runs the quests of one feature: a set that lasts for a while, counts what the player does, is paid once, and then makes
/// room for the next.
/// </summary>
public abstract partial class GenericQuestsMechanic
{
    private Alarm? _dayEnd;

    /// <summary>Told the seconds until the day ends, every second.</summary>
    public Action<long>? OnTimerChangedAction { get; set; }

    /// <summary>The day is over. New quests come right after: whoever shows them waits for the next frame.</summary>
    public Action? OnQuestCompleteAction { get; set; }

    /// <summary>Each belongs to the saved quest at the same place.</summary>
    public List<SingleQuest> CurrentQuests { get; private set; } = [];

    public QuestProgressMilestoneTracker ProgressMilestoneTracker { get; private set; } = null!;

    public abstract QuestsFileHandler QuestsFileHandler { get; }

    public abstract bool IsFeatureUnlocked { get; }

    /// <summary>Seconds until the day ends.</summary>
    public long GetRemainingTime => (long)CommonUtil.GetSecondsUntilEndOfDay();

    protected QuestsConfig QuestsConfig { get; private set; } = null!;

    protected QuestsManager QuestsManager { get; private set; } = null!;

    /// <summary>Its text is the source of every grant.</summary>
    protected QuestsFeatureEnum QuestsFeature { get; private set; } = null!;

    private static TimeManager Time => DependencyProvider.Get<TimeManager>();

    public virtual async Task Construct(QuestsManager manager, QuestsConfig config, QuestsFeatureEnum feature)
    {
        await QuestsFileHandler.AsyncLoadDataAndRegisterHandler();
        QuestsFileHandler.AssignDataModifiers();
        (QuestsManager, QuestsConfig, QuestsFeature) = (manager, config, feature);
        ProgressMilestoneTracker = new QuestProgressMilestoneTracker(QuestsFileHandler, manager, config, feature);
    }

    /// <summary>To be called once, when everything that quests may ask has started.</summary>
    public virtual Task Initialize()
    {
        Guard.Run(Begin);
        return Task.CompletedTask;
    }

    public virtual void Dispose()
    {
        DependencyProvider.TryGetInstance<TimeManager>()?.DetachTimedEvent(_dayEnd);
        QuestsFileHandler.Dispose();
        GC.SuppressFinalize(this);
    }

    public virtual void OnFeatureUnlocked() => CheckAndResetDailyQuests();

    /// <summary>Starts the countdown to the end of the day, and a new set if there is none or the time of the last one is over.</summary>
    public void CheckAndResetDailyQuests()
    {
        AttachNewTimeEvent();
        if (CurrentQuests.Count == 0 || CanResetQuests())
            ResetQuests();
    }

    protected virtual void OnTimerEnded()
    {
        OnQuestCompleteAction?.Invoke();
        CheckAndResetDailyQuests();
    }

    protected virtual bool CanResetQuests() =>
        QuestsFileHandler.QuestsDataObject.QuestEndTimestamp < CommonUtil.GetCurrentTimestamp();

    protected virtual void ResetQuests()
    {
        var newQuests = QuestsConfig.QuestsProvider.GetNewQuests();
        QuestsFileHandler.SetPreviousQuestsData();
        QuestsFileHandler.SetNewQuestsData(
            newQuests, GetNextQuestStartTimestamp(), GetNextQuestEndTimestamp(), QuestsConfig.ProgressMilestones.Count);
        CurrentQuests = newQuests;
        ProgressMilestoneTracker.ClearMilestoneUpdatesQueue();
    }

    protected abstract long GetNextQuestStartTimestamp();

    protected abstract long GetNextQuestEndTimestamp();

    /// <summary>
    /// Finds the quests of the saved set again, each at its place or at another. One that is no longer on offer makes way for a
    /// new one; a set that has not as many as there are places is over.
    /// </summary>
    protected virtual void SetCurrentQuests()
    {
        var saved = QuestsFileHandler.GetQuestsData();
        if (saved.Count == QuestsConfig.Quests.Count)
            CurrentQuests = [.. saved.Select((quest, place) => Find(quest.QuestTypeString, place) ?? Replace(quest, place))];
    }

    private SingleQuest? Find(string questType, int place) => QuestsConfig.Quests.Skip(place).Concat(QuestsConfig.Quests)
        .Select(slot => slot.GetQuestByQuestType(questType)).FirstOrDefault(quest => quest != null);

    private SingleQuest Replace(SingleQuestData saved, int place)
    {
        var taken = QuestsFileHandler.GetQuestsData().ConvertAll(quest => quest.QuestTypeString);
        var quest = QuestsConfig.QuestsProvider.GetNewQuest(QuestsConfig.Quests[place], taken);
        QuestsFileHandler.Begin(quest, saved);
        return quest;
    }

    private void Begin()
    {
        QuestsConfig.QuestsProvider.Initialize(QuestsConfig);
        foreach (var slot in QuestsConfig.Quests)
            slot.QuestSelector?.Initialize(slot.AllPossibleQuests);
        if (!IsFeatureUnlocked)
            return;

        SetCurrentQuests();
        CheckAndResetDailyQuests();
    }

    private void AttachNewTimeEvent()
    {
        Time.DetachTimedEvent(_dayEnd);
        var midnight = CommonUtil.ConvertToTimestamp(CommonUtil.GetCurrentTimeDateTime().Date.AddDays(1));
        _dayEnd = new Alarm(midnight, _ => OnTimerChangedAction?.Invoke(GetRemainingTime), OnTimerEnded);
        Time.AttachTimedEvent(_dayEnd);
    }
}
