/*
 * Builds the node tree of AdwallPopup and hands the popup the parts it fills later. The template
 * runs from top to bottom: title, own game, carousel, body with film and icons, and the button
 * back. It sets the popup's properties, which AdwallPopup.Initialize then relies on. Places are
 * given for a tall window first, and Wide adds the numbers for a wide one. Whole, AddView and
 * Picture are shared with CarouselLayout, so that cards behave alike in both.
 */
using Engine.Drawing;
using Engine.Input;
using Engine.Scene;
using Engine.Widgets;
using Numora.Chapters;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Numora.Screens.TopBars;
using Tolvane.Screens;
using Tolvane.UI.Buttons;

namespace Numora.CrossPromotion;

/// <summary>This game above, then the pictures of the others, a film, and a row of icons.</summary>
internal static class AdwallLayout
{
    private const float CardWidth = 1080;
    private const float CarouselY = 740;
    private const float BodyTop = 1160;
    private const float BodyBottom = 320;
    private const float FilmHeight = 752;
    private const float ViewMargin = 12;

    /// <summary>The film is shown smaller than the pictures.</summary>
    private const float FilmButtonWidth = 260;
    private const float IconRowHeight = 300;

    /// <summary>
    /// In a wide window this game shares the first row with the title, the pictures have the whole width, and the film stands
    /// beside the icons below them.
    /// </summary>
    private const float WideTitleWidth = 760;
    private const float WideOwnGame = 0.7f;
    private const float WideCarouselY = 500;
    private const float WideBodyTop = 910;
    private const float WideBodyHeight = 420;
    /// <summary>
    /// The film card's width once its height is brought from 752 down to 420 in proportion: 1080 *
    /// 420 / 752 is about 603.
    /// </summary>
    private const float WideFilmWidth = CardWidth * WideBodyHeight / FilmHeight;
    /// <summary>
    /// What the film takes from the left of a wide window, with a gap of 40: about 643. The icons
    /// and the back button are centred in the rest, which puts their middle half of this to the
    /// right of the window's middle.
    /// </summary>
    private const float WideBeside = WideFilmWidth + 40;
    private const float WideBackY = 1268;

    public static ITemplate Template => ScreenTemplate.Of<AdwallPopup>((popup, background, content) =>
    {
        Backdrop.Make(background, ChaptersProgressManager.ShownIndex, soft: true);
        Cards.Dim(background, 0);
        AddTitle(popup, content);
        AddOwnGame(popup, content);
        popup.CarouselManager = CarouselLayout.Make(content, CarouselY, WideCarouselY);
        AddBody(popup, content);
        var back = Buttons.Primary(content, "Back to game", 0, 0);
        back.Node.Rect.Bottom(0, 192, 780, 176).Wide(WideBeside / 2, WideBackY, 780, 120);
        back.IsDefault = back.IsWayOut = true;
        back.DoOnClick += popup.ClosePopup;
    });

    private static void AddTitle(AdwallPopup popup, Node content)
    {
        var row = new Node("Title", content);
        // In a wide window the row keeps to the left edge: with a frame of 2000 its middle is at
        // (760 - 2000) / 2 = -620, and half its width further left is -1000, the edge itself.
        row.Rect.Top(0, 108, 1000, 116)
            .Wide((rect, frame) => rect.Top((WideTitleWidth - frame) / 2, TopBarLayout.WideRow, WideTitleWidth, 116));
        var line = Plates.Line(row, 0, 60);
        // The row's place changes with the window's shape, and the line inside has to change its
        // alignment with it.
        row.Add(new ShapeFollower { Follow = stage => line.ChildAlignment = stage.IsWide ? Alignment.MiddleLeft : Alignment.MiddleCentre });
        // This drawing stays when the popup finds no logo to load.
        popup.LogoImage = Surfaces.Art(row, "maker-mark", 0, 58, 116);
        Plates.Keep(popup.LogoImage.Node, 116);
        Texts.Centred(row, "Our games", Lettering.Scene(72), 0, 58, 0);
    }

    private static void AddOwnGame(AdwallPopup popup, Node content)
    {
        var card = Surfaces.Part(content, Parts.StoreCard, 0, 288, CardWidth, 160).Node;
        // The card is scaled and not laid out anew, so its contents keep their numbers. Its shown
        // width is 1080 * 0.7 = 756, and the offset puts its right edge on the frame's: with 2000
        // the middle is at 622, and 622 + 378 = 1000.
        card.Rect.Wide((rect, frame) =>
        {
            rect.AnchoredPosition = new((frame - CardWidth * WideOwnGame) / 2, -TopBarLayout.WideRow);
            rect.Scale = WideOwnGame;
        });
        // Icon and name are defaults that AdwallPopup replaces only with what it can load.
        popup.GameLogo = Surfaces.Art(card, "app-icon", -445, 74, 116);
        popup.GameName = Texts.FromLeft(card, "Numora", Lettering.Display(50), 180, 52, 640).Raw();
        Texts.FromLeft(card, "The one you are playing", Lettering.Text(38, Theme.Style.Colour.InkSoft), 180, 104, 640);
        Surfaces.Part(card, new TickPart(Theme.Style.Colour.Jade, 0), 464, 74, 68, 68);
    }

    private static void AddBody(AdwallPopup popup, Node content)
    {
        var body = new Node("Body", content);
        // Below it 320 units stay free for the back button, whose top edge is at 192 + 176 / 2 =
        // 280. In a wide window the body is a band of fixed height, from 910 to 1330.
        body.Rect.Fill(top: BodyTop, bottom: BodyBottom)
            .Wide((rect, frame) => rect.Top(0, WideBodyTop + WideBodyHeight / 2, frame, WideBodyHeight));
        popup.AdwallVideoContainer = MakeFilm(body);
        popup.GameIconHolder = MakeIcons(body);
        // Comes last because it needs the nodes of both the film and the icons.
        body.Add(new RoomForFilm { VideoContainer = popup.AdwallVideoContainer.Node, GameIconContainer = popup.GameIconHolder.Node });
    }

    private static AdwallVideoContainer MakeFilm(Node body)
    {
        var place = new Node("Preview", body);
        place.Rect.Top(0, 0, CardWidth, FilmHeight);
        // With the pivot on the top edge, scaling the place leaves its top where it is.
        place.Rect.Pivot = new(0.5f, 1);
        // Puts the left edge on the frame's left, reckoned with the reduced width of about 603 and
        // not with 1080.
        place.Rect.Wide((rect, frame) => rect.AnchoredPosition = new((WideFilmWidth - frame) / 2, 0));
        var card = Surfaces.Part(place, Parts.StoreCard, 0, FilmHeight / 2, CardWidth, FilmHeight, catches: true).Node;
        var room = new Node("Film", card);
        // 1040 x 585 is 16 to 9. The margin is 20 at the top and at both sides, and 752 - 605 =
        // 147 units remain below for icon, name and button.
        room.Rect.Top(0, 312.5f, 1040, 585);
        var mask = room.Add<RectMask>();
        // The order of the parts in this initializer is also the order in which their nodes are
        // added to the room: poster, film, fallback icon, bar. Reordering them changes what covers
        // what.
        var container = place.Add(new AdwallVideoContainer
        {
            WebViewContainer = mask,
            Poster = Picture(Node.Filling("Poster", room)),
            Screen = Node.Filling("Screen", room).Add<RawImage>(screen => screen.RaycastTarget = false),
            FallbackImage = Surfaces.Art(room, "app-icon", 0, 292.5f, 300),
            Bar = FilmBar.Make(room, 559, 980),
            Icon = Surfaces.Art(card, "app-icon", -457, 668, 84),
            VideoGameName = Texts.FromLeft(card, "", Lettering.Display(48), 141, 668, 600).Raw(),
        });
        // Hidden until the container finds that the film has failed or that there is none.
        container.FallbackImage.Node.SetActive(false);
        // The card and its button share one handler, so both open the game and are tracked alike.
        Whole(card).DoOnClick += container.OnVideoClicked;
        AddView(card, 380, 674, FilmButtonWidth).DoOnClick += container.OnVideoClicked;
        return container;
    }

    private static GameIconHolder MakeIcons(Node body)
    {
        var view = new Node("Icons", body);
        view.Rect.Bottom(0, IconRowHeight / 2, CardWidth, IconRowHeight)
            .Wide((rect, frame) =>
            {
                // The room beside the film. At a frame of 1600 it is about 957, so the row is
                // scaled to 957 / 1080 = 0.89; at 2000 it is about 1357 and the scale stays 1.
                // Dividing the width by the scale makes the scaled row fill the room exactly.
                var room = frame - WideBeside;
                rect.Scale = Math.Min(1, room / CardWidth);
                rect.Top(WideBeside / 2, IconRowHeight / 2 * rect.Scale, room / rect.Scale, IconRowHeight);
            });
        var row = new Node("Row", view);
        row.Rect.Place(new(0, 0.5f), default, new(CardWidth, IconRowHeight));
        // Anchored and pivoted at the left, so the row grows to the right as it gets wider.
        row.Rect.Pivot = new(0, 0.5f);
        var scroll = view.Add<ScrollView>(scroll => (scroll.Content, scroll.Horizontal, scroll.Vertical) = (row, true, false));
        return view.Add(new GameIconHolder { GameIconRow = scroll, AdwallGameHolder = new Template<AdwallGameHolder>(MakeGame) });
    }

    /// <summary>
    /// Makes one empty holder for the template; its texts and pictures come from
    /// AdwallGameHolder.Initialize. The name may be 12 units narrower than the step, so that
    /// neighbours do not touch.
    /// </summary>
    private static AdwallGameHolder MakeGame()
    {
        var node = new Node("Game");
        node.Rect.Top(0, IconRowHeight / 2, GameIconHolder.Step, IconRowHeight);
        node.Add<HitArea>();
        return node.Add(new AdwallGameHolder
        {
            GameIcon = Surfaces.Art(node, "app-icon", 0, 106, 172),
            GameName = Plates.Make(
                node, Parts.Chip, "", Lettering.Label(38, Theme.Style.Colour.Porcelain), 0, 236, 74, padding: 32, maxWidth: GameIconHolder.Step - 12).Raw(),
            Button = Buttons.On(node),
        });
    }

    /// <summary>A card can be pressed anywhere. The keyboard finds the button on it.</summary>
    public static VelkoButton Whole(Node card)
    {
        var button = Buttons.On(card);
        button.TakesFocus = false;
        return button;
    }

    /// <summary>The button to a game.</summary>
    public static VelkoButton AddView(Node card, float x, float y, float width = 200)
    {
        var button = Buttons.Second(card, "View", x, y, width, 100);
        button.Label().Node.Rect.Fill(left: ViewMargin, right: ViewMargin);
        return button;
    }

    /// <summary>
    /// The picture takes no presses itself, so they reach the card it lies on.
    /// </summary>
    public static Image Picture(Node node) => node.Add<Image>(image => image.RaycastTarget = false);
}
