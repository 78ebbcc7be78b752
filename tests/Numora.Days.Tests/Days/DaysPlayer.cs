/*
 * Plays one simulated day of the game as a person would: levels, the daily challenge, duels, the
 * quiz, the jigsaw and the rewards. The methods open or tap something, let Hands.GoOn answer
 * whatever comes up until a condition holds, and return through Hands.GoHome. Levels and the daily
 * challenge pass through SolveBoard, which spends thinking time, may ask for help and then lets
 * BoardPlayer solve. The random numbers and the need for help are carried from call to call, so
 * changing the order of calls changes the later choices.
 */
using Engine.Hosting.Headless;
using Numora.Board;
using Numora.BonusPuzzle;
using Numora.BonusPuzzle.Run;
using Numora.BonusPuzzle.Standings;
using Numora.Daily;
using Numora.Daily.Calendar;
using Numora.Duels;
using Numora.Economy;
using Numora.Jigsaw;
using Numora.Jigsaw.Screens;
using Numora.Play.Series;
using Numora.Quests;
using Numora.Race;
using Numora.Screens;
using Playtest;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Quests;
using Tolvane.Races;
using Tolvane.Screens;

namespace Numora.Tests.Days;

/// <summary>Somebody who plays whatever is open, watches no films, and asks for help the sooner the richer he is.</summary>
internal sealed class DaysPlayer(Session session)
{
    /// <summary>Seconds that he thinks about a level, and the length of a frame meanwhile.</summary>
    private const int Thinking = 75;
    /// <summary>
    /// Think advances this much per step, so the 37 to 111 seconds drawn for a level cost 74 to 222
    /// steps.
    /// </summary>
    private const double Blink = 0.5;

    /// <summary>In a level; up to three times as often for the rich.</summary>
    private const double Help = 0.25;
    /// <summary>
    /// From this many coins on, the need for help grows no faster.
    /// </summary>
    private const double Rich = 4000;

    /// <summary>
    /// The fixed seed repeats the same choices on each run. Thinking times, duels and quiz answers
    /// draw from this one sequence, so an added draw shifts those after it.
    /// </summary>
    private readonly Random _random = new(5);
    /// <summary>
    /// Grows by a share with each board. At 1 a help is due, and AskForHelp takes off 1 instead of
    /// clearing it, so the remainder counts towards the next.
    /// </summary>
    private double _need;
    private int _helps;

    public Hands Hands { get; } = new(session);

    /// <summary>What stood between each solved board and the next, beside the rewards themselves.</summary>
    public List<string> Between { get; } = [];

    private HeadlessGame Game => session.Game;

    /// <summary>
    /// Looked up at each use, so no reference is held over the restarts between days.
    /// </summary>
    private static InventoryManager Purse => DependencyProvider.Get<InventoryManager>();

    private static int Coins => Purse.GetCountForItem(NumoraInventory.Coins);

    /// <summary>
    /// A board under a waiting guide does not count, which keeps GoOn answering the guide before
    /// anything is solved.
    /// </summary>
    private bool SeesBoard => new BoardPlayer(Game).SeesOpenBoard && !BoardPlayer.GuideWaits;

    /// <summary>A guide has led to something new.</summary>
    private static bool HasLeft => !BoardPlayer.GuideWaits && ScreenManager.GetTopScreen() is TabScreen or BonusPuzzleGameBoardScreen;

    /// <summary>
    /// Must begin where the level buttons can be tapped. It plays at most this many boards and
    /// stops sooner when a guide has led to a tab or to the quiz.
    /// </summary>
    public void Play(int levels)
    {
        // The mode is chosen once per call, so an expert quest that is fulfilled midway does not
        // change it. The braces belong to the text given to Tap; nothing is formatted here.
        Game.Tap(HasQuest(QivQuestType.NumberOfExpertLevels) ? "LevelModeButtons/Expert Level {0}" : "LevelModeButtons/Relax Level {0}");
        Hands.GoOn(() => SeesBoard, "the first board");
        for (var level = 1; level <= levels; level++)
        {
            SolveBoard();
            // Taken after the board is solved, so the range below holds just the scenes noted on
            // the way to the next one.
            var before = Hands.Scenes.Count;
            Hands.GoOn(() => SeesBoard || HasLeft, "the next board");
            // Adds one entry per solved board, an empty one when only the usual screens came
            // between.
            Between.Add(string.Join("+", Hands.Scenes[before..].Where(scene => !scene.EndsWith("LevelCompleteScreen") && scene != nameof(ModeGameplayScreen))));
            if (HasLeft)
                break;
        }

        // The loop may have ended on the quiz, which is then answered before going home.
        if (ScreenManager.GetTopScreen() is BonusPuzzleGameBoardScreen)
            AnswerQuiz();

        Hands.GoHome();
    }

    public void PlayDay()
    {
        var calendar = Game.Finish(ScreenManager.OpenScreenAsync<DailyChallengeScreen>()).Screen;
        // Waits for this very instance without a popup over it, because its play button is read
        // and tapped next.
        Hands.GoOn(() => ScreenManager.GetTopScreen() == calendar && !ScreenManager.IsAnyPopupOpen(), "the calendar");
        if (calendar.PlayButton.Node.ActiveInHierarchy)
        {
            Game.Tap(calendar.PlayButton.Node);
            Hands.GoOn(() => SeesBoard, "the daily challenge");
            SolveBoard();
            Hands.GoOn(() => ScreenManager.GetTopScreen() is DailyChallengeScreen && !ScreenManager.IsAnyPopupOpen(), "the calendar");
        }

        // Where tests the glow as the loop reaches each box, so a box that has lost it through an
        // earlier tap is passed over.
        foreach (var box in Game.Host.Stage.Root.GetAllInChildren<CalendarCheckpoint>().Where(box => box.Glow.ActiveInHierarchy))
        {
            Game.Tap(box.Node);
            Hands.GoOn(() => ScreenManager.GetTopScreen() is DailyChallengeScreen && !ScreenManager.IsAnyPopupOpen(), "the calendar");
        }

        Hands.GoHome();
    }

    /// <summary>One, or as many as the quests of the day ask for.</summary>
    public void Duel()
    {
        // The first duel needs no quest. Each further one needs both a quest still in progress and
        // a ticket left.
        do
            FightDuel();
        while (HasQuest(QivQuestType.NumberOfDuels) && Purse.GetCountForItem(NumoraInventory.BattleModeTickets) > 0);
    }

    private void FightDuel()
    {
        if (!DependencyProvider.Get<BattleModeFeature>().IsBattleModeUnlocked() || Purse.GetCountForItem(NumoraInventory.BattleModeTickets) == 0)
            return;

        Game.Tap("BattleModeFeature");
        Hands.GoOn(() => ScreenManager.GetTopScreen() is BattleModeScreen && !ScreenManager.IsAnyPopupOpen(), "the duels");
        Game.Tap("Play");
        Verbs.Run("duel", session);
        // Waits 4 to 59 seconds. The board may no longer be open by then, so it is looked for
        // again before solving.
        Think(_random.Next(4, 60));
        if (SeesBoard)
            new BoardPlayer(Game).Solve();
        // A reachable Home button marks the end, whatever screen shows it.
        Hands.GoOn(() => Game.FindAll("Home").Exists(Game.IsReachable), "the end of the duel");
        Hands.GoHome();
    }

    /// <summary>
    /// Each popup is opened, claimed and left before the next, so their rewards do not mix. The
    /// ladder needs its feature unlocked, and the race must be in its rewards state.
    /// </summary>
    public void TakeRewards()
    {
        Open<LadderDailyRewardsPopup>();
        Open<DailyQuestPopup>();
        if (DependencyProvider.Get<VureRivuroFeatureController>().IsFeatureUnlocked())
            Open<VureRivuroTreasureLadderPopup>();
        if (DependencyProvider.Get<DesertRaceController>().RaceCurrentState == RaceStateEnum.Rewards)
            Open<Numora.Race.Popups.DesertRaceLeaderboardPopup>();
        // Leaves the method when no quiz reward is pending, so a step that does not depend on the
        // quiz belongs above this line.
        if (!DependencyProvider.Get<BonusPuzzleHandler>().IsRewardGrantPending())
            return;

        ScreenManager.OpenScreen<BonusPuzzleLeaderBoardScreen>();
        // GoOn returns once its condition has held on more passes in a row than this number: four
        // here, two by default.
        Hands.GoOn(() => ScreenManager.GetTopScreen() is BonusPuzzleLeaderBoardScreen, "the quiz' standings", longer: 3);
        Hands.Claim();
        Hands.GoHome();
    }

    public void PlayQuiz()
    {
        var quiz = DependencyProvider.Get<BonusPuzzleHandler>();
        if (quiz.IsBonusPuzzleLocked() || !quiz.ShouldResurfaceBonusPuzzle())
            return;

        ScreenManager.OpenScreen<BonusPuzzleGameBoardScreen>();
        Hands.GoOn(() => ScreenManager.GetTopScreen() is BonusPuzzleGameBoardScreen, "the quiz");
        AnswerQuiz();
        Hands.GoHome();
    }

    private void AnswerQuiz()
    {
        // The screen can be on top before it takes input, so the back button must be interactable
        // before the answers begin.
        Hands.GoOn(() => ScreenManager.GetTopScreen() is BonusPuzzleGameBoardScreen { BackButton.Interactable: true }, "the quiz");
        QuizPlayer.Answer(Game, $"right {_random.Next(3, 12)}");
        Hands.GoOn(() => ScreenManager.GetTopScreen() is not BonusPuzzleGameBoardScreen, "the end of the quiz");
    }

    public void FillPicture()
    {
        var jigsaw = DependencyProvider.Get<QivJigsawController>();
        // Without a started event and at least one piece in hand there is nothing to place.
        if (!jigsaw.IsFeatureUnlocked() || !jigsaw.IsEventStartedByPlayer || jigsaw.GetTotalJigsawPiecesCollected() == 0)
            return;

        ScreenManager.OpenScreen<JigsawScreen>();
        Hands.GoOn(() => ScreenManager.GetTopScreen() is JigsawScreen && !ScreenManager.IsAnyPopupOpen(), "the jigsaw", longer: 3);
        Hands.PlacePieces();
        // Placing pieces can bring up popups, so the bare screen is awaited once more before
        // claiming.
        Hands.GoOn(() => ScreenManager.GetTopScreen() is JigsawScreen && !ScreenManager.IsAnyPopupOpen(), "the jigsaw", longer: 3);
        Hands.Claim();
        Hands.GoHome();
    }

    /// <summary>Few frames, in which the game's time passes as always.</summary>
    public void Think(double seconds)
    {
        // Rounds up to whole steps: 0.7 seconds become two steps, and zero or less takes none.
        for (; seconds > 0; seconds -= Blink)
            Game.Step(Blink);
    }

    /// <summary>
    /// Quests of the day must already exist, as a missing Current would throw here. A quest with
    /// any status but InProgress does not count.
    /// </summary>
    private static bool HasQuest(QuestType kind) => QivDailyQuestsMechanic.Current!.GetQuestsDetailedInfo().Quests
        .Any(quest => quest.QuestType == kind && quest.QuestStatus == SingleQuestStatus.InProgress);

    private void Open<T>()
        where T : ZumScreen
    {
        ScreenManager.OpenPopup<T>();
        // This wait does not pass through GoOn, which notes scenes, so the popup is noted by hand
        // below.
        Game.AdvanceUntil(() => ScreenManager.IsPopupOpen(typeof(T)));
        Game.Advance(2);
        Hands.Note();
        Hands.Claim();
        Hands.GoHome();
    }

    private void SolveBoard()
    {
        // Integer halves and an exclusive upper end give 37 to 111 seconds.
        Think(_random.Next(Thinking / 2, Thinking * 3 / 2));
        // Adds 0.25 without coins, 0.5 with 2000 and 0.75 from 4000 on, which means help on every
        // fourth, every second, or three of four boards.
        _need += Help * (1 + 2 * Math.Min(1, Coins / Rich));
        if (_need >= 1)
            AskForHelp(++_helps % 3 == 0 ? NumoraInventory.PickHintPowerUp : NumoraInventory.HintPowerUp);
        // Solves again after half a second for as long as an open board is still seen.
        while (SeesBoard)
        {
            new BoardPlayer(Game).Solve();
            Game.Advance(Blink);
        }
    }

    private void AskForHelp(NumoraInventory helper)
    {
        var isChoice = helper == NumoraInventory.PickHintPowerUp;
        var settings = DependencyProvider.Get<EconomyManager>().Settings;
        var price = isChoice ? settings.PickHintPrice : settings.HintPrice;
        // This is where the long test proves that help is within reach: the helper must be in the
        // purse or the coins must cover its price.
        Assert.True(Purse.GetCountForItem(helper) > 0 || Coins >= price, $"No help for {Coins} coins.");
        _need--;
        // Popups or a guide may have come up while he was thinking, and they must go before the
        // button is tapped.
        Hands.GoOn(() => SeesBoard, "the board");
        Game.Tap(isChoice ? "Controls/pick-hint" : "Controls/hint");
        Game.Advance(1);
        if (isChoice)
            Game.Tap(Game.Host.Stage.Root.GetAllInChildren<InputCellView>().First(cell => cell.Cell.Value == "").Node);
        Game.Advance(3);
    }
}
