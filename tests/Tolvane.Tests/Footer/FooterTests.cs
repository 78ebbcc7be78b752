/*
 * Drives the footer bar through taps, swipes and screen changes in a game without window. The
 * constructor binds the tab features, registers the bar's template and only then constructs the
 * FooterManager, and it ends on Home so that every test begins there. Tests reach the bar through
 * the stage and address tabs by their position: 0 Home, 1 Shop, 2 D.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using Tolvane.Core;
using Tolvane.Footer;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Tests.Screens;
using Tolvane.UI.Buttons;

namespace Tolvane.Tests.Footer;

public sealed class FooterTests : IDisposable
{
    private const float Width = 1179;

    private readonly ScreenRun _run;
    private readonly FooterManager _footer;

    public FooterTests()
    {
        // The order here is the order on the bar, which the indexes in the tests and the slide
        // directions rely on. UnboundTab is configured but never bound, so the footer also has to
        // cope with a tab that has no feature.
        var tabs = new[] { typeof(HomeTab), typeof(ShopTab), typeof(DayTab), typeof(UnboundTab) };
        _run = new ScreenRun(null, new FooterConfigAsset
        {
            FooterHeight = 220,
            Screens = [.. tabs.Select(tab => new FooterScreenConfig(tab) { Icon = Sprite.Painted(tab.Name, Vector2.One, (_, _) => { }) })],
        });
        DependencyProvider.BindInstance(new HomeTab());
        DependencyProvider.BindInstance(new ShopTab());
        DependencyProvider.BindInstance(new DayTab());
        // Has to be registered before Construct runs, which needs the bar under this key.
        _run.Game.Host.Content.Register(ScreenManagerConstants.GameFooter, new Template<BaseFooter>(BuildFooter));
        _footer = DependencyProvider.BindInstance(new FooterManager());
        _run.Game.Finish(_footer.Construct());
        _run.Open<Home>();
    }

    [Fact]
    public void A_tap_opens_the_tab_and_locks_the_others_for_a_moment()
    {
        Tap(1);
        // Comes 0.1 seconds after the first tap, still within the lock, so Shop stays open.
        Tap(2);
        Assert.Equal("Shop", ScreenManager.GetCurrentScreen());
        Assert.Equal("ShopTab", Selected);

        _run.Game.Advance(0.35);
        // By now 0.55 seconds have passed since the first tap and the lock is over. The second tap
        // hits the tab that was just chosen and must do no harm.
        Tap(2);
        Tap(2);
        _run.Game.Advance(0.35);
        Assert.Equal("D", ScreenManager.GetCurrentScreen());
        Assert.Contains("footer ShopTab button jewel_False", _run.Rows);
    }

    [Fact]
    public void The_bar_shows_with_tabs_only_and_lies_under_popups()
    {
        // The node above the bar is the one that is switched on and off and ordered against
        // popups.
        var bar = Bar.Node.Parent!;
        Assert.True(bar.ActiveInHierarchy);
        var popup = _run.Popup<A>();
        // A higher sibling index is drawn later, so the popup covers the bar.
        Assert.True(popup.Container!.Node.SiblingIndex > bar.SiblingIndex);

        _run.Open<Level>();
        Assert.False(bar.ActiveInHierarchy);
        _run.Open<Home>();
        Assert.True(bar.ActiveInHierarchy);
        // Counts hidden bars too, which proves that the bar was hidden and shown again instead of
        // built twice.
        Assert.Single(_run.Game.Host.Stage.Root.GetAllInChildren<BaseFooter>(inactive: true));
    }

    [Theory]
    [InlineData(-300, 0, 0.3, "Shop")]
    [InlineData(-45, 0, 0.3, "Home")]
    [InlineData(-300, 0, 0.7, "Home")]
    [InlineData(-100, 300, 0.3, "Home")]
    [InlineData(300, 0, 0.3, "Home")]
    public void A_quick_swipe_to_the_side_changes_the_tab(float x, float y, double seconds, string expected)
    {
        // Only the first row passes: 300 to the left in 0.3 seconds. 45 is too short, 0.7 seconds
        // too slow, and 100 across with 300 down is no sideways move. A swipe to the right finds
        // no tab before Home.
        var start = new Vector2(700, 1000);
        _run.Game.Headless.Drag(start, start + new Vector2(x, y), seconds);
        _run.Game.Advance(0.5);
        Assert.Equal(expected, ScreenManager.GetCurrentScreen());
    }

    [Fact]
    public void Screens_slide_towards_the_new_tab()
    {
        // Positions on the bar decide. D stands to the right of Home, so putting D first gives
        // RightToLeft and swapping the two gives LeftToRight, for opening and closing alike. Level
        // has no tab and gets no animation.
        Assert.Equal(ScreenAnimationType.RightToLeft, _footer.GetScreenOpenAnimationType(typeof(D), typeof(Home)));
        Assert.Equal(ScreenAnimationType.LeftToRight, _footer.GetScreenCloseAnimationType(typeof(Home), typeof(D)));
        Assert.Equal(ScreenAnimationType.LeftToRight, _footer.GetScreenOpenAnimationType(typeof(Home), typeof(D)));
        Assert.Equal(ScreenAnimationType.None, _footer.GetScreenOpenAnimationType(typeof(Level), typeof(Home)));
    }

    [Fact]
    public void A_badge_belongs_to_a_tab()
    {
        _footer.SetJewelNotifState(typeof(ShopTab), true);
        // A screen type without a tab is accepted but not remembered, as the last check shows.
        _footer.SetJewelNotifState(typeof(Level), true);

        Assert.True(Tabs[1].JewelNotif!.ActiveSelf);
        Assert.False(Tabs[0].JewelNotif!.ActiveSelf);
        Assert.False(_footer.GetJewelNotifState(typeof(Level)));
    }

    public void Dispose() => _run.Dispose();

    /// <summary>
    /// Includes inactive nodes, because the bar is hidden on screens without a tab.
    /// </summary>
    private BaseFooter Bar => _run.Game.Host.Stage.FindAnywhere<BaseFooter>(inactive: true)!;

    private List<FooterItem> Tabs => _run.Game.Host.Stage.Root.GetAllInChildren<FooterItem>(inactive: true);

    private string Selected => Tabs.Single(tab => tab.IsSelected).Config.FeatureType.Name;

    /// <summary>
    /// The 0.1 seconds let the click take effect but are shorter than the lock on the other tabs.
    /// </summary>
    private void Tap(int tab)
    {
        Tabs[tab].Button.Click();
        _run.Game.Advance(0.1);
    }

    private static BaseFooter BuildFooter()
    {
        var node = new Node("Bar");
        var content = new Node("Content", node);
        return node.Add(new BaseFooter
        {
            BgToReParent = new Node("Background", node),
            ContentToReParent = content,
            TabContainer = content,
            TabTemplate = new Template<FooterItem>(BuildTab),
        });
    }

    private static FooterItem BuildTab()
    {
        var node = new Node("Tab");
        // Three tabs of 1179 / 3 = 393 fill the width, and 220 matches FooterHeight.
        node.Rect.Bottom(0, 110, Width / 3, 220);
        return node.Add(new FooterItem
        {
            Button = node.Add<VelkoButton>(),
            Icon = node.Add<Image>(),
            Label = new Node("Label", node).Add<VelkoText>(),
            JewelNotif = new Node("Badge", node),
        });
    }

    /// <summary>
    /// A feature that is its own click handler and stands for exactly one screen, T. It is always
    /// unlocked, so no test here depends on unlocking.
    /// </summary>
    private abstract class Tab<T> : IFooterFeature, IFooterFeatureHandler, IDisposable
        where T : ZumScreen
    {
        protected Tab(string label) => (FeatureLabel, FooterFeatureHandler) = (label, this);

        public IFooterFeatureHandler FooterFeatureHandler { get; set; }

        public string FeatureLabel { get; }

        public IReadOnlyList<Type> FooterScreens => [typeof(T)];

        public void OnFooterClicked() => ScreenManager.OpenScreen<T>();

        public bool IsFeatureUnlocked() => true;

        public void Dispose()
        {
        }
    }

    private sealed class HomeTab() : Tab<Home>("HOME");

    private sealed class ShopTab() : Tab<Shop>("STORE");

    private sealed class DayTab() : Tab<D>("DAILY");

    private sealed class UnboundTab;
}
