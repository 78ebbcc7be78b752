/*
 * Checks that the extra coins of a mystery box are paid once for one video, whether the popup
 * stays open or is closed while the video runs. The test holds the video open with a task of its
 * own and ends it when it chooses.
 */
using Numora.Economy;
using Numora.Grants.Boxes;
using Tolvane.Items;
using Tolvane.Screens;

namespace Numora.Tests.Rewards;

public sealed class BoxFilmTests : LevelRun
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_box_is_multiplied_once_though_it_may_close_during_the_film(bool closes)
    {
        var film = new TaskCompletionSource();
        (Ads.HasVideos, Ads.Showing) = (true, film.Task);
        var coins = Coins;
        var popup = Game.Finish(ScreenManager.OpenPopupAsync<MysteryBoxGrantPopup>(
            new MysteryBoxGrantPopupData(default, "test", [new InventoryGrantItem(10, NumoraInventory.Coins)])))!.Screen;
        Game.AdvanceUntil(() => popup.W2eUI is { Node.ActiveSelf: true, Alpha: 1 });
        Game.Tap("6x Reward");
        if (closes)
            popup.Close();
        Game.Advance(1);
        film.SetResult();
        Game.Advance(0.5);
        // A second tap after the reward must bring neither another video nor more coins.
        if (!closes)
            Game.Tap("6x Reward");
        Game.AdvanceUntil(() => !ScreenManager.IsAnyPopupOpen());
        // Sixfold of 10 is 60, of which 50 is the extra.
        Assert.Equal((coins + 50, 1), (Coins, Ads.Videos));
    }
}
