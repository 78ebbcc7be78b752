/*
 * Draws the weekly leagues as a row of badges joined by lines and marks one of them. Make builds
 * the nodes once, in the order lines, ring, badges, so that the later ones lie over the earlier.
 * Show then only moves the ring and recolours, fades and scales what is there, so it may be called
 * again for another league.
 */
using Engine.Drawing;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;

namespace Numora.Leaderboard;

/// <summary>All leagues in a row: those behind the player, his own in a ring, and pale ones ahead.</summary>
internal sealed class LeaguePath : Component
{
    private const float Step = 116;
    private const float Size = 78;
    private const float OwnSize = 104;
    private const float Ahead = 0.4f;
    private const float LineWidth = 8;

    private readonly List<Image> _badges = [];
    private readonly List<PartView> _lines = [];

    public required Node Ring { get; init; }

    /// <summary>
    /// Centre of the lowest league's badge, chosen so that the row's middle is at 0: five leagues
    /// would run from -232 to 232.
    /// </summary>
    private static float First => -Step * (WeeklyLeagues.Names.Length - 1) / 2;

    public static LeaguePath Make(Node parent, float y)
    {
        var node = new Node("Path", parent);
        node.Rect.Top(0, y, 1080, OwnSize);
        // ToList creates the lines at once, before the ring; Select alone would wait. Line i lies
        // halfway between badges i - 1 and i.
        var lines = Enumerable.Range(1, WeeklyLeagues.Names.Length - 1)
            .Select(i => Surfaces.Part(node, new FlatPart(Theme.Style.Colour.Honey, 0), First + (i - 0.5f) * Step, OwnSize / 2, Step, LineWidth))
            .ToList();
        var ring = Surfaces.Part(
            node, new FlatPart(Theme.Style.Colour.Plum) { Border = new Border(Theme.Style.Colour.Honey, 7) }, 0, OwnSize / 2, OwnSize + 20, OwnSize + 20).Node;
        var path = node.Add(new LeaguePath { Ring = ring });
        path._lines.AddRange(lines);
        path._badges.AddRange(WeeklyLeagues.Names.Select((_, i) =>
            Surfaces.Art(node, LeagueHeader.BadgeOf(i), First + i * Step, OwnSize / 2, Size)));
        return path;
    }

    public void Show(int league)
    {
        Ring.Rect.AnchoredPosition = Ring.Rect.AnchoredPosition with { X = First + league * Step };
        foreach (var (i, badge) in _badges.Index())
        {
            badge.Alpha = i > league ? Ahead : 1;
            badge.Node.Rect.Scale = i == league ? (OwnSize - 24) / Size : 1;
        }

        // For league 2 the lines at 0 and 1 are honey: they lead up to its badge.
        foreach (var (i, line) in _lines.Index())
            line.Part = new FlatPart(i < league ? Theme.Style.Colour.Honey : Theme.Style.Colour.PlumLight, 0);
    }
}
