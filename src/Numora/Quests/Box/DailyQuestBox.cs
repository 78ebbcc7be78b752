/*
 * Builds a row for each of the day's quests and shows the time left and the streak with them.
 * Initialize follows the current mechanic, hides the node when there are no quests, and outside
 * the popup replays what has changed, row by row. ShowQuests rebuilds the whole content, at the
 * start and again once ResetPopup runs after a completed day. SetEndState cuts the replay short
 * through the shared Skipping, and Showing can be awaited for its end. Disabling the component
 * drops the mechanic and its events.
 */
using Engine.Scene;
using Numora.Constants;
using Numora.Screens;
using Numora.Screens.Scenes;
using Tolvane.Common;
using Tolvane.Localisation;
using Tolvane.Quests;
using Tolvane.Screens;
using Tolvane.Timing;

namespace Numora.Quests;

/// <summary>The day's quests, the time left for them, and the streak. Without quests it is not there.</summary>
internal sealed class DailyQuestBox : Component
{
    private const float BetweenRows = 0.25f;

    /// <summary>From the start of the last row.</summary>
    private const float UntilAllDone = 0.6f;
    private const float AfterAllDone = 0.6f;

    /// <summary>
    /// In the order of the quests. ShowQuests destroys these rows and refills the list, so a row
    /// kept from before may be dead; that is why PlayRowFeedbacks asks for Alive.
    /// </summary>
    private readonly List<DailyQuestsOutroItemUI> _currentChallenges = [];
    private readonly Skipping _skipping = new(CancellationToken.None);
    private QivDailyQuestsMechanic? _dailyQuestsMechanic;
    private Action? _setProgressBarAction;
    private bool _isDqPopupOn;

    public required Template<DailyQuestsOutroItemUI> QuestItem { get; init; }

    public required Node TaskHolder { get; init; }

    public required VelkoText TimerText { get; init; }

    public required StreakLine Streak { get; init; }

    /// <summary>Nothing is left to do today.</summary>
    public required Node AllQuestsCompletedIndicator { get; init; }

    /// <summary>Ends when the player has seen what the level has changed.</summary>
    public Task Showing { get; private set; } = Task.CompletedTask;

    /// <summary>After a level it shows the quests as the player last saw them, and then what the level has changed.</summary>
    /// <param name="setProgressBarAction">Called once new quests have come.</param>
    /// <param name="isDqPopupOn">In the popup of the quests, which only looks.</param>
    public void Initialize(Action? setProgressBarAction = null, bool isDqPopupOn = false)
    {
        (_setProgressBarAction, _isDqPopupOn) = (setProgressBarAction, isDqPopupOn);
        // Comes first, as the lines below read the field that Follow sets.
        Follow(QivDailyQuestsMechanic.Current);
        Node.SetActive(_dailyQuestsMechanic is { CurrentQuests.Count: > 0 });
        // Asked again after SetActive, because OnDisabled puts the field back to null when hiding
        // the node runs it.
        if (_dailyQuestsMechanic == null || !Node.ActiveSelf)
            return;

        // Rows are first built with the current progress; ShowWhatIsNew then sets the changed ones
        // back.
        ShowQuests();
        if (!isDqPopupOn)
            ShowWhatIsNew(_dailyQuestsMechanic);
    }

    /// <summary>The player does not want to wait for the rows.</summary>
    public void SetEndState()
    {
        // Before the rows are set, so that a replay still under way finds IsSkipped and plays
        // nothing over the end state.
        _skipping.Skip();
        _currentChallenges.ForEach(row => row.SetProgressTextEndState());
        ShowWhetherAllAreDone();
    }

    public void OnInfoBtnClick()
    {
        ScreenManager.OpenPopup<DailyQuestInfoPopup>(new ZumScreenData { StartSource = ScreenManager.GetCurrentScreen() });
        FireTracking(GameTrackingConstants.TRACK_INFO);
    }

    public void FireTracking(string step) => DialogTrack.AddPlain(
        ScreenManager.GetCurrentScreen(),
        _isDqPopupOn ? GameTrackingConstants.TRACK_DAILY_QUEST_POPUP : GameTrackingConstants.TRACK_DAILY_QUEST,
        step,
        _isDqPopupOn ? GetTrackG() : "");

    /// <summary>Quests that wait for their reward, and those that are paid.</summary>
    public static string GetTrackG()
    {
        // Without a mechanic the list is empty and the result is "0_0".
        var quests = QivDailyQuestsMechanic.Current?.QuestsFileHandler.GetQuestsData() ?? [];
        return $"{quests.Count(quest => quest.IsCompleted())}_{quests.Count(quest => quest.IsClaimed())}";
    }

    /// <summary>A closed screen does not go on counting.</summary>
    protected override void OnDisabled() => Follow(null);

    /// <summary>
    /// Leaves the old mechanic before it joins the new one, so following the same one twice still
    /// gives a single call per event. Null means only leaving.
    /// </summary>
    private void Follow(QivDailyQuestsMechanic? mechanic)
    {
        if (_dailyQuestsMechanic != null)
        {
            _dailyQuestsMechanic.OnTimerChangedAction -= ShowTime;
            _dailyQuestsMechanic.OnQuestCompleteAction -= OnDayCompleted;
        }

        _dailyQuestsMechanic = mechanic;
        if (mechanic == null)
            return;

        mechanic.OnTimerChangedAction += ShowTime;
        mechanic.OnQuestCompleteAction += OnDayCompleted;
    }

    private void OnDayCompleted() => NewQuests.Await(this, ResetPopup);

    /// <summary>
    /// The mechanic may be gone by the time this runs, as a disabled box has let go of it.
    /// </summary>
    private void ResetPopup()
    {
        if (_dailyQuestsMechanic == null)
            return;

        ShowQuests();
        _setProgressBarAction?.Invoke();
    }

    /// <summary>
    /// Needs a mechanic; both callers check for it first.
    /// </summary>
    private void ShowQuests()
    {
        _currentChallenges.ForEach(row => row.Node.Destroy());
        _currentChallenges.Clear();
        var quests = _dailyQuestsMechanic!.GetQuestsDetailedInfo().Quests;
        foreach (var (index, quest) in quests.Index())
        {
            var row = QuestItem.Create(TaskHolder);
            row.Node.Name = $"Quest{index + 1}";
            // The index is what the row later claims its reward by, so it has to stay the quest's
            // place in the mechanic's list.
            row.Initialize(quest, index, _dailyQuestsMechanic, FireTracking);
            _currentChallenges.Add(row);
        }

        ShowWhetherAllAreDone();
        Streak.Show(_dailyQuestsMechanic.GetCurrentStreak());
        // Fills the label at once; later values come with OnTimerChangedAction.
        ShowTime((long)CommonUtil.GetSecondsUntilEndOfDay());
    }

    private void ShowTime(long seconds) => TimerText.Text = TimeFormat.GetTimerStringWithFormat(seconds, TimeFormatEnum.XDHXMM);

    private void ShowWhatIsNew(QivDailyQuestsMechanic mechanic)
    {
        var changed = _currentChallenges.FindAll(row => row.QuestInfo.LastSeenProgress != row.QuestInfo.CurrentProgress);
        // The old values go onto the rows before the mechanic's last seen progress is set on the
        // next line.
        changed.ForEach(row => row.SetCurrentText(row.QuestInfo.LastSeenProgress));
        mechanic.SetLastSeenProgress(-1);
        if (changed.Count == 0)
            return;

        // ShowQuests has already judged by the final status, which would give the end away before
        // the rows have played.
        AllQuestsCompletedIndicator.SetActive(false);
        Showing = Guard.Run(() => PlayRowFeedbacks(changed));
    }

    /// <summary>
    /// The wait comes before each row: two changed rows take 0.25 + 0.25, then 0.6 for the last to
    /// finish, so the indicator is judged after 1.1. When it shows, AfterAllDone is added before
    /// Showing ends.
    /// </summary>
    private async Task PlayRowFeedbacks(List<DailyQuestsOutroItemUI> changed)
    {
        foreach (var row in changed)
        {
            await _skipping.Wait(BetweenRows);
            // After a skip SetEndState sees to the rows and the indicator, so nothing more is done
            // here.
            if (_skipping.IsSkipped || !row.Alive())
                return;

            row.PlayFeedback();
        }

        await _skipping.Wait(UntilAllDone);
        if (!this.Alive())
            return;

        ShowWhetherAllAreDone();
        if (AllQuestsCompletedIndicator.ActiveSelf)
            await _skipping.Wait(AfterAllDone);
    }

    /// <summary>
    /// Any status but InProgress counts, so a quest whose reward still waits is done too. An empty
    /// list also gives true.
    /// </summary>
    private void ShowWhetherAllAreDone() =>
        AllQuestsCompletedIndicator.SetActive(_currentChallenges.TrueForAll(row => row.QuestInfo.QuestStatus != SingleQuestStatus.InProgress));
}
