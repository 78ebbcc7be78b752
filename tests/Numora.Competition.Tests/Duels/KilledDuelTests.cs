/*
 * Kills the game at random moments of play and checks that nothing the player owns is lost or
 * counted twice. Play lets GoOn react to whatever screen is on top until a random time is over,
 * then Kill restarts the game and Account is compared with its value from before. Going back to
 * the duel screen must then settle a duel that was cut off. Everything is looked up again at each
 * read, because a restart replaces the running game's objects.
 */
using Numora.Duels;
using Numora.Duels.Match;
using Numora.Duels.Results;
using Numora.Economy;
using Numora.Quests;
using Numora.Screens;
using Playtest;
using Tests.Shared;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Screens;

namespace Numora.Tests.Duels;

/// <summary>Ends the game at random moments of duel after duel, from the search to the result. A sample runs each time.</summary>
public sealed class KilledDuelTests() : PlayedGame("killed-duels")
{
    /// <summary>
    /// The stock is filled up once, so tickets left and duels played must add up to this number
    /// after every kill.
    /// </summary>
    private const int Tickets = 500;
    private const double LongestRun = 45;

    /// <summary>
    /// The fixed seed draws the same numbers in each run, so a failure can be repeated.
    /// </summary>
    private readonly Random _random = new(5);

    private static BattleModeFeature Duels => DependencyProvider.Get<BattleModeFeature>();

    private static BattleModeSeasonData Season => Duels.Progress.OpenSeason();

    private static int TicketsLeft => DependencyProvider.Get<InventoryManager>().GetCountForItem(NumoraInventory.BattleModeTickets);

    /// <summary>All that a player would miss.</summary>
    private static object Account => (
        TicketsLeft, Season.TotalGamesPlayed, Season.Wins, Season.Losses, Duels.Progress.Standing, Duels.GetHighestWinStreak(),
        Duels.GetIsBattleModePlaying(), QuestReport.Find(QivQuestType.NumberOfDuels)?.CurrentProgress);

    [Fact]
    public void A_game_killed_at_any_moment_of_a_duel_knows_ticket_points_and_season()
    {
        Start("2026-03-20 10:00");
        // Adds just the difference, so the stock is exactly 500 whatever the game began with.
        DependencyProvider.Get<InventoryManager>().AddToInventory(NumoraInventory.BattleModeTickets, Tickets - TicketsLeft, "test");
        for (var kill = 0; kill < LongCheck.Count(4, 100); kill++)
        {
            ScreenManager.OpenScreen<BattleModeScreen>();
            Session.Wait(1);
            Play(_random.NextDouble() * LongestRun);
            var account = Account;
            Kill();
            Assert.Equal(account, Account);

            ScreenManager.OpenScreen<BattleModeScreen>();
            Session.Wait(1);
            // Each duel played has ended as a win or a loss and has cost one ticket: after 7
            // duels, wins and losses make 7 and 493 tickets are left. The flag must be down too,
            // since the cut-off duel has been settled.
            Assert.Equal(
                (Season.TotalGamesPlayed, Tickets - Season.TotalGamesPlayed, false),
                (Season.Wins + Season.Losses, TicketsLeft, Duels.GetIsBattleModePlaying()));
        }

        Assert.True(Session.EndsWell());
    }

    [Fact]
    public void The_end_of_a_season_is_told_once_though_the_game_is_killed_meanwhile()
    {
        Start("2026-04-01 09:00");
        Do("popup BattleModeSeasonEndPopup");
        Kill();
        // Read after the restart, so it shows that the time of the popup was already saved when
        // the game died.
        Assert.NotEqual(0, Duels.GetLastBattleModeSeasonEndPopupSeenTimeStamp());
        Assert.True(Session.EndsWell());
    }

    private void Start(string date)
    {
        Do("size 118 256", "levels 60", $"date {date}");
        AwaitStart();
    }

    private void AwaitStart()
    {
        Session.AwaitStart();
        // Has to be done after each start, as a restarted game brings its own ads manager.
        DependencyProvider.ReplaceInstance<AdsManager>(new PretendedAds());
    }

    private void Kill()
    {
        Session.Kill();
        AwaitStart();
    }

    /// <summary>Duel after duel, until the time is over.</summary>
    private void Play(double seconds)
    {
        for (var end = Session.Game.Time.Realtime + seconds; Session.Game.Time.Realtime < end; Session.Wait(_random.NextDouble()))
            GoOn();
    }

    private void GoOn()
    {
        // Each duel screen is handled only once it takes input. One that is still opening or
        // animating matches no case, nothing happens, and the next round looks again.
        switch (ScreenManager.GetTopScreenOrPopup())
        {
            case BattleModeScreen:
                Duels.StartNewBattleModeGame();
                break;
            case BattleModeGameplayScreen { Board: not null, TouchAvoider.ActiveSelf: false }:
                new BoardPlayer(Session.Game).Solve(_random.Next(20));
                break;
            case GameOverOutroPopup { TapToContinue.ActiveSelf: true } outro:
                outro.OnTap();
                break;
            case BattleModeGameOverScreen { ButtonsGroup.Interactable: true } result:
                result.OnPlayBtnClicked();
                break;
            case QuorrelPopup news:
                news.Close();
                break;
        }
    }
}
