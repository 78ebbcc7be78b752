/*
 * Shows one quest as a row and claims its reward. Initialize has to come first, as the other
 * methods read the quest and mechanic it stores. After a level DailyQuestBox sets the row back
 * with SetCurrentText and then calls PlayFeedback, which runs the bar up to the current progress
 * and ends in Arrive; SetProgressTextEndState gets to the same values at once. SetUI turns the
 * quest's status into one of three looks: open, claimable or claimed. A claim goes to the
 * mechanic, and its answer decides whether the reward popup opens.
 */
using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Input;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Engine.Timing;
using Engine.Widgets;
using Numora.Constants;
using Numora.Grants.Boxes;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Audio;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Haptics;
using Tolvane.Items;
using Tolvane.Localisation;
using Tolvane.Quests;
using Tolvane.Screens;
using Tolvane.UI.Buttons;

namespace Numora.Quests;

/// <summary>One of the day's quests: how far it is, its box, and the button that opens the box.</summary>
internal sealed class DailyQuestsOutroItemUI : Component, IPointerClick
{
    private const float ClaimedIcon = 0.3f;
    private const float FillSeconds = 0.5f;
    private const float ClaimFirstScale = 0.6f;

    private int _questIndex;
    private int _currentProgress;
    private int _totalProgress;
    /// <summary>
    /// The value now on the row, which during a replay lags behind _currentProgress. PlayFeedback
    /// starts from it.
    /// </summary>
    private int _shownProgress;
    private Movement? _filling;
    private QivDailyQuestsMechanic _mechanic = null!;
    private Action<string>? _fireTrackingAction;

    public required PartView Row { get; init; }

    public required Image QuestIcon { get; init; }

    public required VelkoText QuestNameText { get; init; }

    public required VelkoText QuestProgressText { get; init; }

    public required Slider Bar { get; init; }

    public required Node RewardIcon { get; init; }

    public required Node TickIcon { get; init; }

    public required VelkoButton ClaimButton { get; init; }

    /// <summary>Played where the last level brought the quest further.</summary>
    public required FeedbackPlayer Highlight { get; init; }

    /// <summary>Burst out of the box of a quest that is done now.</summary>
    public required ParticleEmitter Sparkles { get; init; }

    public SingleQuestDetailedInfo QuestInfo { get; private set; } = null!;

    private bool IsInProgress => QuestInfo.QuestStatus == SingleQuestStatus.InProgress;

    private bool IsClaimed => QuestInfo.QuestStatus == SingleQuestStatus.Claimed;

    /// <summary>
    /// A quest completed but not yet seen is left out, so that its last step can still be replayed.
    /// </summary>
    private bool IsSeen => QuestInfo.QuestStatus is SingleQuestStatus.CompletedAndSeen or SingleQuestStatus.Claimed;

    public void Initialize(SingleQuestDetailedInfo questInfo, int questIndex, QivDailyQuestsMechanic mechanic, Action<string>? fireTrackingAction)
    {
        (QuestInfo, _questIndex, _mechanic, _fireTrackingAction) = (questInfo, questIndex, mechanic, fireTrackingAction);
        // Set before the rest, which caps the progress with it and divides by it. A progress of 7
        // with a target of 5 is shown as 5/5.
        _totalProgress = questInfo.TargetProgress;
        _currentProgress = Math.Min(questInfo.CurrentProgress, _totalProgress);
        QuestNameText.SetText(questInfo.QuestName, _totalProgress);
        QuestIcon.Sprite = Theme.Art(DailyQuestLayout.ArtOf(questInfo.QuestType));
        ShowProgress(_currentProgress);
        SetUI();
    }

    /// <summary>What the player was last shown, before the progress of a level is played.</summary>
    public void SetCurrentText(int value)
    {
        if (IsSeen)
            return;

        ShowProgress(value);
        // Shown as open even if the status is already complete; SetUI puts that right at the end
        // of the replay.
        ShowAs(isOpen: true, isClaimable: false, isClaimed: false);
    }

    public void PlayFeedback()
    {
        if (IsSeen)
            return;

        Highlight.Play();
        // Kept aside because ShowProgress writes the field at each step, and the start must not
        // move along. From 2 to 5, half the way gives 3.5, which is shown as 4.
        var from = _shownProgress;
        _filling = Tween.Run(this, FillSeconds, share => ShowProgress((int)MathF.Round(from + share * (_currentProgress - from))), Ease.Linear)
            .OnComplete(Arrive);
    }

    public void SetProgressTextEndState()
    {
        // Otherwise a fill still running would write its older values over the final ones.
        _filling?.Stop();
        ShowProgress(_currentProgress);
        if (_currentProgress < _totalProgress)
            return;

        // Told to the quest before SetUI reads the status again. A quest short of its target has
        // returned by now and keeps its open look.
        QuestInfo.OnViewCompletedQuest();
        SetUI();
    }

    /// <summary>
    /// Claimable is what is neither in progress nor claimed, whether the player has seen it or not.
    /// </summary>
    public void SetUI() => ShowAs(IsInProgress, !IsInProgress && !IsClaimed, IsClaimed);

    /// <summary>Bound to the button. Only what was really granted is shown, however often it is pressed.</summary>
    public void OnClaimBtnClick()
    {
        // Off before the claim starts, so that a second press does not start another one
        // meanwhile.
        ClaimButton.Interactable = false;
        AddRewards().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    public void OnPointerClick(PointerEvent e) => FireTapTracking();

    public void FireTapTracking() =>
        DialogTrack.AddPlain(ScreenManager.GetCurrentScreen(), GameTrackingConstants.TRACK_DAILY_QUEST, $"dq_tap_{_questIndex}");

    private async Task AddRewards()
    {
        // Listed before the claim, so the popup does not depend on what the claim does to the
        // quest. Rewards of other kinds are left out of the popup.
        var rewards = QuestInfo.Rewards.OfType<InventoryGrantItem>().ToList();
        if (!_mechanic.ClaimSingleQuestRewards(_questIndex))
        {
            // Nothing was granted this time, so the button can be pressed again unless the quest
            // turns out to be claimed already.
            ClaimButton.Interactable = !IsClaimed;
            SetUI();
            return;
        }

        ScreenManager.OpenPopup<MysteryBoxGrantPopup>(
            new MysteryBoxGrantPopupData(MysteryBoxType.RedMysteryBox, GameTrackingConstants.TRACK_DAILY_QUEST, rewards, 0) { MultiplierIncrementValue = 1 });
        // The row may be destroyed during this frame, hence the check before SetUI. The claim is
        // tracked either way, as it has been granted.
        await Delay.Frame();
        if (this.Alive())
            SetUI();
        _fireTrackingAction?.Invoke($"claim_{_questIndex}");
    }

    /// <summary>The player sees it happen: the row turns green and the button to its box springs in.</summary>
    private void Arrive()
    {
        // Has to come first, as it decides whether the button shows. A quest that only got further
        // has no button and ends without sparkles, sound or haptics.
        SetProgressTextEndState();
        if (!ClaimButton.Node.ActiveSelf)
            return;

        Sparkles.Play();
        ClaimButton.Node.Rect.Scale = ClaimFirstScale;
        Tween.Scale(ClaimButton.Node.Rect, 1, Theme.Style.Motion.PopupIn, Theme.Style.Motion.Ease.Spring);
        DependencyProvider.Get<AudioController>().PlaySound(AudioConstants.CorrectAudioClipName);
        DependencyProvider.Get<HapticsManager>().PlayHaptic(HapticPreset.Selection);
    }

    private void ShowProgress(int value)
    {
        _shownProgress = value;
        QuestProgressText.Text = $"{value}/{_totalProgress}";
        // A target of 0 or less gives an empty bar instead of a division by zero. The cast keeps
        // the fraction: 3 of 5 is 0.6, not 0.
        Bar.Value = _totalProgress <= 0 ? 0 : value / (float)_totalProgress;
    }

    /// <summary>
    /// The figures and the bar belong to the open look alone. The box stays beside the claim button
    /// and gives way to the tick only once the reward is claimed.
    /// </summary>
    private void ShowAs(bool isOpen, bool isClaimable, bool isClaimed)
    {
        Row.Part = isOpen ? Parts.Row : Parts.DoneRow;
        QuestProgressText.Node.SetActive(isOpen);
        Bar.Node.SetActive(isOpen);
        ClaimButton.Node.SetActive(isClaimable);
        RewardIcon.SetActive(!isClaimed);
        TickIcon.SetActive(isClaimed);
        QuestIcon.Alpha = isClaimed ? ClaimedIcon : 1;
        DailyQuestLayout.PlaceName(QuestNameText, isOpen, isClaimable);
    }
}
