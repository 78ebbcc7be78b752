/*
 * Builds a hidden layer with a frame rate display, a button and a level dropdown, and leaves it to
 * the caller to show it. The dropdown consists of an opening button, a list with two rows and a
 * blocker that fills the parent; LevelDropdownBtn holds them together, and the clicks are wired
 * here.
 */
using Engine.Scene;
using Engine.Widgets;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens.Features;
using Numora.Screens.TopBars;
using Tolvane.Localisation;

namespace Numora.Home;

/// <summary>What only the makers see on the home screen, between the columns of live features.</summary>
internal static class DeveloperCorner
{
    private const float FramesY = 590;
    private const float DropdownY = 690;
    private const float Width = 560;
    private const float RowHeight = 108;
    private const float ButtonY = 1120;

    /// <summary>In a wide window the way to play lies below.</summary>
    private const float WideButtonX = 400;

    /// <summary>Answers the node that shows or hides all of it.</summary>
    public static Node Make(Node parent, HomeScreen screen)
    {
        var corner = Node.Filling("Developers", parent);
        corner.SetActive(false);
        FrameRate.Make(corner, 0, FramesY);
        // In a wide window the button moves from (0, 1120) to (400, 690), level with the dropdown.
        BrainMasterButton.Make(corner, 0, ButtonY).Wide(WideButtonX, DropdownY);
        MakeDropdown(corner).Chosen = screen.PulsateButton;
        return corner;
    }

    /// <summary>
    /// Opening button and blocker both call Toggle, so a tap outside the open list closes it.
    /// </summary>
    public static LevelDropdownBtn MakeDropdown(Node parent)
    {
        var blocker = Node.Filling("Blocker", parent);
        blocker.Add<InputBlocker>();
        var closing = Buttons.On(blocker);
        var opening = Buttons.Second(parent, "Level {0}", 0, DropdownY, Width, RowHeight);
        // With a row height of 108 the list lies at 690 + 183.6 = 873.6 and is 237.6 high, enough
        // for two rows.
        var list = Surfaces.Part(parent, Parts.Card(), 0, DropdownY + 1.7f * RowHeight, Width, 2.2f * RowHeight, catches: true).Node;
        var rows = new[] { MakeRow(list, 0), MakeRow(list, 1) };
        var dropdown = opening.Node.Add(new LevelDropdownBtn
        {
            LevelText = opening.Label(),
            ContentBlocker = blocker,
            Content = list,
            ModeTexts = [.. rows.Select(row => row.Text)],
            ModeHighlight = [.. rows.Select(row => row.Plate)],
            HighlightedColor = Theme.Style.Tint.PlumOnLight,
        });
        opening.DoOnClick += dropdown.Toggle;
        closing.DoOnClick += dropdown.Toggle;
        for (var i = 0; i < rows.Length; i++)
        {
            // Each handler needs its own copy: the loop variable is shared, and by the time of a
            // click both rows would choose 2.
            var series = i;
            Buttons.On(rows[i].Plate.Node).DoOnClick += () => dropdown.Choose(series);
        }

        return dropdown;
    }

    private static (PartView Plate, VelkoText Text) MakeRow(Node list, int index)
    {
        // Rows stand 108 apart and are 96 high, which leaves 12 between them; the text sits at 48,
        // half the row's height.
        var plate = Surfaces.Part(list, Parts.Row, 0, (index + 0.6f) * RowHeight, Width - 40, RowHeight - 12, catches: true);
        return (plate, Texts.Centred(plate.Node, "", Lettering.Label(46), 0, (RowHeight - 12) / 2, Width - 80));
    }
}
