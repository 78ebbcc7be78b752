/*
 * Builds the settings card and fits its height to the rows that are shown. Build makes four switch
 * rows and a lower block with two buttons, the player's data and the way to the makers' tools,
 * then joins the clicks to the popup's handlers and hands it the nodes it works on. The popup's
 * Initialize reads those nodes, hides the rows that don't apply and calls CloseUp, so Build has to
 * come first.
 */
using Engine.Input;
using Engine.Layout;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Numora.Screens.TopBars;
using Tolvane.Screens;
using Tolvane.UI.Buttons;
using Tolvane.UI.Widgets;

namespace Numora.Settings;

/// <summary>The card with the settings. What lies below the rows hangs on the card's lower edge.</summary>
internal static class SettingsLayout
{
    private const float Top = 740;
    private const float FullHeight = 1030;
    private const float RowStep = 120;
    private const float RowsTop = 102;
    private const float RowWidth = Cards.Width - 2 * Margin;
    private const float Margin = 60;
    private const float IconPlate = 90;
    private const float ButtonX = 212;
    private const float ButtonWidth = 396;
    /// <summary>
    /// ButtonY, DataY and HintY count from the top of the Lower node, which is as high as the full
    /// card.
    /// </summary>
    private const float ButtonY = 713;
    private const float DataY = 874;
    private const float HintY = 926;

    public static ITemplate Template => ScreenTemplate.Of<SettingsPopup>(Build);

    /// <summary>Leaves no room for rows that are hidden.</summary>
    public static void CloseUp(Node card, Node rows)
    {
        // The upper edge stays at Top and the lower one comes up: with one row hidden the height
        // is 1030 - 120 = 910 and the middle 740 + 455 = 1195. Rows count by their own ActiveSelf,
        // so they must be switched before this call.
        var height = FullHeight - rows.Children.Count(row => !row.ActiveSelf) * RowStep;
        card.Rect.Top(0, Top + height / 2, Cards.Width, height);
        Cards.Centre(card.Parent!, Top + height / 2);
    }

    private static void Build(SettingsPopup popup, Node background, Node content)
    {
        var card = Cards.Popup(background, content, "Settings", Top, FullHeight);
        card.Close.DoOnClick += popup.OnCloseClicked;
        popup.PopupContent = card.Node;
        var rows = new Node("Rows", card.Node);
        // Room for four rows, from 102 to 582. A fifth needs a higher strip, and FullHeight and
        // the places in Lower raised by one RowStep.
        rows.Rect.TopStrip(RowsTop, 4 * RowStep, Margin);
        rows.Add<VerticalGroup>();
        popup.SfxToggle = Row(rows, "sound", "Sound");
        popup.MusicToggle = Row(rows, "music", "Music");
        popup.VibrationToggle = Row(rows, "vibration", "Vibration");
        popup.LargeFontToggle = Row(rows, "text-size", "Large font");
        popup.LargeFontSettingsContainer = popup.LargeFontToggle.Node.Parent!;
        var lower = new Node("Lower", card.Node);
        // Hung on the lower edge, it rises with it: with one row hidden the buttons stand at 713 -
        // 120 = 593 from the card's top, as far below the last row as before.
        lower.Rect.Bottom(0, FullHeight / 2, Cards.Width, FullHeight);
        Buttons.Second(lower, "How to play", -ButtonX, ButtonY, ButtonWidth).DoOnClick += popup.OnHowToPlayClicked;
        Buttons.Second(lower, "Privacy policy", ButtonX, ButtonY, ButtonWidth).DoOnClick += popup.OnPrivacyPolicyClicked;
        AddData(popup, lower);
        popup.CheatsButton = AddCheats(popup, lower);
    }

    private static CommonUiToggle Row(Node rows, string icon, string label)
    {
        var row = new Node(label, rows);
        row.Rect.SizeDelta = new(RowWidth, RowStep);
        // The row is already among the children here, so the first one counts 1 and gets no line
        // above it.
        if (rows.Children.Count > 1)
            Surfaces.Part(row, new FlatPart(Theme.Style.Colour.Biscuit, 0), 0, 0, RowWidth, 3);
        var plate = Surfaces.Part(row, Parts.IconPlate, 0, 0, IconPlate, IconPlate).Node;
        plate.Rect.Place(new(0, 0.5f), new(IconPlate / 2, 0), new(IconPlate, IconPlate));
        Surfaces.Art(plate, icon, 0, IconPlate / 2, 54, Theme.Style.Colour.Plum);
        Texts.FromLeft(row, label, Lettering.Label(50), 124, RowStep / 2, 500);
        var toggle = Toggles.Make(row, (RowWidth - 148) / 2, RowStep / 2);
        // Whoever misses the small switch has meant it all the same.
        row.Add<HitArea>();
        // Passes the click on to the switch, so both ways change the setting along one path. Focus
        // and tap sound are off, so that the row adds none of its own.
        row.Add<VelkoButton>(button => (button.TakesFocus, button.PlayTapAudio) = (false, false)).DoOnClick += toggle.Button.Click;
        return toggle.Button.Node.Add(new CommonUiToggle
        {
            ButtonToggle = toggle.Button,
            OnToggleObject = toggle.On,
            OffToggleObject = toggle.Off,
        });
    }

    /// <summary>Both lines are one button.</summary>
    private static void AddData(SettingsPopup popup, Node lower)
    {
        var soft = Theme.Style.Colour.InkSoft;
        var area = new Node("PlayerId", lower);
        area.Rect.Top(0, (DataY + HintY) / 2, 620, 120);
        area.Add<HitArea>();
        // The area's top is at 900 - 60 = 840, so the offsets 34 and 86 put the two lines at DataY
        // and HintY again.
        popup.DataText = Texts.Centred(area, "", Lettering.Text(34, soft), 0, 60 - (HintY - DataY) / 2, 620).Raw();
        popup.CopyHint = Texts.Centred(area, "Tap to copy", Lettering.Text(32, soft), 0, 60 + (HintY - DataY) / 2, 620);
        Buttons.On(area).DoOnClick += popup.OnDataClicked;
    }

    private static Node AddCheats(SettingsPopup popup, Node lower)
    {
        var button = CheatsButton.Make(lower, popup.OnCheatsButtonClicked);
        const float place = Margin + CheatsButton.Size / 2;
        // Centre at 60 + 84 / 2 = 102 from both edges, which leaves Margin free around the corner.
        button.Rect.Place(new(0, 0), new(place, place), new(CheatsButton.Size, CheatsButton.Size));
        return button;
    }
}
