/*
 * Checks which destinations the strip offers as the player moves through the game. One test walks
 * from the start to the trophies, the duel screen and the search for an opponent, and reads the
 * offers again at each stop.
 */
using Numora.Board;
using Numora.Breaks;
using Numora.Duels;
using Numora.Duels.Match;
using Numora.Trophies;
using Tolvane.Screens;

namespace Numora.Tests.Breaks;

/// <summary>What the strip says follows the player.</summary>
public sealed class StripPlaceTests : RunningGame
{
    /// <summary>
    /// Keeps the messages that lead somewhere and are open at this moment, in the order of the
    /// asset. It is worked out at each read, so it follows the current screen.
    /// </summary>
    private static string[] Doors => [.. HouseMessageList.Asset.ForStrip.Where(message => message.Open != null && message.IsOpen()).Select(message => message.Text)];

    [Fact]
    public void It_leads_neither_to_where_the_player_is_nor_out_of_a_duel()
    {
        Get<PlayerProgressManager>().SetLevelIndex(50, LevelMode.Relax);
        Assert.Equal(["Try today’s daily challenge", "Play a quick duel", "See your trophies"], Doors);

        Game.Finish(ScreenManager.OpenPopupAsync<CollectionScreen>());
        Settle();
        Assert.DoesNotContain("See your trophies", Doors);

        Game.Finish(ScreenManager.OpenScreenAsync<BattleModeScreen>());
        Settle();
        Assert.DoesNotContain("Play a quick duel", Doors);
        Assert.Contains("See your trophies", Doors);

        Get<BattleModeFeature>().StartNewBattleModeGame();
        Game.AdvanceUntil(() => ScreenManager.IsPopupOpen(typeof(MatchmakingScreen)));
        // While an opponent is being sought, no offer may lead away.
        Assert.Empty(Doors);
    }
}
