/*
 * Presses the offer of coins for a film and reads the purse, the films left and the words on the
 * offer. Each test makes videos available, opens a level and builds the offer in the rack's tray
 * by hand. Films come back by the game's clock, which Advance and SkipTo move.
 */
using Numora.Board;
using Numora.Economy;
using Numora.Play.CoinOffer;
using Tolvane.Core;

namespace Numora.Tests.Play;

/// <summary>Ten films for coins beside the board, one back every twelve minutes.</summary>
public sealed class CoinOfferTests : LevelRun
{
    private static GameBoardW2ECoinManager Manager => DependencyProvider.Get<GameBoardW2ECoinManager>();

    [Fact]
    public void The_last_film_gives_coins_then_the_offer_waits()
    {
        Ads.HasVideos = true;
        Open(LevelMode.Relax, 12);
        // Nine of the ten are used up, so the next press takes the last.
        Manager.GbW2ECoinRefillingFeature!.Deduct(9);
        var offer = CoinOfferLayout.Make(Screen.GamePlayReferencesProvider.RackTray.Tray);
        Assert.Equal(("Free", 1f), (offer.TimerText.Text, offer.CanvasGroup.Alpha));

        var coins = Coins;
        offer.OnButtonClicked();
        Game.Advance(5);
        Assert.Equal((coins + 50, 0, 0.5f), (Coins, Manager.GetRemainingCount(), offer.CanvasGroup.Alpha));
        // Some seconds of the twelve minutes have passed; the last digit is left open, since it
        // depends on the frame in which the wait began.
        Assert.StartsWith("11m 5", offer.TimerText.Text, StringComparison.Ordinal);

        offer.OnButtonClicked();
        offer.OnButtonClicked();
        Game.Advance(1);
        Assert.True(Game.Shows("Next reward will unlock in 11m 5"));
        // Two quick presses may bring up only one message and no coins.
        Assert.Equal((coins + 50, 1), (Coins, Tracks.Rows.Count(row => row == "dialog jigsaw_w2e_toaster view")));

        // A long absence brings back several at once.
        Game.SkipTo(Game.Time.Now.AddMinutes(40));
        Game.Advance(2);
        // 40 minutes hold three whole spans of twelve, 36 in all, so three films are back.
        Assert.Equal((3, 1f, "Free"), (Manager.GetRemainingCount(), offer.CanvasGroup.Alpha, offer.TimerText.Text));
    }

    [Fact]
    public void The_purse_is_never_shown_smaller_than_it_was()
    {
        Ads.HasVideos = true;
        Open(LevelMode.Relax, 12);
        var offer = CoinOfferLayout.Make(Screen.GamePlayReferencesProvider.RackTray.Tray);
        for (var film = 0; film < 2; film++)
        {
            // What the purse would show with one reward missing, worked out anew because the first
            // film has raised the sum.
            var smaller = $"{Coins - GameBoardW2ECoinManager.RewardCount}";
            offer.OnButtonClicked();
            for (var frame = 0; frame < 300; frame++)
            {
                // Goes frame by frame, since a wrong sum might show for a single one.
                Game.Step();
                Assert.False(Game.Shows(smaller), $"Film {film}, frame {frame}");
            }
        }
    }
}
