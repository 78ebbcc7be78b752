/*
 * Builds the node tree of the footer and hands its parts to the components that run it. Build
 * makes the bar and the row of tabs as separate branches, and gives BaseFooter a template that
 * calls BuildTab for a tab. Places that differ in a wide window are set a second time through
 * Wide. What depends on selection is left to QuorrelFooterItem, which places the icon and the
 * label itself.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Input;
using Engine.Layout;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.Footer;
using Tolvane.UI.Layout;

namespace Numora.Footer;

/// <summary>The bar with the tabs, and one tab.</summary>
internal static class FooterLayout
{
    public const float Height = 220;

    /// <summary>By how much the bar reaches below the banner's edge: whole pixels would leave a gap between the two in some windows.</summary>
    private const float Beneath = 12;

    private const float PlateMargin = 10;
    private const float PlateHeight = 226;
    /// <summary>
    /// The plate starts this far above the tab's top; with a height of 226 it ends 192 down, 28
    /// short of the bar's 220.
    /// </summary>
    private const float PlateRise = 34;
    private const float LabelPlace = 136;
    private const float HopHeight = 12;

    public const float WideHeight = 150;
    /// <summary>
    /// Room for four tabs at their least width, 4 * 295 = 1180.
    /// </summary>
    private const float WideWidth = 4 * QuorrelFooterItem.WideWidth;
    private const float WidePlateTop = -24;
    private const float WidePlateHeight = 158;
    private const float WideLineHeight = 72;

    /// <summary>There and back.</summary>
    private static readonly Curve Hop = new(new CurveKey(0, 0, 0, 4), new CurveKey(0.5f, 1), new CurveKey(1, 0, -4, 0));

    public static ITemplate Template => new Template<BaseFooter>(Build);

    private static BaseFooter Build()
    {
        var node = Node.Filling("Footer");
        var content = new Node("Content", node);
        var tabs = new Node("Tabs", content);
        // The place given is that of the middle, so half the height sets the lower edge on the
        // bottom.
        tabs.Rect.Bottom(0, Height / 2, Theme.Style.Canvas.Width, Height)
            .Wide((rect, _) => rect.Bottom(0, WideHeight / 2, WideWidth, WideHeight));
        tabs.Add<HorizontalGroup>(row =>
        {
            // The row sets the widths of the tabs, so a tab's LayoutElement can ask for more room
            // when its word is long.
            row.ControlWidth = row.ExpandWidth = row.ControlHeight = row.ExpandHeight = true;
            row.ChildAlignment = Alignment.MiddleCentre;
        });
        return node.Add(new BaseFooter
        {
            BgToReParent = BuildBar(node),
            ContentToReParent = content,
            TabContainer = tabs,
            TabTemplate = new Template<FooterItem>(BuildTab),
        });
    }

    /// <summary>Also covers what lies below the safe area. It stands on the ad banner, as its tabs do.</summary>
    private static Node BuildBar(Node parent)
    {
        var background = new Node("Background", parent);
        var room = Node.Filling("Room", background);
        room.Add<BannerPadding>();
        var bar = new Node("Bar", room);
        // The inset is read once, when the bar is built. Without one the bar is 232 high and
        // starts 12 beneath, so its top is at 220, level with the tabs.
        var below = GameHost.Require().Stage.SafeInsets.W + Beneath;
        bar.Rect.BottomStrip(-Beneath, Height + below).Wide((rect, _) => rect.BottomStrip(-Beneath, WideHeight + below));
        Surfaces.On(bar, Parts.Footer, catches: true).CoversSides = true;
        return background;
    }

    private static FooterItem BuildTab()
    {
        var tab = new Node("Tab");
        tab.Add<HitArea>();
        var plate = new Node("Plate", tab);
        plate.Rect.TopStrip(-PlateRise, PlateHeight, PlateMargin)
            .Wide((rect, _) => rect.TopStrip(WidePlateTop, WidePlateHeight, PlateMargin));
        Surfaces.On(plate, Parts.TabPlate);
        // No size yet: SetLabelState in QuorrelFooterItem gives the icon its place and size.
        var icon = Surfaces.Art(tab, "tab-home", 0, 0, 0);
        var label = Texts.Centred(tab, "", Lettering.Display(QuorrelFooterItem.TextSize, Theme.Style.Colour.Porcelain), 0, LabelPlace, 250);
        // Capitals want air.
        label.CharacterSpacing = 4;
        var item = tab.Add(new QuorrelFooterItem
        {
            Button = Buttons.On(tab),
            Icon = icon,
            Label = label,
            LabelContainer = label.Node,
            Room = tab.Add<LayoutElement>(),
            ActiveState = plate,
            JewelNotif = Plates.Dot(tab, 60, 50),
            SideLines = [BuildLine(tab)],
            ClickFeedback = AddHop(plate, icon.Node),
        });
        // Arrange depends on whether the window is wide, so it must run again when the shape
        // changes; otherwise the label and the least width would stay those of the old shape.
        tab.Add(new ShapeFollower { Follow = _ => item.Arrange() });
        return item;
    }

    private static Node BuildLine(Node tab)
    {
        var line = new Node("Line", tab);
        line.Rect.Place(new Vector2(1, 0.5f), Vector2.Zero, new Vector2(4, 92))
            .Wide((rect, _) => rect.Place(new Vector2(1, 0.5f), Vector2.Zero, new Vector2(4, WideLineHeight)));
        // The line takes no pointer input, which is left to the tab's HitArea.
        line.Add<Image>(image => (image.Colour, image.RaycastTarget) = (Theme.Style.Colour.Biscuit, false));
        return line;
    }

    /// <summary>Lives on the plate, so that a tab which is left does not hop.</summary>
    private static FeedbackPlayer AddHop(Node plate, Node icon) => plate.Add<FeedbackPlayer>().With(new PositionStep
    {
        Target = icon,
        Space = MoveSpace.Anchored,
        Relative = true,
        Duration = Theme.Style.Motion.TabBounce,
        Y = new AxisCourse { Course = Hop, RemapOne = HopHeight },
    });
}
