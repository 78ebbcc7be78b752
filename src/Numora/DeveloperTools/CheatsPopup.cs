/*
 * Declares the tools of the main panel as methods marked with CheatButton, whose arguments give
 * the caption, the input fields and, for a toggle, the getter of its first state. Typed values
 * arrive as text, are checked by Entry.WholeNumber here or in a helper class, and go on to a
 * controller, a signal or that helper. Tools for a running level need the CheatsPopupData passed
 * to Initialize. The switches are static, so their values outlive the panel.
 */
using Numora.BonusPuzzle;
using Numora.Chapters;
using Numora.Duels;
using Numora.Economy;
using Numora.Jigsaw;
using Numora.Play.Screens;
using Numora.Unlocks;
using Tolvane.Core;
using Tolvane.DeveloperTools;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Screens;

namespace Numora.DeveloperTools;

/// <summary>The makers' tools, in the order of the panel. Each feature has its own.</summary>
internal sealed partial class CheatsPopup : CommonCheatsPopup
{
    /// <summary>
    /// Null when the panel was opened without level data; RequireLevel turns that into a message.
    /// </summary>
    private CheatsPopupData? _cheatsPopupData;

    /// <summary>
    /// Readable without an open panel; it starts as true and changes through the toggle below.
    /// </summary>
    public static bool ShouldBotPlayDuels { get; private set; } = true;

    public static bool BonusPuzzleFtue { get; private set; } = true;

    public static bool BonusPuzzleIntroFtue { get; private set; } = true;

    public override void Initialize(ZumScreenData? data)
    {
        // Stored before the base runs, so that anything the base calls already finds it.
        _cheatsPopupData = data as CheatsPopupData;
        base.Initialize(data);
    }

    /// <summary>
    /// The option is an index into DropdownOptions, so names and cases must change together: 1 is
    /// HintPowerUp, 2 is PickHintPowerUp, and any other index gives coins.
    /// </summary>
    [CheatButton("Add Inventory", WidgetType = CheatWidgetType.Dropdown,
        DropdownOptions = ["Coins", "HintPowerUp", "PickHintPowerUp"], InputCount = 1, InputLabels = ["Quantity"])]
    public void AddInventoryBtn(int option, string quantity) => AddToInventory(
        option switch
        {
            2 => NumoraInventory.PickHintPowerUp,
            1 => NumoraInventory.HintPowerUp,
            _ => NumoraInventory.Coins,
        },
        Entry.WholeNumber(quantity, "Quantity"));

    [CheatButton("Complete Daily Quest")]
    public void CompleteDailyQuestBtnClick() => Say(QuestCheats.CompleteNext());

    /// <summary>
    /// RequireLevel is evaluated first, so outside a level its message comes before any complaint
    /// about the number.
    /// </summary>
    [CheatButton("Load Level", InputCount = 1, InputLabels = ["Level #"])]
    public void LoadLevelBtn(string level) => LevelCheats.Load(RequireLevel(), Entry.WholeNumber(level, "Level #", least: 1), this);

    /// <summary>
    /// Only fires a signal; the progress itself is added by whoever listens for it.
    /// </summary>
    [CheatButton("Add Chapter Progress", InputCount = 1, InputLabels = ["Progress"])]
    public void AddChapterProgress(string progress) =>
        DependencyProvider.Get<SignalBus>().Fire(new GrantChapterProgressSignal(Entry.WholeNumber(progress, "Progress")));

    [CheatButton("Add Leaderboard Pts", InputCount = 1, InputLabels = ["Points"])]
    public void AddLeaderboardPoints(string points) => DependencyProvider.Get<SignalBus>()
        .Fire(new WeeklyBotLeaderboardIncrementPlayerScoreSignal(Entry.WholeNumber(points, "Points")));

    /// <summary>
    /// The texts go on unchecked, because the limit for the days depends on the month and the year.
    /// </summary>
    [CheatButton("Add DC Month", InputCount = 3, InputLabels = ["Days", "Month", "Year"])]
    public void AddDcMonth(string days, string month, string year) => DailyCheats.CompleteMonth(days, month, year);

    [CheatButton("Add Jigsaw Pieces", InputCount = 1, InputLabels = ["Pieces"])]
    public void AddJigsawPieces(string pieces) =>
        DependencyProvider.Get<QivJigsawController>().IncrementJigsawPiecesCollected(Entry.WholeNumber(pieces, "Pieces"));

    [CheatButton("Add Bonus Puzzle points", InputCount = 1, InputLabels = ["bonusPoints"])]
    public void AddBonusPuzzlePoints(string points) => DependencyProvider.Get<SignalBus>()
        .Fire(new BonusPuzzleLeaderboardIncrementPlayerScoreSignal(Entry.WholeNumber(points, "bonusPoints")));

    [CheatButton("Add BM Points", InputCount = 1, InputLabels = ["Points"])]
    public void AddBattlemodePoints(string points) =>
        DependencyProvider.Get<BattleModeFeature>().Progress.AddPoints(Entry.WholeNumber(points, "Points"));

    /// <summary>
    /// The getter is found by name, and nameof keeps that name in step when the method is renamed.
    /// </summary>
    [CheatButton("Bot Play Duels", WidgetType = CheatWidgetType.Toggle, InitialStateGetter = nameof(GetBotPlayDuelsState))]
    public void OnBotPlayDuelsChanged(bool isOn) => ShouldBotPlayDuels = isOn;

    [CheatButton("BP Ftue", WidgetType = CheatWidgetType.Toggle, InitialStateGetter = nameof(GetBonusPuzzleFtue))]
    public void OnBonusPuzzleFtueChanged(bool isOn)
    {
        // The static value feeds the toggle's getter the next time the panel opens, while the
        // manager is told of the change separately.
        BonusPuzzleFtue = isOn;
        DependencyProvider.Get<FtueProgressManager>().SetBonusPuzzleFtueSeen(isOn);
    }

    [CheatButton("BP Intro Ftue", WidgetType = CheatWidgetType.Toggle, InitialStateGetter = nameof(GetBonusPuzzleIntroFtue))]
    public void OnBonusPuzzleIntroFtueChanged(bool isOn)
    {
        BonusPuzzleIntroFtue = isOn;
        DependencyProvider.Get<FtueProgressManager>().SetBonusPuzzleIntroFtueSeen(isOn);
    }

    [CheatButton("Change Date")]
    public void OnChangeDateBtnClick() => ScreenManager.OpenPopup<ChangeTimeCheatPopup>();

    [CheatButton("Jigsaw BM Data")]
    public void OnJigsawBattleModeDataBtnClick() => ScreenManager.OpenPopup<AddJigsawBattleModeDataPopup>();

    [CheatButton("Complete Level")]
    public void CompleteLevelBtn() => LevelCheats.Complete(RequireLevel(), this);

    public bool GetBotPlayDuelsState() => ShouldBotPlayDuels;

    public bool GetBonusPuzzleFtue() => BonusPuzzleFtue;

    public bool GetBonusPuzzleIntroFtue() => BonusPuzzleIntroFtue;

    /// <summary>
    /// Both callers evaluate this as an argument, so it throws before their helper has changed
    /// anything.
    /// </summary>
    private CheatsPopupData RequireLevel() =>
        _cheatsPopupData ?? throw new WrongEntryException("This works from within a level: open the panel there.");
}
