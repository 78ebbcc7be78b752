/*
 * Builds the trophies screen: a backdrop, three scrolling areas, the back button, the title and
 * the tabs. The template fills in Areas and Tabs on the screen, whose Initialize uses both, so
 * they have to be set here first. Each area starts without trophies; CollectionScreen fills it
 * when its tab is shown. Wide callbacks hold the second arrangement, in which the tabs take the
 * right end of the top row and the title what is left.
 */
using Engine.Scene;
using Engine.Typography;
using Engine.Widgets;
using Numora.Chapters;
using Numora.Look.Widgets;
using Numora.Screens.TopBars;
using Tolvane.Screens;

namespace Numora.Trophies;

/// <summary>The trophies: three tabs over cards that scroll.</summary>
internal static class CollectionLayout
{
    private const float FirstRow = 108;
    private const float BackX = -484;
    private const float TabsRow = 278;
    private const float WindowTop = 352;
    private const float EmptyHeight = 520;

    /// <summary>In a wide window title and tabs share the first row.</summary>
    private const float WideWindowTop = 140;
    private const float WideTitleLeft = 136;
    private const float WideTabs = -450;
    private const float WideTabsWidth = 900;

    public static ITemplate Template => ScreenTemplate.Of<CollectionScreen>((screen, background, content) =>
    {
        var landscape = Backdrop.Make(background, ChaptersProgressManager.ShownIndex, soft: true);
        Cards.Dim(background, 0);
        // Areas and tabs are matched by index alone, so this order has to agree with the tabs
        // below and with the tab constants in CollectionScreen.
        screen.Areas =
        [
            Area(content, landscape, "tab-duels", "Play a duel to earn your first badge"),
            Area(content, landscape, "tab-daily", "Complete 28 daily challenges in a month to earn a trophy"),
            Area(content, landscape, "jigsaw", "Complete a picture to see it here"),
        ];
        Buttons.Square(content, "back", BackX, FirstRow, 112).InWideRow(-1).DoOnClick += screen.OnBackBtnClicked;
        AddTitle(content);
        screen.Tabs = TabSwitch.OnLandscape(content, TabsRow, ("tab-duels", "Duels"), ("tab-daily", "Daily"), ("jigsaw", "Jigsaw tab"));
        screen.Tabs.Wide((rect, frame) =>
        {
            rect.AnchoredPosition = new(frame / 2 + WideTabs, -TopBarLayout.WideRow);
            rect.Scale = WideTabsWidth / rect.SizeDelta.X;
        });
    });

    private static void AddTitle(Node content)
    {
        var title = Texts.Centred(content, "Trophies", Lettering.Scene(72), 0, FirstRow, 760).Wide((rect, frame) =>
        {
            // Leaves 136 free on both sides of the title. With a frame of 2400 the width is 2400 -
            // 900 - 272 = 1228 and x is 136 - 586 = -450, which puts the left edge 136 from the
            // frame's edge.
            var width = frame - WideTabsWidth - 2 * WideTitleLeft;
            rect.Top(WideTitleLeft + (width - frame) / 2, TopBarLayout.WideRow, width, rect.SizeDelta.Y);
        });
        content.Add(new ShapeFollower { Follow = stage => title.Align = stage.IsWide ? HorizontalAlign.Left : HorizontalAlign.Centre });
    }

    private static CollectionArea Area(Node content, Backdrop landscape, string art, string howToBegin)
    {
        var window = Node.Filling("Trophies", content);
        window.Rect.Fill(top: WindowTop).Wide((rect, _) => rect.Fill(top: WideWindowTop));
        var list = new Node("Sections", window);
        // The height starts at 0, and CardColumns sets it again whenever a card is added or the
        // hint changes.
        list.Rect.TopStrip(0, 0);
        LandscapeEdge.Make(window.Add<ScrollView>(view => view.Content = list), landscape);
        return new CollectionArea(window, list.Add(new CardColumns(list)), Empty(list, art, howToBegin));
    }

    private static Node Empty(Node sections, string art, string howToBegin)
    {
        // CardColumns reads this height back from the card's rect when it makes room for the hint.
        var card = Cards.Long(sections, 0, TrophyCards.Width, EmptyHeight);
        Surfaces.Art(card, art, 0, 190, 260).Alpha = 0.3f;
        Texts.Centred(card, howToBegin, Lettering.Text(44), 0, 408, 900, lines: 2);
        return card;
    }
}
