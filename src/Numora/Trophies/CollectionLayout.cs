using Engine.Layout;
using Engine.Scene;
using Engine.Widgets;
using Numora.Chapters;
using Numora.Look.Widgets;
using Tolvane.Screens;

namespace Numora.Trophies;

/// <summary>The trophies: three tabs over cards that scroll.</summary>
internal static class CollectionLayout
{
    private const float FirstRow = 108;
    private const float BackX = -484;
    private const float TabsRow = 278;
    private const float WindowTop = 352;
    private const float FirstCard = 400;
    private const float BetweenCards = 40;
    private const float BelowCards = 120;
    private const float EmptyHeight = 520;

    public static ITemplate Template => ScreenTemplate.Of<CollectionScreen>((screen, background, content) =>
    {
        var landscape = Backdrop.Make(background, ChaptersProgressManager.ShownIndex, soft: true);
        Cards.Dim(background, 0);
        screen.Areas =
        [
            Area(content, landscape, "tab-duels", "Play a duel to earn your first badge"),
            Area(content, landscape, "tab-daily", "Complete 28 daily challenges in a month to earn a trophy"),
            Area(content, landscape, "jigsaw", "Complete a picture to see it here"),
        ];
        Buttons.Square(content, "back", BackX, FirstRow, 112).DoOnClick += screen.OnBackBtnClicked;
        Texts.Centred(content, "Trophies", Lettering.Scene(72), 0, FirstRow, 760);
        screen.Tabs = TabSwitch.OnLandscape(content, TabsRow, ("tab-duels", "Duels"), ("tab-daily", "Daily"), ("jigsaw", "Jigsaw tab"));
    });

    private static CollectionArea Area(Node content, Backdrop landscape, string art, string howToBegin)
    {
        var window = Node.Filling("Trophies", content);
        window.Rect.Fill(top: WindowTop);
        var sections = new Node("Sections", window);
        sections.Rect.TopStrip(0, 0);
        sections.Add<VerticalGroup>(group =>
        {
            group.Padding = new Margins(0, FirstCard - WindowTop, 0, BelowCards);
            group.Spacing = BetweenCards;
            group.ChildAlignment = Alignment.TopCentre;
        });
        sections.Add<SizeFitter>(fitter => fitter.FitWidth = false);
        LandscapeEdge.Make(window.Add<ScrollView>(view => view.Content = sections), landscape);
        return new CollectionArea(window, sections, Empty(sections, art, howToBegin));
    }

    private static Node Empty(Node sections, string art, string howToBegin)
    {
        var card = TrophyCards.Make(sections, EmptyHeight);
        Surfaces.Art(card, art, 0, 190, 260).Alpha = 0.3f;
        Texts.Centred(card, howToBegin, Lettering.Text(44), 0, 408, 900, lines: 2).EvenLines = true;
        return card;
    }
}
