using Engine.Scene;
using Engine.Typography;
using Engine.Widgets;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Tolvane.Screens;

namespace Numora.Profile;

/// <summary>The look of the profile.</summary>
internal static class ProfileLayout
{
    private const float Top = 585;
    private const float Width = 1040;
    private const float Height = 1588;
    private const float NameLine = 170;
    private const float NameLeft = 264;
    private const float FirstBox = 470;
    private const float SecondBox = 1010;

    public static ITemplate Template => ScreenTemplate.Of<ProfileScreen>(Build);

    private static void Build(ProfileScreen screen, Node background, Node content)
    {
        Cards.Dim(background);
        var (card, _, close) = Cards.Popup(content, "Profile", Top, Height, Width);
        close.DoOnClick += screen.OnBackBtnClicked;
        Face(card);
        BuildName(screen, card);
        BuildEditing(screen, card);
        screen.Tabs = TabSwitch.OnCard(card, 0, 364, 960, ("tab-home", "Classic"), ("tab-duels", "Duels"), ("tab-daily", "Daily"));

        var (classic, duels, daily) = (Area(card), Area(card, "tab-duels"), Area(card, "tab-daily"));
        screen.Areas = [classic, duels, daily];
        screen.Boxes =
        [
            FactBoxes.Make(classic, ButtonKind.Jade, "quest-levels", "Relax", FirstBox, "Easy levels", "Medium levels", "Equations solved"),
            FactBoxes.Make(classic, ButtonKind.Sky, "quest-flawless", "Expert", SecondBox, "Hard levels", "Epic levels", "Equations solved"),
            FactBoxes.Make(duels, ButtonKind.Lilac, "tab-duels", "Duels", FirstBox, "Highest league", "Best win streak", "Win rate"),
            FactBoxes.Make(daily, ButtonKind.Lilac, "tab-daily", "Daily Challenge", FirstBox, "Trophies", "Challenges completed", "Without a mistake"),
        ];
    }

    private static void Face(Node card)
    {
        var colour = Theme.Style.Colour;
        var face = new RaisedPart(new Tone(new(0xBF, 0xB4, 0xE4), new(0xF3, 0xC3, 0xC6)), colour.PlumDeep, 6, 84) { Border = new Border(colour.Porcelain, 7) };
        var disc = Surfaces.Part(card, face, -378, NameLine, 168, 174).Node;
        Surfaces.Art(disc, "profile", 0, 88, 104, colour.Plum);
    }

    private static void BuildName(ProfileScreen screen, Node card)
    {
        screen.NamePanel = Area(card);
        screen.NameText = Texts.FromLeft(screen.NamePanel, "", Lettering.Display(76), NameLeft, NameLine, 560).Raw();
        Buttons.Square(screen.NamePanel, "edit", 408, NameLine, 112).DoOnClick += screen.OnEditBtnClicked;
    }

    private static void BuildEditing(ProfileScreen screen, Node card)
    {
        var colour = Theme.Style.Colour;
        var panel = screen.EditPanel = Area(card);
        var line = Surfaces.Part(panel, Parts.Row, -32, NameLine - 16, 500, 112, catches: true).Node;
        var label = Texts.Centred(line, "", Lettering.Display(60), 0, 56, 440).Raw();
        label.Align = HorizontalAlign.Left;
        screen.NameField = line.Add<InputField>(field => (field.Label, field.CharacterLimit) = (label, PlayerNames.Longest));
        Texts.Centred(panel, "2 to 14 letters, digits or spaces", Lettering.Text(34, colour.InkSoft), -32, NameLine + 68, 500);
        Buttons.Square(panel, "tick", 288, NameLine - 16, 104, ButtonKind.Jade).DoOnClick += screen.OnEditConfirmedClicked;
        Buttons.Square(panel, "close", 412, NameLine - 16, 104).DoOnClick += screen.OnEditCancel;
    }

    /// <param name="card">Filled by it.</param>
    /// <param name="picture">Stands quietly in the lower half, where there is one box only.</param>
    private static Node Area(Node card, string? picture = null)
    {
        var area = Node.Filling(picture ?? "Area", card);
        if (picture != null)
            Surfaces.Art(area, picture, 0, SecondBox + 245, 300).Alpha = 0.2f;
        return area;
    }
}
