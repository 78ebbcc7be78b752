/*
 * Times one layout pass over a large tree in which the root and the groups have just changed.
 * Build creates the tree once, Dirty disturbs it before each pass without being timed, and Walk is
 * what counts. The nodes are collected beforehand through their Marker, so searching the tree
 * costs nothing in the figure.
 */
using System.Numerics;
using Engine.Hosting.Headless;
using Engine.Layout;
using Engine.Scene;
using Engine.Typography;

namespace FrameBench;

/// <summary>2,000 nodes: 40 groups of 10, 200 short texts, the rest placed by anchors.</summary>
internal static class LayoutBench
{
    private const int Groups = 40;
    private const int Texts = 200;
    private const int Nodes = 2000;

    public static IEnumerable<Figure> Run()
    {
        using var game = new HeadlessGame();
        var root = Node.Filling("Root", game.Host.Stage.AddScene("Bench").Node);
        var groups = Build(root);
        var nodes = root.GetAllInChildren<Marker>().ConvertAll(marker => marker.Node);
        game.Advance(0.1);

        yield return new Figure(
            $"layout of {nodes.Count:#,0} dirty nodes",
            Figure.Median(() => Walk(game, nodes), frame => Dirty(root, groups, frame)),
            1);
    }

    private static List<HorizontalGroup> Build(Node root)
    {
        var groups = new List<HorizontalGroup>();
        // The root counts as the first node but has no Marker, so the list that is walked holds
        // 1,999.
        var count = 1;
        for (var i = 0; i < Groups; i++)
        {
            var row = Add(root, i, ref count);
            for (var child = 0; child < 10; child++)
                Add(row, child, ref count);
            groups.Add(row.Add<HorizontalGroup>(group => group.ExpandWidth = true));
        }

        for (var i = 0; i < Texts; i++)
            Add(root, i, ref count).Add<TextLabel>(label => label.Text = $"{i}");
        // Hangs each node under the one before and returns to the root when the count reaches a
        // multiple of ten. The groups and texts leave the count at 641, so the first chain has
        // nine nodes and the later ones, such as 650 to 659, have ten.
        for (var branch = root; count < Nodes;)
            branch = Add(count % 10 == 0 ? root : branch, count, ref count);
        return groups;
    }

    private static Node Add(Node parent, int index, ref int count)
    {
        count++;
        var node = new Node("Node", parent);
        // Fifty places 40 apart, used again from the top: index 49 lies at 1960 and index 50 at 0.
        node.Rect.TopStrip(index % 50 * 40, 36, margin: 2);
        node.Add<Marker>();
        return node;
    }

    /// <summary>
    /// The values have to differ from those of the frame before, or nothing would be dirty. Warm-up
    /// frames are negative and -1 % 2 is -1, so Abs keeps the spacing at 1 or 2.
    /// </summary>
    private static void Dirty(Node root, List<HorizontalGroup> groups, int frame)
    {
        root.Rect.SizeDelta = new Vector2(frame % 2, 0);
        foreach (var group in groups)
            group.Spacing = Math.Abs(frame % 2) + 1;
    }

    private static void Walk(HeadlessGame game, List<Node> nodes)
    {
        game.Host.Layout.Run();
        // Reading the positions belongs to the measured work, so whatever is worked out only on
        // reading is counted as well.
        foreach (var node in nodes)
            _ = node.Rect.Position;
    }

    private sealed class Marker : Component;
}
