/*
 * Tests the popup that presents other games: its carousel, its film and the pages its pictures
 * lead to. Open waits until the adwall is active, opens the popup and keeps it in _popup, on which
 * Current and Drag depend, so Open has to come first. Addresses are not visited but recorded by
 * the headless desktop, and media come from the local backend.
 */
using System.Numerics;
using Engine.Hosting;
using Engine.Hosting.Headless;
using Numora.CrossPromotion;
using Tolvane.CrossPromotion;
using Tolvane.CrossPromotion.Films;
using Tolvane.Network;
using Tolvane.Network.Local;
using Tolvane.Screens;

namespace Numora.Tests.CrossPromotion;

public sealed class AdwallPopupTests : RunningGame
{
    private AdwallPopup? _popup;

    protected override ServiceSettings Services => new() { OtherGames = "on" };

    private string? Current => _popup!.CarouselManager.CurrentCarouselItem?.GameId;

    [Fact]
    public void The_carousel_moves_on_by_itself_until_somebody_drags_it()
    {
        Open();
        Assert.Equal("lanterns", Current);
        // Nobody touches the carousel here. In 25.5 seconds it moves by itself from lanterns to
        // pebbles.
        for (var swipe = 0; swipe < 5; swipe++)
            Game.Advance(5);
        Game.Advance(0.5);
        Assert.Equal("pebbles", Current);

        // Each drag starts where the last one ended, so the order matters. A drag of 40 is too
        // short and changes nothing, 60 moves to the neighbour in either direction, and 700 ends
        // on the same game as 60 would.
        foreach (var (way, expected) in new[] { (-40, "pebbles"), (-60, "lanterns"), (60, "pebbles"), (-700, "lanterns") })
        {
            Drag(way);
            Assert.Equal(expected, Current);
        }

        // After a drag the carousel no longer moves by itself, so the same game is still there 12
        // seconds later.
        Game.Advance(12);
        Assert.Equal("lanterns", Current);
    }

    [Fact]
    public void The_film_plays_and_every_game_leads_to_its_page()
    {
        Open();
        var film = _popup!.AdwallVideoContainer;
        Game.AdvanceUntil(() => film.Screen.Texture != null);
        var first = film.Screen.Texture;
        Game.Advance(0.5);
        // A new picture of the film arrives as another texture object, so a different reference
        // shows that it is playing.
        Assert.NotSame(first, film.Screen.Texture);

        Game.Tap(_popup.CarouselManager.Images[0].Node);
        Game.Tap(film.Node);
        Game.Tap(_popup.GameIconHolder.GameIconRow.Content.Children[1]);
        // The first picture and the film lead to the same game, the second icon to another.
        Assert.Equal(
            ["https://example.com/lantern-lines", "https://example.com/lantern-lines", "https://example.com/harbour-knots"],
            ((NoDesktop)Game.Host.Desktop).OpenedAddresses);
        _popup.Close();
        Settle();
        // Closing the popup also gives up the preloaded films.
        Assert.Null(AdwallVideoPreloader.Find("knots"));
    }

    [Fact]
    public void A_broken_film_gives_way_to_the_icon_also_the_next_time()
    {
        Game.AdvanceUntil(Get<AdwallManager>().IsAdwallActive);
        // The link now points to a picture, which cannot be played as a film. It is replaced after
        // the adwall is active, when the game's details exist, and before the popup opens.
        Get<AdwallManager>().GetGameDetail("lanterns")!.Assets.VideoLink = LocalBackend.Url("Xpromo/knots/phone.png?broken").AbsoluteUri;
        AdwallVideoPreloader.Preload("none", LocalBackend.Url("nothing").AbsoluteUri);
        Open();
        Game.AdvanceUntil(() => _popup!.AdwallVideoContainer.FallbackImage.Node.ActiveSelf);
        _popup!.Close();
        Settle();
        Open();
        // No waiting this time: a film already known as broken must show the icon as soon as the
        // popup is open.
        Assert.True(_popup!.AdwallVideoContainer.FallbackImage.Node.ActiveSelf);
        // Takes the reported failures and accepts those about preloading, which this test causes
        // on purpose.
        Assert.All(TakeFailures(), failure => Assert.Contains("Failed to preload video", failure));
    }

    private void Open()
    {
        Game.AdvanceUntil(Get<AdwallManager>().IsAdwallActive);
        _popup = (AdwallPopup)Game.Finish(ScreenManager.OpenPopupAsync<AdwallPopup>(new ZumScreenData()))!.Screen;
        Game.AdvanceUntil(() => _popup.IsIntroCompleted);
    }

    /// <summary>
    /// Drags sideways from the middle of the carousel, to the left if negative, and gives it half a
    /// second to come to rest.
    /// </summary>
    private void Drag(float way)
    {
        var from = HeadlessGame.Centre(_popup!.CarouselManager.Node);
        Game.Drag(from, from + new Vector2(way, 0));
        Game.Advance(0.5);
    }
}
