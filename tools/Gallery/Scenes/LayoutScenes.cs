/*
 * Lays out children with the engine's layout groups on two pages. Groups calls the generic Group
 * helper with a group type and its settings, each time for five numbered tiles. Fitted nests
 * vertical groups, so that heights follow from the texts.
 */
using System.Numerics;
using Engine.Layout;
using Engine.Scene;
using Numora.Look.Widgets;

namespace Gallery.Scenes;

/// <summary>Groups that place their children.</summary>
internal static class LayoutScenes
{
    public static GalleryScene[] List { get; } = [new("layout-groups", Groups), new("layout-fitted", Fitted)];

    private static void Groups(Node page)
    {
        Group<HorizontalGroup>(page, 200, 240, group => (group.Spacing, group.ExpandWidth) = (20, true));
        Group<HorizontalGroup>(page, 480, 240, group => (group.Spacing, group.ChildAlignment) = (20, Alignment.MiddleRight));
        Group<GridGroup>(page, 840, 400, group => (group.CellSize, group.Spacing, group.Columns) = (new Vector2(150), new Vector2(30), 3));
        Group<VerticalGroup>(page, 1430, 700, group => (group.Spacing, group.ChildAlignment) = (16, Alignment.TopCentre));
        Group<ArcGroup>(page, 2080, 400, group =>
        {
            (group.CellSize, group.ArcHeight, group.Spacing) = (new Vector2(130), 160, 20);
            // A parabola that is 0 at both ends and 1 in the middle; place 0.25 gives 4 * 0.25 *
            // 0.75 = 0.75.
            group.Curve = place => 4 * place * (1 - place);
        });
    }

    private static void Group<T>(Node page, float y, float height, Action<T> setup) where T : LayoutGroup, new()
    {
        var box = Surfaces.Part(page, Parts.FactBox, 0, y, 1060, height).Node;
        for (var i = 0; i < 5; i++)
        {
            // The position 0, 0 is only a start; the group added to the box below places the
            // tiles.
            var child = Surfaces.Part(box, Parts.Tile(110), 0, 0, 110, 110).Node;
            Texts.Centred(child, $"{i + 1}", Lettering.Number(56), 0, 52, 100).Raw();
        }

        box.Add<T>(group =>
        {
            // Set before setup runs, so a caller can replace the padding.
            group.Padding = new Margins(20);
            setup(group);
        });
    }

    private static void Fitted(Node page)
    {
        string[] texts = ["Short.", "A panel is as high as its text needs, whatever the language makes of it.", "Two\nlines"];
        var column = new Node("Column", page);
        column.Rect.TopStrip(120, 1600, 100);
        column.Add<VerticalGroup>(group => (group.Spacing, group.ControlWidth, group.ControlHeight) = (40, true, true));
        foreach (var text in texts)
        {
            // Each panel is a group inside the column's group: the text decides the panel's
            // height, and the column stacks the panels 40 apart by those heights.
            var panel = Surfaces.On(new Node("Panel", column), Parts.Row).Node;
            panel.Add<VerticalGroup>(group => (group.Padding, group.ControlWidth, group.ControlHeight) = (new Margins(50), true, true));
            Texts.Centred(panel, text, Lettering.Text(52), 0, 0, 700, lines: 4).Raw().AutoSize = false;
        }
    }
}
