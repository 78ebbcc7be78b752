/*
 * Decides which feature buttons the row shows and keeps the jigsaw button up to date while the
 * screen is enabled. ShowFeatures looks up the controllers, where a missing one means a hidden
 * button, and sets the other features before the jigsaw and the quests, because ShowQuests counts
 * what is already visible. While the jigsaw is between events, SetJigsawBtn is subscribed to the
 * end of its cooldown and works out both again; OnDisabled ends that subscription.
 */
using Numora.Duels;
using Numora.Home.Events;
using Numora.Jigsaw;
using Numora.Quests;
using Numora.Race;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Quests;
using Tolvane.UI.Buttons;

namespace Numora.LevelComplete;

/// <summary>The live features in their row; a hidden one leaves no gap.</summary>
internal abstract partial class BaseLevelCompleteScreen
{
    /// <summary>As many as fit side by side.</summary>
    private const int PlacesInRow = 6;

    /// <summary>
    /// Kept so that OnDisabled unsubscribes from the very instance that ShowJigsaw subscribed to.
    /// </summary>
    private QivJigsawController? _jigsawController;

    /// <summary>Set by the layout, as the following.</summary>
    public LeaderBoardButton LeaderBoardButton { get; set; } = null!;

    public DailyChallengeButton DailyChallengeButton { get; set; } = null!;

    public BattleModeButton BattleModeButton { get; set; } = null!;

    public DesertRaceButton DesertRaceButton { get; set; } = null!;

    public JigsawButton JigsawButton { get; set; } = null!;

    public VureRivuroButton VureRivuroButton { get; set; } = null!;

    public DailyQuestButton DailyQuestButton { get; set; } = null!;

    /// <summary>Shown until there are quests.</summary>
    public DailyTaskButton DailyTaskButton { get; set; } = null!;

    protected override void OnDisabled()
    {
        if (_jigsawController != null)
            _jigsawController.OnCooldownTimerEndedAction -= SetJigsawBtn;
        base.OnDisabled();
    }

    private void ShowFeatures()
    {
        var race = DependencyProvider.TryGetInstance<DesertRaceController>();
        _jigsawController = DependencyProvider.TryGetInstance<QivJigsawController>();
        BattleModeButton.Node.SetActive(DependencyProvider.TryGetInstance<BattleModeFeature>()?.IsBattleModeUnlocked() == true);
        // A race no longer active keeps its button while it is in progress or has rewards waiting.
        DesertRaceButton.Node.SetActive(race is { IsDesertRaceActive: true } or { RaceCurrentState: RaceStateEnum.InProgress or RaceStateEnum.Rewards });
        VureRivuroButton.Node.SetActive(DependencyProvider.TryGetInstance<VureRivuroFeatureController>()?.IsFeatureUnlocked() == true);
        SetJigsawBtn();
        LeaderBoardButton.Node.Get<VelkoButton>()!.DoOnClick += _tutorials.Forbid;
        DesertRaceButton.Node.Get<VelkoButton>()!.DoOnClick += _tutorials.Forbid;
    }

    /// <summary>Between two events the button waits for the next one.</summary>
    private void SetJigsawBtn()
    {
        // The jigsaw goes first: whether it is visible changes the count that ShowQuests relies
        // on.
        ShowJigsaw();
        ShowQuests();
    }

    private void ShowJigsaw()
    {
        // Hidden up front, so that each path that doesn't show it leaves it hidden.
        JigsawButton.Node.SetActive(false);
        if (_jigsawController is not { } jigsaw || !jigsaw.IsFeatureUnlocked())
            return;

        // Removed before it may be added again, so repeated calls leave one subscription at most.
        // Removing a handler that isn't there does nothing.
        jigsaw.OnCooldownTimerEndedAction -= SetJigsawBtn;
        if (jigsaw.IsEventTimerActive)
        {
            jigsaw.LoadJigsawLevel().FireAndForgetSafeAsync(Dudodu.Instance);
            JigsawButton.Node.SetActive(true);
        }
        else
            jigsaw.OnCooldownTimerEndedAction += SetJigsawBtn;
    }

    /// <summary>The quests have a card of their own below, so their button gives way to the other features.</summary>
    private void ShowQuests()
    {
        // Both are hidden before the count, so that neither takes up a place itself. With five
        // other buttons showing, one of the two gets the sixth place; with six, neither appears.
        DailyQuestButton.Node.SetActive(false);
        DailyTaskButton.Node.SetActive(false);
        if (DailyQuestButton.Node.Parent!.Children.Count(button => button.ActiveSelf) >= PlacesInRow)
            return;

        // Without a quests manager, or without a daily quest in it, this is false and the daily
        // task button is shown.
        var hasQuests = DependencyProvider.TryGetInstance<QuestsManager>()?.GetQuestsMechanic(GameQuestsFeatureEnum.DailyQuest) != null;
        (hasQuests ? DailyQuestButton.Node : DailyTaskButton.Node).SetActive(true);
    }
}
