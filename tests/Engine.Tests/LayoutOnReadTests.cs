/*
 * Compares sizes and positions read in the middle of random changes with those read after a full
 * layout. Each seed grows its own tree under a root, Change alters one node at a time, and now and
 * then Compare reads all nodes, marks them dirty and reads again. Both readings must agree,
 * whatever order the changes came in.
 */
using System.Numerics;
using Engine.Layout;
using Engine.Scene;
using Tests.Shared;

namespace Engine.Tests;

/// <summary>What is read after any change is what a layout of everything from scratch gives.</summary>
public sealed class LayoutOnReadTests : GameTest
{
    /// <summary>
    /// The root is at index 0 and is not moved, hidden or given a parent. Nodes are only added
    /// during a seed, so an index stays with its node.
    /// </summary>
    private readonly List<Node> _nodes = [];

    [Fact]
    public void Sizes_and_places_read_at_any_time_are_final()
    {
        for (var seed = 0; seed < 60; seed++)
        {
            // A generator made from the seed repeats the same changes, so the seed and change in a
            // failure message are enough to replay it.
            var random = new Random(seed);
            _nodes.Clear();
            _nodes.Add(new Node("Root", Scene));
            _nodes[0].Rect.Fill();
            for (var change = 0; change < 100; change++)
            {
                Change(_nodes[random.Next(_nodes.Count)], random);
                // Reading after about one change in four lets several changes pile up unread,
                // which reading every time would hide.
                if (random.Next(4) == 0)
                    Compare(seed, change);
            }

            _nodes[0].DestroyNow();
        }
    }

    private void Change(Node node, Random random)
    {
        // Three of the eight numbers add a child, so the tree keeps growing. When a guard fails,
        // no case matches and the change does nothing.
        switch (random.Next(8))
        {
            case 0 or 1 or 2:
                var child = new Node($"{_nodes.Count}", node);
                Place(child.Rect, random);
                _nodes.Add(child);
                break;
            case 3 when node != _nodes[0]:
                Place(node.Rect, random);
                break;
            case 4 when node != _nodes[0] && node.Get<LayoutGroup>() == null:
                AddGroup(node, random);
                break;
            case 5:
                node.GetOrAdd<LayoutElement>().PreferredWidth = random.Next(200);
                break;
            case 6 when node != _nodes[0]:
                node.SetActive(random.Next(3) > 0);
                break;
            case 7 when node != _nodes[0]:
                var parent = _nodes[random.Next(_nodes.Count)];
                // A node may not go under itself or one of its own descendants, as that would make
                // a cycle.
                if (parent != node && !parent.IsChildOf(node))
                    node.SetParent(parent);
                break;
        }
    }

    private static void Place(Rect2D rect, Random random)
    {
        if (random.Next(2) == 0)
            rect.Fill(random.Next(50), random.Next(50), random.Next(50), random.Next(50));
        else
            rect.Top(random.Next(100), random.Next(300), random.Next(400), random.Next(400));
    }

    private static void AddGroup(Node node, Random random)
    {
        if (random.Next(2) == 0)
            node.Add<HorizontalGroup>(group => group.ControlWidth = group.ExpandWidth = true);
        else
            node.Add<VerticalGroup>(group => group.Padding = new Margins(random.Next(20)));
        if (random.Next(3) == 0)
            node.Add<SizeFitter>(fitter => fitter.FitWidth = random.Next(2) == 0);
    }

    private void Compare(int seed, int change)
    {
        // ToArray takes the readings now. A lazy query would run after the marking and compare the
        // new layout with itself.
        var read = _nodes.Select(Read).ToArray();
        foreach (var node in _nodes)
            LayoutManager.MarkDirty(node);
        for (var i = 0; i < _nodes.Count; i++)
        {
            var anew = Read(_nodes[i]);
            // The distances in size and position are added and must stay under half a unit
            // together. Nodes that are not active in the hierarchy are read but not judged.
            var off = (anew.Size - read[i].Size).Length() + (anew.Position - read[i].Position).Length();
            Assert.True(!_nodes[i].ActiveInHierarchy || off < 0.5f, $"Seed {seed}, change {change}, {_nodes[i].Path}: {read[i]}, then {anew}");
        }
    }

    private static (Vector2 Size, Vector3 Position) Read(Node node) => (node.Rect.Size, node.Rect.Position);
}
