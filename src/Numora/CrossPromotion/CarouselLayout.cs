/*
 * Builds the carousel's nodes: a strip across the content with three cards and a row for the dots.
 * The cards start empty and lie on one another; CarouselManager fills and places them once it is
 * initialized. Clicks on a card or its button go to the container's handler, which passes the
 * game's id on.
 */
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;

namespace Numora.CrossPromotion;

/// <summary>Three cards in a row, of which the middle one shows whole, and the dots below them.</summary>
internal static class CarouselLayout
{
    /// <summary>
    /// Wider than a page of 900, yet cards do not overlap: a neighbour is shrunk to 0.9, so it
    /// starts at 900 - 423 = 477, while the middle card ends at 470.
    /// </summary>
    private const float CardWidth = 940;
    private const float CardHeight = 672;
    private const float PictureWidth = 912;
    private const float PictureHeight = 496;
    private const float PictureRadius = 42;
    /// <summary>Wide windows show the neighbours whole.</summary>
    private const float Beside = 440;
    private const float DotsY = 378;

    public static CarouselManager Make(Node content, float y, float wideY)
    {
        var node = new Node("Carousel", content);
        // y and wideY name the strip's middle, but TopStrip takes its upper edge: 740 becomes 740
        // - 336 = 404.
        node.Rect.TopStrip(y - CardHeight / 2, CardHeight).Wide((rect, _) => rect.TopStrip(wideY - CardHeight / 2, CardHeight));
        node.Add<HitArea>();
        node.Add(new RectMask { CoversSides = true, Padding = Beside });
        var dots = new Node("Dots", node);
        // 378 below the middle is 42 below the cards' lower edge at 336.
        dots.Rect.Centre(0, -DotsY, CardWidth, 30);
        dots.Add<HorizontalGroup>(group => (group.Spacing, group.ChildAlignment) = (20, Alignment.MiddleCentre));
        // Exactly three, since CarouselManager shows the middle page and one on each side, each on
        // a card of its own.
        return node.Add(new CarouselManager { Images = [MakeCard(node), MakeCard(node), MakeCard(node)], DotsContainer = dots });
    }

    private static CarouselImageContainer MakeCard(Node parent)
    {
        var place = new Node("Game", parent);
        place.Rect.Centre(0, 0, CardWidth, CardHeight);
        // This group fades the whole card. The one on the words fades only name, line and button,
        // so picture and icon stay visible on the neighbours.
        var whole = place.Add<CanvasGroup>();
        var card = Surfaces.Part(place, Parts.StoreCard, 0, CardHeight / 2, CardWidth, CardHeight, catches: true).Node;
        var frame = new Node("Picture", card);
        // Leaves 14 at the top, as at the sides, where (940 - 912) / 2 = 14.
        frame.Rect.Top(0, 14 + PictureHeight / 2, PictureWidth, PictureHeight);
        frame.Add<RectMask>(mask => mask.Radius = PictureRadius);
        // The container later fits its height to the sprite's proportions, and the frame cuts off
        // what is too much: a sprite of 1000 x 800 becomes 912 x 729.6, of which 496 show.
        var picture = new Node("Image", frame);
        picture.Rect.Centre(0, 0, PictureWidth, PictureHeight);
        var words = Node.Filling("Words", card);
        var container = place.Add(new CarouselImageContainer
        {
            Image = AdwallLayout.Picture(picture),
            Icon = Surfaces.Art(card, "app-icon", -386, 584, 104),
            GameName = Texts.FromLeft(words, "", Lettering.Display(50), 160, 562, 520).Raw(),
            Line = Texts.FromLeft(words, "", Lettering.Text(38, Theme.Style.Colour.InkSoft), 160, 615, 520),
            Card = whole,
            Words = words.Add<CanvasGroup>(group => group.ShowsDisabled = false),
            Button = AdwallLayout.Whole(card),
        });
        container.Button.DoOnClick += container.OnGameClicked;
        AdwallLayout.AddView(words, 340, 588).DoOnClick += container.OnGameClicked;
        return container;
    }
}
