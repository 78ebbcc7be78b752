/*
 * Opens each screen type listed in the ScreenManagerAsset and compares where its still graphics
 * stand after the window has turned and after the screen was opened in the tall shape. Note takes
 * two snapshots through Find and keeps what stood still between them, Turned resizes the window
 * and settles, and Compare adds differences to one list that is asserted at the end. The order
 * matters: the first half leaves the window tall for the second opening, and the second half
 * leaves it wide for the next type.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using Tolvane.Assets;
using Tolvane.Screens;

namespace Numora.Tests.Screens;

/// <summary>Every screen stays open while the window takes its other shape and comes back: nothing is left in a wrong place.</summary>
public sealed class TurnedScreenTests() : EveryScreenTests(Wide.X, Wide.Y)
{
    /// <summary>Canvas units. Countdowns are a little wider at some times.</summary>
    private const float Tolerance = 13;

    private static readonly Vector2 Wide = new(2304, 1440);
    private static readonly Vector2 Tall = new(1179, 2556);

    /// <summary>What moves too slowly or too seldom to be seen moving.</summary>
    private static readonly string[] Movers = ["steam", "Dot", "Rings"];

    [Fact]
    public void After_a_turn_everything_stands_as_if_it_had_been_opened_there()
    {
        var faults = new List<string>();
        foreach (var type in Get<AssetProvider>().LoadConfigAssetAsync<ScreenManagerAsset>()!.ScreenManagerDictionary.Keys)
        {
            var screen = Open(type);
            var wide = Note(screen);
            var tall = Note(Turned(screen, Tall));
            Compare($"{type.Name}, wide again", wide, Note(Turned(screen, Wide)));
            Compare($"{type.Name}, tall again", tall, Note(Turned(screen, Tall)));
            screen.Close();
            Settle();

            screen = Open(type);
            Compare($"{type.Name}, opened tall", tall, Note(screen));
            Compare($"{type.Name}, opened tall and turned", wide, Note(Turned(screen, Wide)));
            screen.Close();
            Settle();
        }

        Assert.True(faults.Count == 0, string.Join("\n", faults));

        // A part that is missing from the second note is passed over, because it may have been
        // moving just then. A fault therefore means that a part was noted both times, in different
        // places.
        void Compare(string when, Dictionary<string, Place> expected, Dictionary<string, Place> found) => faults.AddRange(expected
            .Where(part => found.TryGetValue(part.Key, out var place) && !place.IsNear(part.Value))
            .Select(part => $"{when}: {part.Key} is at {found[part.Key]}, not at {part.Value}"));
    }

    private ZumScreen Turned(ZumScreen screen, Vector2 size)
    {
        Game.Resize(size.X * Shrunk, size.Y * Shrunk);
        Settle();
        return screen;
    }

    /// <summary>The places of all that is drawn and does not move.</summary>
    private Dictionary<string, Place> Note(ZumScreen screen)
    {
        var first = Find(screen.Container!.Node);
        // The pause lets animated parts move away from their first place. Those that shift beyond
        // the tolerance, or are there just once, drop out of the note.
        Game.Advance(0.37f);
        var second = Find(screen.Container.Node);
        return first.Where(part => second.TryGetValue(part.Key, out var later) && later.IsNear(part.Value)).ToDictionary();
    }

    private static Dictionary<string, Place> Find(Node root)
    {
        var places = new Dictionary<string, Place>();
        // One buffer outside the loop serves all graphics, since stack memory taken inside it
        // would pile up until the method returns.
        Span<Vector3> corners = stackalloc Vector3[4];
        foreach (var graphic in root.GetAllInChildren<Graphic>())
        {
            var path = PathOf(graphic.Node, root);
            // The match is case-sensitive and looks at the whole path, so what lies beneath a node
            // with such a name is skipped too.
            if (Movers.Any(path.Contains))
                continue;

            graphic.Node.Rect.GetWorldCorners(corners);
            places[path] = new Place(corners[0], corners[2]);
        }

        return places;
    }

    /// <summary>
    /// The index among the siblings keeps apart nodes of the same name, as in "/Panel 0/Icon 2".
    /// The node must lie beneath the root, or the climb runs out of parents.
    /// </summary>
    private static string PathOf(Node node, Node root) =>
        node == root ? "" : $"{PathOf(node.Parent!, root)}/{node.Name} {node.Parent!.Children.ToList().IndexOf(node)}";

    private readonly record struct Place(Vector3 Low, Vector3 High)
    {
        /// <summary>Much on the screens breathes, and stays where it is.</summary>
        private const float MostBreath = 1.3f;

        private float Width => Vector3.Distance(Low, High);

        /// <summary>
        /// The sums of the corners are twice the centres, hence twice the tolerance. The size may
        /// differ by 13 units plus 30 percent of the other's: against a diagonal of 100, anything
        /// less than 43. The allowance follows the argument, so swapping the two places can change
        /// the answer.
        /// </summary>
        public bool IsNear(Place other) =>
            Vector3.Distance(Low + High, other.Low + other.High) < 2 * Tolerance
            && Math.Abs(Width - other.Width) < Tolerance + (MostBreath - 1) * other.Width;
    }
}
