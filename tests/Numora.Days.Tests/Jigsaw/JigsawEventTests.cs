/*
 * Plays the jigsaw event through scripted steps and checks the controller's state after them. The
 * tests cover collecting and placing pieces, rewards, kills and restarts, the change to the next
 * event, doubled pieces, the saved record and a broken calendar. Do runs the steps in order, while
 * StartEvent, OpenJigsaw and Claim hold the sequences that several tests share. Event 4 is the one
 * running at the start, and event 5 follows it.
 */
using Newtonsoft.Json.Linq;
using Numora.Economy;
using Numora.Jigsaw;
using Numora.Jigsaw.Pictures;
using Numora.Jigsaw.Popups;
using Numora.Jigsaw.Screens;
using Numora.Play.Series;
using Playtest;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Jigsaw;
using Tolvane.Screens;

namespace Numora.Tests.Jigsaw;

/// <summary>A player's way through an event. The clock stands in the fourth one.</summary>
public sealed class JigsawEventTests : PlayedGame
{
    /// <summary>
    /// xUnit creates a new instance for each case, so these steps run before every one.
    /// </summary>
    public JigsawEventTests()
        : base("jigsaw") =>
        Do("levels 45", "size 295 639", "wait 3");

    /// <summary>
    /// Fetched at each use, because the tests kill and restart the game in between.
    /// </summary>
    private static QivJigsawController Jigsaw => DependencyProvider.Get<QivJigsawController>();

    /// <summary>
    /// Pieces in hand only. A placed one leaves this count and appears in PlacedTiles.
    /// </summary>
    private static int Pieces => Jigsaw.GetTotalJigsawPiecesCollected();

    private static int Coins => Count(NumoraInventory.Coins);

    [Fact]
    public void Five_pictures_and_five_boxes_each_once_whatever_happens_to_the_game()
    {
        StartEvent();
        Do("tap TapArea", "wait 1");
        // Taken after the start, so the sums below hold only what the pictures paid.
        var coins = Coins;
        for (var puzzle = 0; puzzle < 5; puzzle++)
        {
            // The pictures grow from 5 by 5 to 9 by 9: 25, 36, 49, 64 and 81 tiles.
            var tiles = (5 + puzzle) * (5 + puzzle);
            // Three seconds of holding may place just a part, and then the game is ended, by kill
            // and restart in turn.
            Do($"pieces {tiles}", "hold \"Place a piece\"", "wait 3", "let-go", "minimise 1", puzzle % 2 == 0 ? "kill" : "restart", "wait 3");
            // Whatever the split between placed and held, no tile may be lost or doubled by the
            // new start.
            Assert.Equal(tiles, Pieces + Jigsaw.PlacedTiles.Count);
            OpenJigsaw();
            // The window turns while tiles are on their way.
            Do("hold \"Place a piece\"", "wait 0.5", puzzle % 2 == 0 ? "size 480 300" : "size 295 639", "hold \"Place a piece\"");
            // Waits until the last piece has left the hand, for at most 60 seconds, while the
            // button is still held.
            Session.Game.AdvanceUntil(() => Pieces == 0, 60);
            Do("let-go");
            if (puzzle == 2)
            {
                // Between the last tile and what follows it.
                Do("minimise 1", "kill", "wait 3");
                // The full picture is kept, but the index has not moved on, so what follows the
                // last tile must still come after the kill.
                Assert.Equal((puzzle, tiles), (Jigsaw.CurrentPuzzleIndex, Jigsaw.PlacedTiles.Count));
                OpenJigsaw();
            }

            Do("wait 2", "tap Continue", "wait 1");
            Assert.Equal((puzzle + 1, 0), (Jigsaw.CurrentPuzzleIndex, Pieces));
            // The fifth picture's own reward is left unclaimed here, so that the checks below can
            // tell it from the earlier ones.
            if (puzzle == 4)
                Do("tap Continue", "wait 1");
            else
                Claim();
        }

        Assert.Equal([0, 1, 2, 3, 4], Jigsaw.GetJigsawPuzzlesCompleted()[4]);
        // 115 coins from the first four boxes; the claim below adds 50 and makes it 165.
        Assert.Equal(20 + 25 + 30 + 40, Coins - coins);
        Assert.Equal([0, 1, 2, 3], Jigsaw.JigsawRewardsCollected);
        Claim();
        Assert.Equal(20 + 25 + 30 + 40 + 50, Coins - coins);

        Do("restart", "date 2026-03-17 12:00", "wait 3", "week", "restart", "wait 3");
        // The next event is running, but nothing was carried over into it.
        Assert.Equal((5, 0), (Jigsaw.CurrentEventIndex, Pieces));
        StartEvent();
        // Starting it resets the picture and the collected rewards, which still belonged to event
        // 4.
        Assert.Equal((5, 0, 0), (Jigsaw.EventId, Jigsaw.CurrentPuzzleIndex, Jigsaw.JigsawRewardsCollected.Count));
        Assert.True(Session.EndsWell());
    }

    [Fact]
    public void The_end_of_an_event_is_told_once_and_its_pieces_are_gone()
    {
        StartEvent();
        // 25 of the 30 pieces finish the first picture. The other five are there to be lost when
        // the event ends.
        Do("tap TapArea", "pieces 30", "hold \"Place a piece\"");
        Session.Game.AdvanceUntil(() => Jigsaw.CurrentPuzzleIndex == 1, 30);
        Do("let-go", "wait 2", "tap Continue", "wait 1", "tap back", "date 2026-03-16 08:00", "wait 2", "week", "restart", "wait 3");
        Assert.Equal(0, Pieces);
        // The farewell to the old event has to come before the invitation to the new one.
        AwaitPopup<JigsawEventCompletedPopup>();
        Do("expect \"Far and Away Completed\"", "expect \"1/5\"", "tap Continue");
        AwaitPopup<JigsawStartPopup>();
        Do("expect \"Small Wonders\"", "restart", "wait 3");
        // Having been shown once, the farewell must not be due again after a restart.
        Assert.False(Jigsaw.CanShowEventEndPopup());
        Assert.True(Session.EndsWell());
    }

    /// <summary>
    /// The first case stops in the hour without an event before midnight; the second jumps straight
    /// from one event into the next.
    /// </summary>
    [Theory]
    [InlineData("date 2026-03-15 23:30", "date 2026-03-16 00:01")]
    [InlineData("wait 1", "date 2026-03-16 00:01")]
    public void A_picture_on_show_is_left_when_the_next_event_begins(string before, string next)
    {
        Do("date 2026-03-15 22:50", "wait 3");
        // Clears whatever the game opened by itself, so that the start popup can be opened on
        // purpose.
        while (ScreenManager.IsAnyPopupOpen())
            Do("key Escape", "wait 1");
        Do("popup JigsawStartPopup", "wait 1", "key Enter", "wait 2", "tap TapArea", "pieces 9", before, "wait 2");
        // The picture stays open after the end of its own event; only the next one closes it.
        Assert.True(ScreenManager.GetTopScreen() is JigsawScreen);
        Do(next, "wait 3");
        Assert.Equal((false, 0), (ScreenManager.GetTopScreen() is JigsawScreen, Pieces));
        Assert.True(Session.EndsWell());
    }

    [Fact]
    public void The_bar_of_a_level_leaves_with_its_event()
    {
        Do("date 2026-03-15 22:50", "films none", "wait 1", "level relax", "wait 1");
        // Keeps the node itself, so the same bar is checked before and after the end of the event
        // at 23:00.
        var bar = ((ModeGameplayScreen)ScreenManager.GetTopScreen()!).JigsawReferenceProvider.Node;
        Assert.True(bar.ActiveSelf);
        Do("date 2026-03-15 23:01", "wait 1");
        Assert.False(bar.ActiveSelf);
    }

    [Fact]
    public void The_tutorials_popup_can_be_left_when_its_picture_cannot_be_drawn()
    {
        StartEvent();
        // Replaced before the first picture is finished, since its big image is needed only from
        // then on.
        Session.Game.Host.Content.Register("jigsaw_event_4/JigsawCompletedImage_1_big.png", new JigsawDrawing("gone"));
        Do("tap TapArea", "pieces 25", "hold \"Place a piece\"");
        Session.Game.AdvanceUntil(() => Jigsaw.CurrentPuzzleIndex == 1, 30);
        Do("let-go", "films none", "wait 2", "tap Continue", "level relax", "wait 1");
        ScreenManager.OpenPopup<JigsawGameplayPopup>(new JigsawGameplayPopupData(isForcedFlow: true));
        Do("wait 2", "tap RaisedPart/close", "wait 1");
        // Even in the forced flow the close button must work, or the player would be stuck in the
        // popup.
        Assert.False(ScreenManager.IsAnyPopupOpen());
    }

    [Fact]
    public void The_piece_of_a_level_is_found_once_whatever_happens_in_between()
    {
        Do("films none", "level relax");
        // The piece may lie in any cell; the last tile would end the level.
        while (Pieces == 0 && ScreenManager.GetTopScreen() is ModeGameplayScreen { CurrentElements: > 1 })
            Do("place 1", "wait 1");
        // The kill comes after the piece was found. Undoing a move and solving the level again
        // passes its cell once more, yet the count must stay at 1.
        Do("kill", "films none", "level relax", "tap Controls/undo", "wait 1", "solve");
        Assert.Equal(1, Pieces);
    }

    /// <summary>Those on the board, and those of a level that began meanwhile.</summary>
    [Theory]
    [InlineData(2, "kill")]
    [InlineData(4, "solve", "restart")]
    public void Pieces_that_a_film_has_doubled_stay_so_when_its_time_is_over(int pieces, params string[] meanwhile)
    {
        // The doubling is switched on during the level, before its piece has been collected.
        Do("films watched", "level relax", "tap DoublePieces", "wait 6");
        Do(meanwhile);
        Do("date 2026-03-05 12:30", "films none", "level relax");
        Assert.False(Jigsaw.IsJigsawMultiplierPowerUpActive);
        Do("solve");
        // One level with a doubled piece gives 2. Solving it and going on to a level that began
        // while the doubling lasted gives 2 + 2 = 4.
        Assert.Equal(pieces, Pieces);
    }

    [Fact]
    public void The_record_has_the_games_own_part_first_and_survives_saving()
    {
        StartEvent();
        Do("restart", "wait 3");
        var file = File.ReadAllText(Path.Combine(Session.Game.DataFolder, "saves", "jigsaw_data.txt"));
        var keys = JObject.Parse(file).Properties().Select(property => property.Name).ToList();
        // The comparison respects order, so a property that is moved, renamed or added fails it as
        // well.
        Assert.Equal(
            [
                "RelaxModeJigsawPieces", "ExpertModeJigsawPieces", "JigsawMultiplierPowerupStartTime", "JigsawPuzzlesCompleted", "StartPopupSeenForEvent",
                "LastPlayedEventIndex", "CurrentPuzzleIndex", "JigsawEventID", "PuzzleData", "TotalJigsawPiecesCollected", "EventStartTime",
                "EventEndTime", "IsEventEndedPopupSeen", "JigsawRewardsCollected",
            ],
            keys);
        // The event is still known after the restart, so the record was read back too.
        Assert.Equal(4, Jigsaw.EventId);
    }

    [Fact]
    public void Who_waits_for_the_next_event_hears_of_it_when_it_runs()
    {
        Do("date 2026-03-15 23:30", "wait 2");
        // At 23:30 the old event has ended and the next has not begun, so no index is current.
        Assert.Equal((-1, false), (Jigsaw.CurrentEventIndex, Jigsaw.IsEventTimerActive));
        var heard = new List<int>();
        // Notes the index only if the timer is already active, otherwise -1. A list of just 5 thus
        // proves both a single call and the right moment.
        Jigsaw.OnCooldownTimerEndedAction += () => heard.Add(Jigsaw.IsEventTimerActive ? Jigsaw.CurrentEventIndex : -1);
        Do("date 2026-03-16 00:01", "wait 2");
        Assert.Equal([5], heard);
    }

    [Fact]
    public void A_calendar_with_an_impossible_date_only_switches_the_feature_off()
    {
        // The 31st of February cannot be turned into a date.
        var never = new JigsawEvent("Never", 5, new JigsawTime(31, 2, 2026, 0, 60), new());
        Session.Game.Host.Content.Register(JigsawConfigAsset.Key, new JigsawConfigAsset(new JigsawConfig { Events = [never] }));
        // A second controller is started by hand after the calendar was replaced, as the game's
        // own has long been running.
        var jigsaw = new QivJigsawController();
        Session.Game.Finish(DependencyManager.TryStart(jigsaw, "jigsaw"));
        Assert.False(jigsaw.IsEventTimerActive);
        // False is expected here: the feature stays off, but the fault must still be reported to
        // the session.
        Assert.False(Session.EndsWell());
    }

    private static int Count(NumoraInventory item) => DependencyProvider.Get<InventoryManager>().GetCountForItem(item);

    private void OpenJigsaw()
    {
        ScreenManager.OpenScreen<JigsawScreen>();
        Do("wait 2");
    }

    /// <summary>
    /// The popup opens by itself, so it is awaited before the tap. Tests that need a started event
    /// begin with this.
    /// </summary>
    private void StartEvent()
    {
        AwaitPopup<JigsawStartPopup>();
        Do("tap Start", "wait 2");
    }

    /// <summary>
    /// Turns down the offer that follows the claim, then waits until the reward has been paid out.
    /// </summary>
    private void Claim() => Do("tap Claim", "wait 4", "tap \"No, thanks\"", "wait 6");
}
