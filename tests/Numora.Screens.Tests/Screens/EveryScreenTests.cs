/*
 * Opens each registered screen and popup, switches it through all languages and collects the
 * faults of its layout, along with places where a press would fall through a popup. A second test
 * checks that the notice about missing films covers no button. Both go through Open, which takes
 * the data from Arguments, chooses between popup and screen and waits until the opening is over.
 * The sealed classes at the end run the same tests in four window shapes. Some entries of
 * Arguments change the state of the game as they make their data, so they must run just before the
 * opening.
 */
using System.Numerics;
using Engine.Input;
using Engine.Scene;
using Engine.Timing;
using Numora.Board;
using Numora.BonusPuzzle;
using Numora.BonusPuzzle.Standings;
using Numora.Constants;
using Numora.Daily;
using Numora.Daily.Levels;
using Numora.Duels;
using Numora.Duels.Match;
using Numora.Duels.Opponents;
using Numora.Duels.Popups;
using Numora.Duels.Results;
using Numora.Duels.Tickets;
using Numora.Economy;
using Numora.Grants;
using Numora.Grants.Boxes;
using Numora.Home;
using Numora.Jigsaw;
using Numora.Jigsaw.Pictures;
using Numora.Jigsaw.Popups;
using Numora.Jigsaw.Screens;
using Numora.Leaderboard;
using Numora.LevelComplete;
using Numora.Play.Screens;
using Numora.Play.Series;
using Numora.Quests;
using Numora.Race.Popups;
using Numora.Screens;
using Numora.Store;
using Numora.Store.Multiplier;
using SkiaSharp;
using Tolvane.Assets;
using Tolvane.Core;
using Tolvane.DeveloperTools;
using Tolvane.Economy;
using Tolvane.Grants;
using Tolvane.House;
using Tolvane.Items;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Network;
using Tolvane.Network.Local;
using Tolvane.Profiles;
using Tolvane.Screens;
using Tolvane.Sessions;
using Tolvane.UI.Buttons;

namespace Numora.Tests.Screens;

/// <summary>Every screen that is registered, in the window shapes and languages that ship. A new one is checked by itself.</summary>
public abstract class EveryScreenTests : RunningGame
{
    /// <summary>Places to press, across and down.</summary>
    private const int Steps = 24;

    /// <summary>What screens with arguments are opened with.</summary>
    internal static readonly Dictionary<Type, Func<ZumScreenData>> Arguments = new()
    {
        [typeof(ModeGameplayScreen)] = () => new ModeGameplayScreenData(0, LevelMode.Relax, isRestart: false),
        [typeof(NoInternetPopup)] = () =>
        {
            // It goes as soon as the connection is back.
            LocalBackend.IsCutOff = true;
            // The cut connection outlasts this call, so the test that opens the popup has to
            // restore it before it goes on to the next type.
            return new ZumScreenData();
        },
        [typeof(StorePopup)] = () => new StorePopupData(showBackButton: true, ""),
        [typeof(OrderSheet)] = () => new OrderSheetData(Get<StoreManager>().InitializedProducts[Products.Coins[5]]),
        [typeof(ChapterIntroScreen)] = () => new ChapterIntroScreenData { FromFtue = true },
        [typeof(GenericGrantPopupWithCurrencyRefresh)] = () => new GenericGrantPopupData(new InventoryGrantItem(20, NumoraInventory.Coins)),
        [typeof(VureRivuroRewardGrantAnim)] = () =>
            new VureRivuroRewardGrantData(new VureRivuroGrantItem(15, "HintPu", "item-hint", VureRivuroRewardType.Periodic, Discount: 50)),
        [typeof(MysteryBoxGrantPopup)] = () =>
            new MysteryBoxGrantPopupData(default, "test", [new InventoryGrantItem(20, NumoraInventory.Coins)]),
        [typeof(RestartPopup)] = () => new RestartPopupData(() => { }),
        [typeof(GameplaySkipPopup)] = () => new GameplaySkipPopupData(new PuzzleLevelData(), 3, 5),
        [typeof(BreakPopup)] = () => new BreakPopupData(HouseMessages.Find()!.ForBreaks[0]),
        [typeof(JigsawScreen)] = () =>
        {
            // The event is joined before the screen is opened, not merely described in its data.
            Get<QivJigsawController>().JoinEvent();
            return new ZumScreenData();
        },
        [typeof(JigsawGameplayPopup)] = () => new JigsawGameplayPopupData(isForcedFlow: false),
        [typeof(JigsawPuzzleCompletedPopup)] = () => new JigsawPuzzleCompletedPopupData(JigsawPictures.Blank, 5),
        [typeof(JigsawCollectionPopup)] = () => new JigsawCollectionPopupData(JigsawPictures.Blank),
        [typeof(BonusPuzzleGameOverLeaderBoardPopup)] = () =>
        {
            // Both signals go out before the rows are read, as the rows come from the manager that
            // these signals concern. The same rows then serve as both lists of the popup.
            Get<SignalBus>().Fire(default(BonusPuzzleLifetimeUnlockSignal));
            Get<SignalBus>().Fire(BonusPuzzleLeaderboardManager.Metrics);
            var leaderboard = Get<BonusPuzzleLeaderboardManager>();
            var rows = leaderboard.GetCurrentPlayerPanels();
            return new GameOverLeaderBoardPopupData(rows, rows, 0) { End = leaderboard.EndTime };
        },
        [typeof(W2EGatchaPopup)] = () => new W2EGatchaPopupData(120, 12, 12, ModeGameplayScreen.Series),
        [typeof(LeaguesLeaderboardPopup)] = () =>
        {
            // Otherwise its information lies over it.
            DependencyProvider.Get<WeeklyBotLeaguesLeaderboardManager>().SetIsLeaderboardInfoPopupShown();
            return new ZumScreenData();
        },
        [typeof(GameOverLeaderBoardPopup)] = () =>
        {
            var rows = DependencyProvider.Get<LeaguesLeaderboardGameManager>().GetCurrentPlayerPanels();
            return new GameOverLeaderBoardPopupData(rows, rows, 0);
        },
        [typeof(MatchmakingScreen)] = () => new MatchmakingScreenData(Opponent),
        [typeof(BattleModeGameplayScreen)] = () =>
            new BattleModeGameplayScreenData(0, "Player", new BotBattleModeOppManager(Opponent, new BotSchedule(60, [60], []))),
        [typeof(BattleModeExitPopup)] = () => new BattleModeExitPopupData(""),
        [typeof(GameOverOutroPopup)] = () => new GameOverOutroPopupData(
            playerWon: false, "PlayfulPorpoise99", Opponent, default, new DuelScore(0, 1, 12, 3, 12), "01:52", default),
        [typeof(BattleModeGameOverScreen)] = () => new BattleModeGameOverScreenData(playerWon: false, "Next time!", "Player", default),
        [typeof(DesertRaceRewardGrantPopup)] = () =>
            new DesertRaceRewardGrantPopupData(RewardBoxType.RewardBox2, [new InventoryGrantItem(30, NumoraInventory.Coins)]),
        [typeof(TicketsGrantPopup)] = () => new GenericGrantPopupData(new InventoryGrantItem(3, NumoraInventory.BattleModeTickets), 0),
        [typeof(DailyChallengeGameplayScreen)] = () => new DailyChallengeGameplayScreenData(0, new Day(), fromW2E: false, isRestart: false),
    };

    /// <summary>
    /// The stage exists only once the base constructor has run, so the wide canvas is set after it
    /// and before any test opens a screen.
    /// </summary>
    protected EveryScreenTests(float width, float height)
        : base(width, height) => Game.Host.Stage.WideReference = NumoraGame.WideCanvas;

    /// <summary>
    /// Made anew at each reading, so the duel screens do not share one opponent.
    /// </summary>
    private static BattleModeOpponentData Opponent => new(new PlayerProfile("QuietQuokka", "CA", IsFromPlayerCountry: false), BattleModeLeague.Silver3);

    protected override ServiceSettings Services => new() { OtherGames = "on" };

    [Fact]
    public void No_text_is_cut_and_every_button_can_be_pressed()
    {
        // Faults are gathered over all screens and asserted once, so that a single run lists every
        // one of them.
        var faults = new List<string>();
        // The types come from the game's own register, which is why a new screen is covered
        // without a change here. If it needs data, it also needs an entry in Arguments.
        foreach (var type in Get<AssetProvider>().LoadConfigAssetAsync<ScreenManagerAsset>()!.ScreenManagerDictionary.Keys)
        {
            var screen = Open(type);
            // What explains it at the first visit has its own turn.
            if (screen.Popups.Count > 0)
            {
                // They are closed before anything is measured, since they would lie over the
                // screen and be taken for its faults.
                ScreenManager.CloseAllPopups();
                Settle();
            }

            foreach (var language in ScreenCheck.Languages)
            {
                Get<LocalizationWrapper>().SetLanguage(language);
                // One frame lets the layout take in the new words. Without it the sizes of the
                // language before would be measured.
                Game.Step();
                faults.AddRange(ScreenCheck.FindFaults(Game, screen.Container!.Node).Select(fault => $"{type.Name}, {language}: {fault}"));
            }

            // Only a popup has another screen below it. A full screen, or the store, is itself the
            // top screen and is left out.
            if (ScreenManager.GetTopScreen() is { } below && below != screen)
                faults.AddRange(FindGaps(below.Container!.Node).Select(gap => $"{type.Name}: a press at {gap} reaches the screen below."));
            // Undoes what the entry for NoInternetPopup did. For the other types it changes
            // nothing.
            LocalBackend.IsCutOff = false;
            screen.Close();
            Settle();
        }

        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    [Fact]
    public void A_refused_film_leaves_the_way_on_free()
    {
        // Two of these types have no entry in Arguments and are opened with plain screen data.
        foreach (var type in new[] { typeof(MysteryBoxGrantPopup), typeof(W2EGatchaPopup), typeof(GameplaySkipPopup), typeof(TicketsIapPopup), typeof(DcGameOverPopup) })
        {
            var screen = Open(type);
            // Its offer comes later, and only while there are films.
            (screen as MysteryBoxGrantPopup)?.W2eUI.Node.SetActive(true);
            Notices.Show(GameConstants.ADS_NOT_AVAILABLE_TEXT);
            Game.Advance(0.5f);
            // The text's parent is taken as the notice, so its whole box counts and not just the
            // words.
            var notice = BoundsOf(Game.Find(GameConstants.ADS_NOT_AVAILABLE_TEXT).Parent!);
            // Buttons that cannot take the focus are left out, as it does not matter whether the
            // notice covers them.
            var covered = screen.Container!.Node.GetAllInChildren<VelkoButton>().Where(button => button.CanFocus && BoundsOf(button.Node).IntersectsWith(notice));
            Assert.Empty(covered.Select(button => $"{type.Name}: {button.Node.Path}"));
            screen.Close();
            Settle();
        }
    }

    /// <summary>Where a press would go through the popup to whatever the screen below has there.</summary>
    private IEnumerable<Vector2> FindGaps(Node below)
    {
        // The floor fills the screen below with an area that takes presses. A press that passes
        // the popup is thus noticed even where the screen below has no button of its own.
        var floor = Node.Filling("Floor", below);
        floor.Add<HitArea>();
        // Each step stands for the middle of one field in a grid of 24 by 24. Step 25 is column 1
        // and row 1, so its point lies at 1.5 / 24, or 0.0625, of the stage's width and height.
        // The list is made at once because the hits must be tested while the floor is still there.
        var gaps = Enumerable.Range(0, Steps * Steps)
            .Select(step => new Vector2(step % Steps + 0.5f, step / Steps + 0.5f) / Steps * Game.Host.Stage.Size)
            .Where(point => Game.Host.Input.HitTest(point) is { } hit && (hit == below || hit.IsChildOf(below)))
            .ToList();
        floor.Destroy();
        // One gap is enough to report the popup, and a wide one would otherwise fill the message
        // with hundreds of points.
        return gaps.Take(1);
    }

    private static SKRect BoundsOf(Node node)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        node.Rect.GetWorldCorners(corners);
        // Corners 0 and 2 lie opposite each other, so these two are enough for the rectangle.
        return new SKRect(corners[0].X, corners[0].Y, corners[2].X, corners[2].Y);
    }

    /// <summary>Popups over the home screen, screens in place of it.</summary>
    protected ZumScreen Open(Type type)
    {
        // This has to come before the data is made, because making it cuts the connection.
        if (type == typeof(NoInternetPopup))
            LetDownloadsEnd();
        var data = Arguments.GetValueOrDefault(type)?.Invoke() ?? new ZumScreenData();
        // The store, the two popup families and the important popups open by their type. The
        // others need the generic OpenScreen, and as the type is known only at run time, that
        // method is closed over it by reflection. It is static, hence the null for its instance.
        var open = type == typeof(StorePopup) || typeof(QuorrelPopup).IsAssignableFrom(type) || typeof(DeveloperPopup).IsAssignableFrom(type) || ScreenManager.IsImportantPopup(type)
            ? OpenPopup(type, data)
            : (Task<ZumScreen>)typeof(EveryScreenTests).GetMethod(nameof(OpenScreen))!.MakeGenericMethod(type).Invoke(null, [data])!;
        var screen = Game.Finish(open);
        Settle();
        // Stops at the type that did not open, as everything measured afterwards would be wrong.
        Assert.True(screen.IsIntroCompleted, $"{type.Name} did not open. If it needs data, add it to the arguments here.");
        // A duel counts down first.
        Game.AdvanceUntil(() => screen is not BaseGameplayScreen { TouchAvoider.ActiveSelf: true });
        return screen;
    }

    /// <summary>
    /// Must stay public: Open looks it up with GetMethod and a name alone, which finds public
    /// methods only.
    /// </summary>
    public static async Task<ZumScreen> OpenScreen<T>(ZumScreenData data)
        where T : ZumScreen =>
        (await ScreenManager.OpenScreenAsync<T>(data)).Screen;

    /// <summary>A film of the wall may be on its way: without a connection it is given up, which is a failure.</summary>
    private void LetDownloadsEnd()
    {
        var quietFrames = 0;
        // Six quiet frames in a row are needed, and a busy one sets the count back to 0. Quiet,
        // quiet, busy, quiet counts 1, 2, 0, 1, so a short pause between two downloads is not
        // taken for the end.
        Game.StandUntil(() => (quietFrames = Workers.AreBusy ? 0 : quietFrames + 1) > 5);
    }

    private static async Task<ZumScreen> OpenPopup(Type type, ZumScreenData data)
    {
        // Home is opened only if it is not on top yet, so that each popup has the same screen
        // below it when the gaps are looked for.
        if (ScreenManager.GetTopScreen() is not HomeScreen)
            await OpenScreen<HomeScreen>(new ZumScreenData());
        return (await ScreenManager.OpenPopupByTypeAsync(type, data))!.Screen;
    }

    /// <summary>
    /// A fixed date, 5 March 2026, which keeps the daily challenge independent of the clock.
    /// </summary>
    private sealed class Day : ICalendarDateItem
    {
        /// <summary>
        /// Written for the interface explicitly because a class cannot have a member of its own
        /// name.
        /// </summary>
        int ICalendarDateItem.Day => 5;

        public int Month => 3;

        public int Year => 2026;

        public CalendarDateItemState State => CalendarDateItemState.Selected;
    }
}

/// <summary>
/// The base class is abstract and does not run by itself. Each class below only gives it a size,
/// here about 0.46 as wide as high.
/// </summary>
public sealed class EveryScreenInAPhoneShapeTests() : EveryScreenTests(1179, 2556);

/// <summary>
/// About 0.56 as wide as high.
/// </summary>
public sealed class EveryScreenInAWideShapeTests() : EveryScreenTests(1438, 2556);

/// <summary>
/// Three to four, the widest of the upright shapes.
/// </summary>
public sealed class EveryScreenInATabletShapeTests() : EveryScreenTests(1917, 2556);

/// <summary>
/// The only shape that is wider than high, at 1.2 to 1.
/// </summary>
public sealed class EveryScreenInTheNarrowestWideWindowTests() : EveryScreenTests(1728, 1440);
