/*
 * Checks what the hint and the pick-hint cost and how they are paid: first with an owned item,
 * then coins, then a video, and otherwise nothing is spent. OpenWith sets the purse and opens a
 * level, the tests tap the helper, and the outcome is read from inventory, coins, videos shown and
 * cells filled. The later tests cover interruptions, where a price must be returned or an earned
 * item kept.
 */
using Numora.Board;
using Numora.Economy;
using Numora.Play.Powerups;
using Numora.Quests;
using Tolvane.Core;

namespace Numora.Tests.Play;

/// <summary>What a helper costs, in the order in which the player can pay.</summary>
public sealed class PowerupTests : LevelRun
{
    private const int VideoLevel = 1;
    private const int LevelWithoutVideo = 2;

    private static BasePowerup Hint => Screen.HintPowerUp;

    private static PickHintPowerup PickHint => Screen.PickHintPowerUp;

    /// <summary>
    /// Counts cells filled by a helper; tiles laid by hand leave powerupUsedValue empty.
    /// </summary>
    private static int Filled => Board.GridController.InputCells.Count(cell => cell.powerupUsedValue.Length > 0);

    private static int VideosLeft => DependencyProvider.TryGetInstance<QivRefillingW2EManager>()!
        .GetRefillingW2EFeature(QivRefillingW2EFeatures.HintGameboard).GetRemainingCount();

    /// <param name="look">What the button shows: "count", "price" or "video".</param>
    /// <param name="paidWith">"item", "coins", "video", or "store" where nothing is paid.</param>
    [Theory]
    [InlineData(1, 500, LevelWithoutVideo, "count", "item")]
    [InlineData(0, 100, LevelWithoutVideo, "price", "coins")]
    [InlineData(0, 100, VideoLevel, "price", "coins")]
    [InlineData(0, 99, VideoLevel, "video", "video")]
    [InlineData(0, 99, LevelWithoutVideo, "price", "store")]
    public void A_hint_takes_an_item_then_coins_then_a_video(int items, int coins, int level, string look, string paidWith)
    {
        Ads.HasVideos = true;
        OpenWith(items, coins, level);
        Assert.Equal(look, LookOf(Hint));
        Tracks.Rows.Clear();
        Game.Tap("Controls/hint");
        Game.Advance(3);

        // The expected loss of items, coins and videos, of which at most one is not zero. A hint
        // costs 100 coins, so 100 are enough and 99 lead to the video, or to the store where the
        // level offers none.
        var spent = (paidWith == "item" ? 1 : 0, paidWith == "coins" ? 100 : 0, paidWith == "video" ? 1 : 0);
        Assert.Equal(spent, (items - Count(NumoraInventory.HintPowerUp), coins - Coins, Ads.Videos));
        Assert.Equal(paidWith == "store" ? 0 : 1, Filled);
        Assert.Equal(paidWith != "store", Tracks.Rows.Exists(row => row.Contains("powerup_use click", StringComparison.Ordinal)));
        Assert.Equal(5 - Ads.Videos, VideosLeft);
    }

    [Fact]
    public void A_won_discount_is_for_its_own_helper()
    {
        var ladder = DependencyProvider.Get<VureRivuroFeatureController>();
        Player.SetLevelIndex(ladder.UnlockLevel, LevelMode.Relax);
        Own(NumoraInventory.PickHintPowerUp, 0);
        ladder.GrantHintPowerUpDiscount(15, 50);
        OpenWith(0, 0, LevelWithoutVideo);
        // Half off 100 is 50, while the pick-hint keeps its full price of 150.
        Assert.Equal(("50", "150"), (Hint.Look.Cost.Text, PickHint.Look.Cost.Text));

        ladder.GrantPickHintPowerUpDiscount(15, 30);
        // The pick-hint now costs 150 less 30 percent, which is 105. The purse holds both prices
        // exactly, so a discount missing or applied to the wrong helper would leave another sum.
        OpenWith(0, 50 + 105, LevelWithoutVideo);
        Game.Tap("Controls/hint");
        Game.Advance(3);
        Assert.Equal(105, Coins);
        Game.Tap("Controls/pick-hint");
        // Buying puts the pick-hint into the inventory; it is used up when a cell has been chosen.
        Assert.Equal((0, 1), (Coins, Count(NumoraInventory.PickHintPowerUp)));
    }

    [Fact]
    public void Two_presses_in_a_row_are_one_hint()
    {
        OpenWith(3, 0, 12);
        Game.Tap("Controls/hint");
        Game.Tap("Controls/hint");
        Game.Advance(3);
        Assert.Equal((2, 1), (Count(NumoraInventory.HintPowerUp), Filled));
    }

    [Fact]
    public void A_level_offers_one_video()
    {
        Ads.HasVideos = true;
        OpenWith(0, 0, VideoLevel);
        Game.Tap("Controls/hint");
        Game.Advance(3);
        // The player still has no coins, yet the button goes back to the price because this
        // level's video has been used.
        Assert.Equal("price", LookOf(Hint));
    }

    [Theory]
    [InlineData("Controls/hint", "stays", 0, 1)]
    [InlineData("Controls/hint", "solves", 1, 0)]
    [InlineData("Controls/hint", "leaves", 1, 0)]
    [InlineData("Controls/pick-hint", "solves", 1, 0)]
    [InlineData("Controls/pick-hint", "leaves", 1, 0)]
    public void What_a_slow_film_has_earned_is_never_lost_and_never_doubled(string helper, string player, int kept, int filled)
    {
        // The film ends when the test completes this task, which leaves time to solve or leave the
        // level while it runs.
        var film = new TaskCompletionSource();
        (Ads.HasVideos, Ads.Showing) = (true, film.Task);
        OpenWith(0, 0, VideoLevel);
        Own(NumoraInventory.PickHintPowerUp, 0);
        // Held on to because the player may leave, and the cells to be counted are those of this
        // board.
        var board = Board;
        Game.Tap(helper);
        Game.Tap(helper);
        if (player == "solves")
            Place();
        else if (player == "leaves")
            Game.Press(Engine.Input.Key.Escape);
        Game.Advance(1.5);
        film.SetResult();
        Game.Advance(3);

        var item = helper == "Controls/hint" ? NumoraInventory.HintPowerUp : NumoraInventory.PickHintPowerUp;
        // Two taps show one film. If the player stays, the hint is laid and no item is left over;
        // if the board is solved or left meanwhile, the item waits in the inventory instead.
        Assert.Equal((1, kept, filled), (Ads.Videos, Count(item), board.GridController.InputCells.Count(cell => cell.powerupUsedValue.Length > 0)));
        Assert.Equal(4, VideosLeft);
    }

    [Fact]
    public void Without_a_video_nothing_is_spent()
    {
        OpenWith(0, 0, VideoLevel);
        Game.Tap("Controls/hint");
        Game.Advance(1);
        Assert.True(Game.Shows("Ads Not Available!"));
        // All five videos remain, so an attempt without a film does not use one up.
        Assert.Equal((0, 5), (Filled, VideosLeft));
    }

    [Fact]
    public void A_hint_that_cannot_be_placed_gives_its_price_back()
    {
        OpenWith(0, 110, 12);
        // The tiles are gone, as a damaged board could have it.
        while (Board.RackController.GetCurrentRackElementsCount() > 0)
            Board.RackController.RemoveDraggableTileWithTileId(int.Parse(Board.RackController.ToString().Split(':')[0]));
        Game.Tap("Controls/hint");
        Game.Advance(3);
        // The hint costs 100 of the 110 coins, so the full sum means that the price came back.
        Assert.Equal((110, 0), (Coins, Filled));
        Assert.False(Screen.TouchAvoider.ActiveSelf);
        Game.Errors.Clear();
    }

    [Fact]
    public void A_chosen_cell_is_filled_and_only_then_paid()
    {
        OpenWith(0, 170, 12);
        Own(NumoraInventory.PickHintPowerUp, 0);
        Game.Tap("Controls/pick-hint");
        Game.Advance(0.5);
        Assert.True(PickHint.IsChoosing);
        Game.Press(Engine.Input.Key.Escape);
        Game.Advance(0.5);
        // 170 less 150 leaves 20. Escape ends the choice without refunding the coins; the bought
        // item stays for the next try.
        Assert.Equal((20, 1), (Coins, Count(NumoraInventory.PickHintPowerUp)));

        Game.Tap("Controls/pick-hint");
        Game.Advance(0.5);
        var cell = Board.GridController.InputCellViews[^1];
        Game.Tap(cell.Node);
        Game.Advance(3);
        Assert.True(cell.IsPowerUpUsedCell);
        // The second try takes that item, so the coins stay at 20, and the item goes once the cell
        // is filled.
        Assert.Equal((20, 0, false), (Coins, Count(NumoraInventory.PickHintPowerUp), PickHint.IsChoosing));
    }

    private static string LookOf(BasePowerup powerup) =>
        powerup.Look.Price.ActiveSelf ? "price" : powerup.Look.Video.ActiveSelf ? "video" : "count";

    private void OpenWith(int items, int coins, int level)
    {
        // The purse is filled before the level opens, so the buttons show the right price from the
        // start.
        Own(NumoraInventory.HintPowerUp, items);
        Own(NumoraInventory.Coins, coins);
        Open(LevelMode.Relax, level);
        // A press that follows the way here too closely is not meant.
        Game.Advance(1);
    }
}
