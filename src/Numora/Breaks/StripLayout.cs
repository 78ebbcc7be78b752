using Engine.Drawing;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Tolvane.Economy;
using Tolvane.House;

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

    public static Template<HouseStrip> Template => new(() =>
    {
        var node = Node.Filling("HouseStrip");
        var plate = Node.Filling("Plate", node);
        var tab = MakeTab(Node.Filling("TabRoom", plate));
        var face = Node.Filling("Face", plate);
        Surfaces.On(face, Parts.Strip, catches: true).CoversSides = true;
        var content = new Node("Content", plate);
        content.Rect.Top(0, Height / 2, ContentWidth, Height);
        var group = content.Add<CanvasGroup>(group => group.Enabled = false);
        var picture = Surfaces.Art(content, "next", 12 + PictureSize / 2 - ContentWidth / 2, Height / 2, PictureSize);
        Texts.FromLeft(content, "House message", Lettering.Text(32, Theme.Style.Colour.InkSoft), TextLeft, 58, 500);
        var words = Texts.FromLeft(content, "", Lettering.Label(48), TextLeft, 114, 810);
        var next = Surfaces.Art(content, "next", ContentWidth / 2 - 46, Height / 2, 60, Theme.Style.Colour.PlumLight).Node;
        var strip = node.Add(new HouseStrip
        {
            Plate = plate,
            Content = group,
            RemoveAds = tab,
            TabRoom = tab.Parent!,
            Write = message =>
            {
                picture.Sprite = Theme.Art(message.Art);
                words.SetText(message.Text);
                next.SetActive(message.Open != null);
            },
        });
        Buttons.On(face).DoOnClick += strip.OnTapped;
        node.SetActive(false);
        return strip;
    });

    private static Node MakeTab(Node room)
    {
        var colour = Theme.Style.Colour;
        var part = new FlatPart(colour.Plum, 28) { Border = new Border(colour.PlumDeep, 4) };
        // It reaches below the strip's edge, where the strip hides its lower corners.
        var tab = Surfaces.Part(room, part, TabX, TabHeight / 2 - TabHeight + 15, TabWidth, TabHeight + 30, catches: true).Node;
        tab.Name = "RemoveAds";
        Texts.Centred(tab, "Remove ads", Lettering.Label(36, colour.Porcelain), 0, TabHeight / 2 + 2, TabWidth - 40);
        Buttons.On(tab).DoOnClick += tab.Add<AdsFreeBannerButton>().OnButtonPressed;
        return tab;
    }
}
