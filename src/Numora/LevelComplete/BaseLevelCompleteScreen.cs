using Engine.Motion.Feedbacks;
using Numora.Board;
using Numora.BonusPuzzle;
using Numora.Chapters;
using Numora.Constants;
using Numora.Economy;
using Numora.Grants;
using Numora.Jigsaw;
using Numora.Leaderboard;
using Numora.Look.Widgets;
using Numora.Play.Series;
using Numora.Quests;
using Numora.Screens;
using Numora.Screens.Features;
using Numora.Screens.TopBars;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Tracking;
using Tolvane.UI.Buttons;

namespace Numora.LevelComplete;

/// <summary>
/// Follows every solved relax or expert level: the rewards fly to their counters, the chapter's ring fills, and the way
/// leads on to the next level, or to the next chapter.
/// </summary>
internal abstract class BaseLevelCompleteScreen : ZumScreen, ITrackedScreen, IPlayPointer
{
    private static readonly BaseLevelCompleteScreenData Nothing = new();

    private readonly LevelCompleteTutorials _tutorials = new();
    private ChaptersProgressManager _chaptersProgressManager = null!;
    private PlayerProgressManager _playerProgressManager = null!;
    private bool _isPulsating;
    private bool _hasLeft;

    public ScreenTopHud TopHud { get; set; } = null!;

    public Backdrop Backdrop { get; set; } = null!;

    public FeatureButtons Features { get; set; } = null!;

    /// <summary>Rewards fly to it, as to the following.</summary>
    public LeaderBoardButton LeaderBoardButton { get; set; } = null!;

    public JigsawButton JigsawButton { get; set; } = null!;

    public VureRivuroButton VureRivuroButton { get; set; } = null!;

    public VelkoText GratificationText { get; set; } = null!;

    public VelkoButton NextLevelButton { get; set; } = null!;

    /// <summary>Takes the place of the next-level button at the end of a chapter.</summary>
    public VelkoButton NextChapterButton { get; set; } = null!;

    public BonusPuzzleExtendedButton BonusPuzzleButton { get; set; } = null!;

    public DailyQuestBox DailyQuestBox { get; set; } = null!;

    public FeedbackPlayer NextBtnFeedbackPlayer { get; set; } = null!;

    public BaseLevelCompleteAnimController BaseLevelCompleteAnimController { get; set; } = null!;

    public abstract LevelMode LevelMode { get; }

    private BaseLevelCompleteScreenData Data => ScreenData as BaseLevelCompleteScreenData ?? Nothing;

    public override void Initialize(ZumScreenData? data)
    {
        _chaptersProgressManager = DependencyProvider.Get<ChaptersProgressManager>();
        _playerProgressManager = DependencyProvider.Get<PlayerProgressManager>();
        NextLevelButton.Label().SetText("Level {0}", _playerProgressManager.GetCurrentLevelIndex(LevelMode) + 1);
        ShowWayOn();
        Features.Refresh();
        DailyQuestBox.Initialize();
        BonusPuzzleButton.GoOn = ComeBack;
        BonusPuzzleButton.SetupButton(isFromLbScreen: false);
        TopHud.ToggleAllButtonsClick(false);
        BaseLevelCompleteAnimController.ShowBefore(Data);
        if (Data.CoinsCount > 0)
            DependencyProvider.Get<SignalBus>().Fire(new PresetCurrencyElementSignal(NumoraInventory.Coins, -Data.CoinsCount));
        DialogTrack.Add(o: GameTrackingConstants.TRACK_LEVEL_SCREEN, f: TrackingConstants.TRACK_VIEW);
    }

    public override void PostShow()
    {
        DependencyProvider.Get<LevelLoader>().LoadLevels();
        GrantLayout.PaintAhead();
        // The end of a chapter has a scene of its own.
        if (!_chaptersProgressManager.IsAtChapterEnd)
            _tutorials.TryIntroduceBonusPuzzle();
        BaseLevelCompleteAnimController.Initialize(this, Data, ContentToReParent!);
        base.PostShow();
    }

    /// <summary>Whoever leaves early has earned the end of the chapter all the same.</summary>
    public override void DoBeforeClose()
    {
        BaseLevelCompleteAnimController.Leave();
        base.DoBeforeClose();
    }

    public TrackData GetTopBarRow(string action) => new(
        TrackingConstants.TRACK_DIALOG, DialogTrack.World, "", GameTrackingConstants.TRACK_LEVEL_SCREEN, action, "", "");

    /// <summary>Whatever flies arrives at once. A tutorial that is due comes before the next level.</summary>
    public void OnNextLevelPressed()
    {
        DialogTrack.Add(o: GameTrackingConstants.TRACK_LEVEL_SCREEN, f: TrackingConstants.TRACK_START);
        if (_isPulsating)
            TrackPulse(TrackingConstants.TRACK_CLICK);
        if (!BaseLevelCompleteAnimController.HasEnded)
            BaseLevelCompleteAnimController.GoOn();
        else if (!CheckFtue())
            OpenNextLevel();
    }

    public void OnNextChapterPressed()
    {
        if (_hasLeft)
            return;

        _hasLeft = true;
        BaseLevelCompleteAnimController.IntroduceNextChapter();
        DialogTrack.Add(ScreenManager.GetCurrentScreen(), GameTrackingConstants.TRACK_NEXT_CHAPTER, TrackingConstants.TRACK_CLICK);
    }

    public void OnBonusPuzzleButtonClick() => BonusPuzzleButton.OpenGameboardScreen();

    /// <summary>The player has chosen where to go: no tutorial may come in between.</summary>
    public void ForbidTutorials() => _tutorials.Forbid();

    /// <summary>Starts a tutorial that is due; answers whether one began.</summary>
    public bool CheckFtue() => _tutorials.TryStart();

    /// <summary>The player was sent here to go on playing.</summary>
    public void PulsateNextLevelBtn()
    {
        _isPulsating = true;
        NextBtnFeedbackPlayer.Play();
        TrackPulse(TrackingConstants.TRACK_VIEW);
    }

    void IPlayPointer.PointAtPlay() => PulsateNextLevelBtn();

    /// <summary>To the next level; or to the next chapter, until the player has been led there.</summary>
    public void ShowWayOn()
    {
        var isChapterDue = _chaptersProgressManager.IntroDueFrom != null;
        NextLevelButton.Node.SetActive(!isChapterDue);
        NextChapterButton.Node.SetActive(isChapterDue);
        if (isChapterDue)
            Backdrop.Prepare(_chaptersProgressManager.ChapterIndex);
    }

    public void OpenNextLevel() => ScreenManager.OpenScreen<ModeGameplayScreen>(
        new ModeGameplayScreenData(_playerProgressManager.GetCurrentLevelIndex(LevelMode), LevelMode, isRestart: false)
        {
            HostScreen = ScreenManager.GetCurrentScreen(),
        });

    /// <summary>The player is back from something that was played in between.</summary>
    protected abstract void ComeBack();

    /// <summary>Escape goes home, or first ends what flies.</summary>
    protected override bool GoBack()
    {
        if (BaseLevelCompleteAnimController.HasEnded)
            TopHud.OnBackButtonPressed();
        else
            BaseLevelCompleteAnimController.OnTapToSkipPressed();
        return true;
    }

    private void TrackPulse(string step) => Tolvane.Tracking.Track.AddTracking(
        k: TrackingConstants.TRACK_DIALOG,
        c: _playerProgressManager.LastOpenedLevelMode == LevelMode.Expert ? GameTrackingConstants.TRACK_EXPERT : GameTrackingConstants.TRACK_RELAX,
        o: GameTrackingConstants.TRACK_PULSATE,
        f: step);
}

internal sealed class RelaxLevelCompleteScreen : BaseLevelCompleteScreen
{
    public override LevelMode LevelMode => LevelMode.Relax;

    protected override void ComeBack() => ScreenManager.OpenScreen<RelaxLevelCompleteScreen>(
        new BaseLevelCompleteScreenData { StartSource = ScreenManager.GetCurrentScreen() });
}

internal sealed class ExpertLevelCompleteScreen : BaseLevelCompleteScreen
{
    public override LevelMode LevelMode => LevelMode.Expert;

    protected override void ComeBack() => ScreenManager.OpenScreen<ExpertLevelCompleteScreen>(
        new BaseLevelCompleteScreenData { StartSource = ScreenManager.GetCurrentScreen() });
}
