using Engine.Drawing;
using Engine.Layout;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Economy;
using Tolvane.House;
using Tolvane.Localisation;
using Tolvane.Store;
using Tolvane.UI.Buttons;

namespace Numora.Breaks;

/// <summary>A line across the whole window: picture, words, and where a tap leads. A tab on its edge sells a game without it.</summary>
internal static class StripLayout
{
    private const float Height = 180;
    private const float ContentWidth = 1080;
    private const float PictureSize = 124;
    private const float TextLeft = 170;
    private const float TabWidth = 280;
    private const float TabHeight = 62;
    private const float TabX = 400;

    /// <summary>What may be seen of the tab and its light, above the strip.</summary>
    private const float TabReach = 90;

    private const float WideHeight = 88;
    private const float WidePicture = 64;
    private const float WideGap = 24;
    private const float WideArrow = 44;
    private const float WideChip = 50;

    /// <summary>Between the line and "Remove ads", which ends with the frame.</summary>
    private const float WideAside = 40;

    public static Template<HouseStrip> Template => new(() =>
    {
        var node = Node.Filling("HouseStrip");
        var plate = Node.Filling("Plate", node);
        var face = Node.Filling("Face", plate);
        Surfaces.On(face, Parts.Strip, catches: true).CoversSides = true;
        var room = Node.Filling("Room", plate);
        room.Add(new NoticeRoom { Group = room.Add<CanvasGroup>() });
        var said = Node.Filling("Said", room);
        var group = said.Add<CanvasGroup>(group => group.Enabled = false);
        var content = new Node("Content", said);
        content.Rect.Centre(0, 0, ContentWidth, Height);
        var line = MakeLine(said);
        var offer = Node.Filling("RemoveAds", plate);
        var tab = MakeTab(offer);
        var aside = MakeAside(offer);
        var picture = Surfaces.Art(content, "next", 12 + PictureSize / 2 - ContentWidth / 2, Height / 2, PictureSize);
        Texts.FromLeft(content, "House message", Lettering.Text(32, Theme.Style.Colour.InkSoft), TextLeft, 58, 500);
        var words = Texts.FromLeft(content, "", Lettering.Label(48), TextLeft, 114, 810);
        var next = Surfaces.Art(content, "next", ContentWidth / 2 - 46, Height / 2, 60, Theme.Style.Colour.PlumLight).Node;
        var strip = node.Add(new HouseStrip
        {
            Plate = plate,
            Content = group,
            RemoveAds = offer,
            TabRoom = tab,
            Write = message =>
            {
                picture.Sprite = line.Picture.Sprite = Theme.Art(message.Art);
                words.SetText(message.Text);
                line.Words.SetText(message.Text);
                next.SetActive(message.Open != null);
                line.Next.SetActive(message.Open != null);
                PlaceLine(line.Node, aside);
            },
        });
        foreach (var text in new[] { aside.Label(), line.Words })
            text.Changed += _ => PlaceLine(line.Node, aside);
        plate.Add(new ShapeFollower
        {
            Follow = stage =>
            {
                foreach (var (part, isWide) in new[] { (content, false), (tab.Parent!.Parent!, false), (line.Node, true), (aside.Node, true) })
                    part.SetActive(isWide == stage.IsWide);
            },
        });
        Buttons.On(face).DoOnClick += strip.OnTapped;
        // The keys stay with the screen above. All that the strip leads to has its place in the menus.
        foreach (var button in plate.GetAllInChildren<VelkoButton>(inactive: true))
            button.TakesFocus = false;
        StripVeil.Make(plate, tab.Parent!.Rect);
        node.SetActive(false);
        return strip;
    });

    /// <summary>What the strip says in a wide window: one line, which makes way for the words at its right.</summary>
    private static StripLine MakeLine(Node parent)
    {
        var node = new Node("Line", parent);
        node.Rect.Top(0, WideHeight / 2, 0, WideHeight);
        Plates.Line(node, padding: 0, WideGap);
        node.Add<SizeFitter>(fitter => fitter.FitHeight = false);
        var picture = Surfaces.Art(node, "next", 0, 0, WidePicture);
        Plates.Keep(picture.Node, WidePicture);
        var chip = Surfaces.Part(node, new FlatPart(Theme.Style.Tint.PlumOnLight), 0, 0, 0, WideChip).Node;
        Plates.Line(chip, padding: WideGap, 0);
        Texts.Centred(chip, "House message", Lettering.Text(32), 0, 0, 0);
        var words = Texts.Centred(node, "", Lettering.Label(40), 0, 0, 0);
        var next = Surfaces.Art(node, "next", 0, 0, WideArrow, Theme.Style.Colour.PlumLight).Node;
        Plates.Keep(next, WideArrow);
        return new StripLine(node, picture, words, next);
    }

    /// <summary>Sells a game without the strip. Its words end with the frame.</summary>
    private static VelkoButton MakeAside(Node parent)
    {
        var button = Buttons.Quiet(parent, "Remove ads", 0, WideHeight / 2, size: 36);
        SellOn(button);
        return button;
    }

    private static void PlaceLine(Node line, VelkoButton aside)
    {
        var words = aside.Label().PreferredSize().X;
        aside.Node.Rect.WideRight(-words / 2, WideHeight / 2);
        var width = LayoutSize.Preferred(line, Axis.Horizontal);
        line.Rect.Wide((rect, frame) => rect.Top(Math.Min(0, (frame - width) / 2 - words - WideAside), WideHeight / 2, rect.SizeDelta.X, WideHeight));
    }

    /// <summary>It comes out from behind the strip.</summary>
    private static Node MakeTab(Node parent)
    {
        var above = new Node("AboveStrip", parent);
        above.Rect.TopStrip(-TabReach, TabReach);
        above.Add<RectMask>();
        var room = Node.Filling("TabRoom", Node.Filling("Lit", above));
        var colour = Theme.Style.Colour;
        var part = new FlatPart(colour.Plum, 28) { Border = new Border(colour.PlumDeep, 4) };
        // It reaches below the strip's edge, where its lower corners cannot be seen.
        var tab = Surfaces.Part(room, part, TabX, TabReach + TabHeight / 2 - TabHeight + 15, TabWidth, TabHeight + 30, catches: true).Node;
        Texts.Centred(tab, "Remove ads", Lettering.Label(36, colour.Porcelain), 0, TabHeight / 2 + 2, TabWidth - 40);
        SellOn(Buttons.On(tab));
        return room;
    }

    private static void SellOn(VelkoButton button) =>
        button.DoOnClick += button.Node.Add(new AdsFreeBannerButton { Bought = () => GrantedPurchases.Show() }).OnButtonPressed;
}

/// <summary>The strip's words in a wide window.</summary>
internal sealed record StripLine(Node Node, Image Picture, VelkoText Words, Node Next);
