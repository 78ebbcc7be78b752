/*
 * Builds the profile popup and hands its changeable parts to ProfileScreen: tabs, areas, value
 * texts, and the two panels for showing and typing the name. The screen uses them in Initialize,
 * so they must be set by then. Parts are first placed for a tall window, and Wide or a
 * ShapeFollower changes them for a wide one. The order of tabs, areas and boxes is a rule shared
 * with the screen, which matches them by position.
 */
using System.Numerics;
using Engine.Scene;
using Engine.Typography;
using Engine.Widgets;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Tolvane.Localisation;
using Tolvane.Screens;

namespace Numora.Profile;

internal static class ProfileLayout
{
    private const float Top = 585;
    private const float Width = 1040;
    private const float Height = 1588;
    private const float NameLine = 170;
    private const float NameLeft = 264;
    private const float NameSize = 76;
    private const float FirstBox = 470;
    private const float SecondBox = 1010;
    private const float LeagueWidth = 440;

    /// <summary>In a wide window name and tabs share one line, and the boxes stand side by side.</summary>
    private const float WideWidth = 1600;
    private const float WideHeight = 860;
    private const float WideLine = 176;
    private const float WideBoxTop = 306;
    /// <summary>
    /// The two boxes reach from 12 to 752 on either side of the middle, which leaves 24 between
    /// them and 48 to the edges of the card.
    /// </summary>
    private const float WideBoxX = 382;
    private const float WideBoxWidth = 740;
    private const float WideLoneBoxWidth = 960;
    private const float WideNameLeft = 244;
    private const float WideNameWidth = 352;
    private const float WideNameSize = 54;
    private const float WideTabsWidth = 800;

    public static ITemplate Template => ScreenTemplate.Of<ProfileScreen>(Build);

    private static void Build(ProfileScreen screen, Node background, Node content)
    {
        var (card, _, close) = Cards.Popup(background, content, "Profile", Top, Height, Width);
        // The middle stays at 585 + 794 = 1379; only width and height change.
        card.Rect.Wide(0, Top + Height / 2, WideWidth, WideHeight);
        close.DoOnClick += screen.OnBackBtnClicked;
        Face(card);
        BuildName(screen, card);
        BuildEditing(screen, card);
        // The order is that of the areas below and of TabRows in the screen, since a tab is known
        // by its index alone.
        screen.Tabs = TabSwitch.OnCard(card, 0, 364, 960, ("tab-home", "Classic"), ("tab-duels", "Duels"), ("tab-daily", "Daily"));
        screen.Tabs.Wide(352, WideLine).SpreadInWide(WideTabsWidth);

        var (classic, duels, daily) = (Area(card), Area(card, "tab-duels"), Area(card, "tab-daily"));
        // One area is active at a time, so the boxes of different tabs may share the same place.
        screen.Areas = [classic, duels, daily];
        // Relax, expert, duels, daily: the screen fills these by position from its own list of
        // facts, and each entry holds three texts. A box that is put in between shifts the facts
        // of those after it.
        screen.Boxes =
        [
            Place(-WideBoxX, WideBoxWidth, FactBoxes.Make(
                classic, ButtonKind.Jade, "quest-levels", "Relax", FirstBox, "Easy levels", "Medium levels", "Equations solved")),
            Place(WideBoxX, WideBoxWidth, FactBoxes.Make(
                classic, ButtonKind.Sky, "expert-gem", "Expert", SecondBox, "Hard levels", "Epic levels", "Equations solved")),
            Place(0, WideLoneBoxWidth, FactBoxes.Make(
                duels, ButtonKind.Lilac, "tab-duels", "Duels", FirstBox, "Highest league", "Best win streak", "Win rate")),
            Place(0, WideLoneBoxWidth, FactBoxes.Make(
                daily, ButtonKind.Lilac, "tab-daily", "Daily Challenge", FirstBox, "Trophies", "Challenges completed", "Without a mistake")),
        ];
        // Box 2 is the one for duels, and its text 0 is the highest league. Both numbers must
        // follow a change of the order above.
        MakeRoomForLeague(screen.Boxes[2][0].Node.Rect);
    }

    /// <summary>Its name is longer than any number.</summary>
    private static void MakeRoomForLeague(Rect2D value)
    {
        // The text moves left by half of what it gains, so with its pivot in the middle the right
        // edge stays where it was. From 300 to 440, for example, it would move by 70.
        value.AnchoredPosition -= new Vector2((LeagueWidth - value.SizeDelta.X) / 2, 0);
        value.SizeDelta = value.SizeDelta with { X = LeagueWidth };
    }

    /// <summary>Gives the box with these texts its place in a wide window.</summary>
    private static VelkoText[] Place(float x, float width, VelkoText[] texts)
    {
        // The box is the parent of its texts, so the first one is enough to find it. It keeps its
        // height, and half of that is added so that its top lies at 306 whatever the height is.
        texts[0].Node.Parent!.Rect.Wide((box, _) => box.Top(x, WideBoxTop + box.SizeDelta.Y / 2, width, box.SizeDelta.Y));
        return texts;
    }

    private static void Face(Node card)
    {
        var colour = Theme.Style.Colour;
        var face = new RaisedPart(new Tone(new(0xBF, 0xB4, 0xE4), new(0xF3, 0xC3, 0xC6)), colour.PlumDeep, 6, 84) { Border = new Border(colour.Porcelain, 7) };
        var disc = Surfaces.Part(card, face, -378, NameLine, 168, 174).Node;
        disc.Rect.Wide(-668, WideLine);
        Surfaces.Art(disc, "profile", 0, 88, 104, colour.Plum);
    }

    private static void BuildName(ProfileScreen screen, Node card)
    {
        // The name and its edit button share one panel, so that the screen can hide both at once
        // while the name is typed.
        screen.NamePanel = Area(card);
        screen.NameText = Texts.FromLeft(screen.NamePanel, "", Lettering.Display(NameSize), NameLeft, NameLine, 560).Raw()
            .Wide((name, _) => name.Place(new(0, 1), new(WideNameLeft + WideNameWidth / 2, -WideLine), new(WideNameWidth, name.SizeDelta.Y)));
        // Wide changes only the place and size of the text's box; the letters need a follower of
        // their own to go from 76 to 54.
        screen.NamePanel.Add(new ShapeFollower { Follow = stage => screen.NameText.FontSize = stage.IsWide ? WideNameSize : NameSize });
        Buttons.Square(screen.NamePanel, "edit", 408, NameLine, 112).Wide(-124, WideLine).DoOnClick += screen.OnEditBtnClicked;
    }

    private static void BuildEditing(ProfileScreen screen, Node card)
    {
        var colour = Theme.Style.Colour;
        // This panel lies where the name panel is, and ToggleEditing in the screen shows just one
        // of the two.
        var panel = screen.EditPanel = Area(card);
        var line = Surfaces.Part(panel, Parts.Row, -32, NameLine - 16, 500, 112, catches: true).Node;
        line.Rect.Wide(-406, WideLine, 300, 112);
        var label = Texts.Centred(line, "", Lettering.Display(60), 0, 56, 440).Raw().Wide(0, 56, 260, 81);
        label.Align = HorizontalAlign.Left;
        // The limit keeps typed text within the longest length that PlayerNames accepts. The
        // shortest is checked only when the name is confirmed.
        screen.NameField = line.Add<InputField>(field => (field.Label, field.CharacterLimit) = (label, PlayerNames.Longest));
        // The words repeat the limits and the permitted characters of PlayerNames, so they must
        // change together with it.
        Texts.Centred(panel, "2 to 14 letters, digits or spaces", Lettering.Text(34, colour.InkSoft), -32, NameLine + 68, 500).Wide(-250, WideLine + 88, 640, 46);
        // The tick calls the same method as submitting from the field, and the cross below the
        // same as cancelling there.
        Buttons.Square(panel, "tick", 288, NameLine - 16, 104, ButtonKind.Jade).Wide(-204, WideLine, 92, 92)
            .DoOnClick += screen.OnEditConfirmedClicked;
        Buttons.Square(panel, "close", 412, NameLine - 16, 104).Wide(-104, WideLine, 92, 92).DoOnClick += screen.OnEditCancel;
    }

    /// <param name="card">Filled by it.</param>
    /// <param name="picture">Stands quietly in the lower half, where there is one box only.</param>
    private static Node Area(Node card, string? picture = null)
    {
        var area = Node.Filling(picture ?? "Area", card);
        // Without a picture the area is just an empty node that fills the card.
        if (picture == null)
            return area;

        // The middle is at 1010 + 245 = 1255, where the second box would be.
        var image = Surfaces.Art(area, picture, 0, SecondBox + 245, 300);
        image.Alpha = 0.2f;
        // A wide card is only 860 high, so the picture at 1255 would lie below it and is hidden.
        area.Add(new ShapeFollower { Follow = stage => image.Node.SetActive(!stage.IsWide) });
        return area;
    }
}
