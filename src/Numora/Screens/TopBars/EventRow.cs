using Engine.Scene;
using Numora.Look.Widgets;
using Tolvane.Localisation;
using Tolvane.UI.Buttons;

namespace Numora.Screens.TopBars;

/// <summary>
/// The first row of an event: the way back, its time, its name and what explains it. In a wide window all of it stands in one line.
/// </summary>
internal static class EventRow
{
    private const float CornerX = 484;
    private const float CornerY = 108;
    private const float CornerSize = 112;
    private const float TitleSize = 92;
    private const float WideTimeLeft = 128;

    /// <summary>What the other parts of the row take.</summary>
    private const float BesideTitle = 860;

    public static VelkoButton Back(Node content) => Corner(content, "back", -1);

    public static VelkoButton Info(Node content) => Corner(content, "info", 1);

    /// <param name="size">In a tall window.</param>
    public static VelkoText Title(Node content, string text, float size, float y)
    {
        var title = Texts.Centred(content, text, Lettering.Scene(size), 0, y, 800)
            .Wide((rect, frame) => rect.Top(0, TopBarLayout.WideRow, frame - BesideTitle, TitleSize * 1.35f));
        title.Node.Add(new ShapeFollower { Follow = stage => title.FontSize = stage.IsWide ? TitleSize : size });
        return title;
    }

    /// <summary>In a wide window the chip grows to the right with its text.</summary>
    public static void PlaceTime(Node chip)
    {
        chip.Rect.WideLeft(WideTimeLeft, TopBarLayout.WideRow);
        chip.Add(new ShapeFollower { Follow = stage => chip.Rect.Pivot = new(stage.IsWide ? 0 : 0.5f, 0.5f) });
    }

    private static VelkoButton Corner(Node content, string art, int side) =>
        Buttons.Square(content, art, side * CornerX, CornerY, CornerSize).InWideRow(side);
}
