/*
 * Plays duels on the headless game against a bot that follows a script. Begin opens the gameplay
 * screen with a bot whose moves and lost lives come at given times; the test then acts for the
 * player by filling the board, spoiling it or tapping, and reads the outcome from the open season
 * through Result. Begin marks the duel as playing by itself and so spends no ticket. The tests
 * about tickets go through StartNewBattleModeGame instead, which searches and pays as the game
 * does.
 */
using Engine.Hosting.Headless;
using Numora.Board;
using Numora.Constants;
using Numora.Duels;
using Numora.Duels.Match;
using Numora.Duels.Opponents;
using Numora.Duels.Results;
using Numora.Economy;
using Numora.Home;
using Numora.Play.Hints;
using Tolvane.Core;
using Tolvane.House;
using Tolvane.Players;
using Tolvane.Profiles;
using Tolvane.Screens;

namespace Numora.Tests.Duels;

/// <summary>Duels on the real board, against opponents whose every step a test decides.</summary>
public sealed class DuelTests : LevelRun
{
    /// <summary>
    /// A move time far beyond what the tests play through. As the bot finishes with its last move,
    /// a script that ends in this value leaves the end to the player or to lost lives.
    /// </summary>
    private const float Never = 5000;

    private static BattleModeFeature Duels => DependencyProvider.TryGetInstance<BattleModeFeature>()!;

    private static BattleModeSeasonData Season => Duels.Progress.OpenSeason();

    private static BattleModeGameplayScreen Duel => (BattleModeGameplayScreen)Screen;

    /// <summary>
    /// Each read opens the season anew, so after a change of month the counts are those of the new
    /// season.
    /// </summary>
    private static (int Wins, int Losses, bool IsPlaying) Result => (Season.Wins, Season.Losses, Duels.GetIsBattleModePlaying());

    [Theory]
    [InlineData("You solved it first!", true)]
    [InlineData("Your opponent ran out of lives!", true)]
    [InlineData("Your opponent finished first!", false)]
    [InlineData("You ran out of lives!", false)]
    public void Every_end_says_why_and_counts_once(string reason, bool isWon)
    {
        // A streak of 2 tells the two ends apart afterwards: a win makes it 3 and a loss makes it
        // 0.
        Duels.Progress.SetCurrentWinStreak(2);
        // The text picks the script. With "finished" the bot's only move comes at 2 and ends the
        // duel; with the opponent out of lives, three losses at 1, 1 and 2 use up all it has. In
        // the other cases the bot does nothing, and the player's own acts below decide.
        Begin(moves: [reason.Contains("finished") ? 2 : Never], losses: reason.StartsWith("Your opponent ran", StringComparison.Ordinal) ? [1, 1, 2] : []);
        if (reason.StartsWith("You solved", StringComparison.Ordinal))
            Place();
        for (var i = 0; i < 3 && reason == "You ran out of lives!"; i++)
            LoseLife();
        Game.AdvanceUntil(() => Game.Shows(reason));
        Assert.Equal(isWon ? (1, 0, false) : (0, 1, false), Result);
        Assert.Equal(isWon ? (25, 3) : (0, 0), (Duels.GetCurrentPoints(), Duels.Progress.Data.CurrentWinStreak));
        Game.AdvanceUntil(() => ScreenManager.IsPopupOpen(typeof(GameOverOutroPopup)));
        Game.Advance(3);
        Game.Tap("Continue");
        Game.Advance(4);
        Assert.True(Game.Shows("Home"));
    }

    /// <summary>The solved board is announced a frame after its last tile.</summary>
    [Fact]
    public void Who_has_placed_the_last_tile_has_won()
    {
        Begin(moves: [Never]);
        var bus = DependencyProvider.TryGetInstance<SignalBus>()!;
        // Both times come from the same real-time clock, so their difference is the delay between
        // the last tile and the end of the duel.
        var (lastTile, end) = (0.0, 0.0);
        bus.Register<BattleModeOpponentLossSignal>(_ => end = Game.Time.Realtime);
        // Whoever fails at hearing of the solved board does not cost the player the duel.
        bus.Register<LevelCompleteSignal>(_ => throw new InvalidOperationException());
        // Claims the opponent's win at the very change that completes the board, which is the
        // closest race there can be. The player must still get the duel.
        bus.Register<CellStateChangedSignal>(_ =>
        {
            if (!Board.Verifier.IsLevelComplete())
                return;

            lastTile = Game.Time.Realtime;
            bus.Fire(new BattleModeOpponentWonSignal(default));
        });
        Place();
        Game.Advance(1);
        // A claim that comes after the end must not add a loss to the win already counted.
        bus.Fire(new BattleModeOpponentWonSignal(default));
        Assert.Equal((1, 0, false), Result);
        // One and a half frames leave room for a delay of one frame but not of two.
        Assert.InRange(end - lastTile, 0, 1.5 * HeadlessGame.FrameSeconds);
    }

    [Theory]
    [InlineData("IT", true)]
    [InlineData("ZZ", false)]
    public void Both_flags_are_seen_or_none(string country, bool areSeen)
    {
        // The opponent is from CA in each case, so only the player's code varies. With ZZ the
        // opponent's flag must be hidden too, though its own code is a good one.
        DependencyProvider.TryGetInstance<DeviceDetails>()!.SetCountryCode(country);
        Game.Advance(1);
        Begin(moves: [Never]);
        Assert.Equal((areSeen, areSeen), (Duel.UiManager.Player.Flag.Node.ActiveSelf, Duel.UiManager.Opponent.Flag.Node.ActiveSelf));
    }

    [Fact]
    public void Reset_gives_the_tiles_back_and_nothing_else()
    {
        Begin(moves: [Never]);
        Place(3);
        Misplace();
        Game.Advance(1);
        var time = Duel.UiManager.TimerText.Text;
        Game.Tap("Controls/reset");
        Game.Advance(1);
        Assert.Equal(Duel.TotalElements, Duel.CurrentElements);
        Assert.StartsWith("0/", Duel.UiManager.Player.Score.Text);
        // Without this check the next one would prove nothing, since a clock still at 00:00 passes
        // it even if the reset sets it to zero. Comparing as text works because the minutes and
        // seconds have a fixed width.
        Assert.NotEqual("00:00", time);
        Assert.True(string.CompareOrdinal(Duel.UiManager.TimerText.Text, time) >= 0);
        for (var i = 0; i < 3; i++)
            LoseLife();
        Assert.Equal((0, 1, false), Result);
    }

    [Fact]
    public void An_opponent_plays_on_while_the_window_is_minimised_and_is_seen_to_do_so()
    {
        // Three moves fall within the 30 seconds of the minimised window, and the fourth keeps the
        // duel from ending.
        Begin(moves: [10, 11, 12, Never]);
        Game.Advance(1);
        Game.Minimise(30);
        var seen = new List<string>();
        for (var frame = 0; frame < 120; frame++)
        {
            Game.Step();
            // Read after each frame. Distinct keeps the order of first sight, so a score that
            // jumps from 0 straight to 3 fails the test.
            seen.Add(Duel.UiManager.Opponent.Score.Text.Split('/')[0]);
        }

        Assert.Equal(["1", "2", "3"], seen.Distinct());
    }

    [Fact]
    public void A_duel_costs_one_ticket_however_often_play_is_pressed()
    {
        var tickets = Count(NumoraInventory.BattleModeTickets);
        Duels.Progress.SetCurrentWinStreak(2);
        Duels.StartNewBattleModeGame();
        // The second press comes while the first is still looking for an opponent, and must
        // neither pay nor count again.
        Duels.StartNewBattleModeGame();
        Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is BattleModeGameplayScreen, 40);
        Assert.Equal((tickets - 1, 1), (Count(NumoraInventory.BattleModeTickets), Season.TotalGamesPlayed));

        // Leaving for another screen in the middle of a duel is a loss, and it ends the streak of
        // 2.
        ScreenManager.OpenScreen<BattleModeScreen>();
        Game.Advance(1);
        Assert.Equal((0, 1, false), Result);
        Assert.Equal(0, Duels.Progress.Data.CurrentWinStreak);
    }

    [Fact]
    public void A_stray_tap_on_a_message_asks_before_it_leaves_a_duel()
    {
        var left = 0;
        var strip = HouseMessages.Find()!.Strip.Create(null);
        strip.Say(new HouseMessage("", "hint") { Open = () => left++ });
        Begin(moves: [Never]);
        // The tap brings up a question instead of running Open, so the counter has to stay at 0
        // until the duel is over. The same tap after the last tile runs it at once.
        strip.OnTapped();
        Game.AdvanceUntil(() => Game.Shows("Stay"));
        Game.Advance(1);
        Game.Tap("Stay");
        Game.Advance(1);
        Place();
        Game.Advance(1);
        Assert.Equal(0, left);
        strip.OnTapped();
        Assert.Equal(1, left);
    }

    [Fact]
    public void A_duel_that_cannot_start_gives_its_ticket_back()
    {
        var tickets = Count(NumoraInventory.BattleModeTickets);
        // An empty catalogue has no level to offer, so the start fails after the search has begun.
        Game.Host.Content.Register(GameConstants.BATTLEMODE_CATALOGUE, new LevelCatalogue());
        Duels.StartNewBattleModeGame();
        Game.AdvanceUntil(() => Game.Shows("Your ticket is back"), 40);
        Game.Advance(1);
        Assert.False(ScreenManager.IsAnyPopupOpen());
        Assert.Equal((tickets, 0, false), (Count(NumoraInventory.BattleModeTickets), Season.TotalGamesPlayed, Duels.GetIsBattleModePlaying()));
    }

    [Fact]
    public void A_duel_over_the_end_of_a_month_counts_in_the_new_one()
    {
        // Ten seconds before the month ends, in the game's own offset, so that the ten seconds
        // played below carry the duel into April.
        Game.SkipTo(new DateTimeOffset(2026, 3, 31, 23, 59, 50, Game.Time.Now.Offset));
        Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is HomeScreen { IsIntroCompleted: true });
        Duels.Progress.OpenSeason();
        // Set after the March season is opened, so it belongs to March. The win in April must
        // start from the bottom league and not from Gold3 with 100 points.
        Duels.Progress.SetStanding(new BattleModeGameOverResult(BattleModeLeague.Gold3, 100));
        Begin(moves: [Never]);
        Game.Advance(10);
        Place();
        Game.Advance(1);
        Assert.Equal((1, 0, false), Result);
        Assert.Equal(new BattleModeGameOverResult(BattleModeLeague.Bronze1, 30), Duels.Progress.Standing);
    }

    /// <summary>Completes the board with a number that is wrong.</summary>
    private static void LoseLife()
    {
        var (cells, solution) = (Board.GridController.InputCells, new Solution(Board.Level));
        cells.ForEach(cell => cell.SetValue(solution[cell]));
        // Spoils one cell of a board that is otherwise solved. Only this cell reports an update,
        // as a move by the user, and by then the board is full.
        cells[0].SetValue("998");
        cells[0].OnCellUpdated(new ActionMetaData(ActionSource.UserInput, ActionType.MoveFromRackToEmptyCell));
    }

    /// <summary>
    /// Needs a loaded game and returns once the duel can be played. Without losses the bot keeps
    /// all its lives.
    /// </summary>
    private void Begin(float[] moves, float[]? losses = null)
    {
        Duels.Progress.OpenSeason();
        // Set by hand because the screen is opened directly, past the start that would otherwise
        // do it.
        Duels.Progress.Change(data => data.IsBattleModePlaying = true);
        var opponent = new BattleModeOpponentData(new PlayerProfile("QuietQuokka", "CA", IsFromPlayerCountry: false), Duels.GetCurrentLeague());
        var bot = new BotBattleModeOppManager(opponent, new BotSchedule(3, moves, losses ?? []));
        Game.Finish(ScreenManager.OpenScreenAsync<BattleModeGameplayScreen>(new BattleModeGameplayScreenData(0, "Player", bot)));
        // The screen is on top before its board exists and while touches are still blocked, so a
        // move made earlier would miss.
        Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is BattleModeGameplayScreen { Board: not null, TouchAvoider.ActiveSelf: false });
    }
}
