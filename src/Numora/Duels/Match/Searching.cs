/*
 * Animates three rings that grow and fade around a question mark while flags circle it. Make
 * builds the nodes, fills the lists and calls Place once, so that all stands right before the
 * first update. OnUpdate then adds the frame's time to _time, and Place works out every scale,
 * alpha and position from that sum alone, so rings and flags keep their distances.
 */
using Engine.Hosting;
using Engine.Scene;
using Numora.Duels.Widgets;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Core;
using Tolvane.Profiles;

namespace Numora.Duels.Match;

/// <summary>Rings that grow around a question mark, and flags that travel along the outermost.</summary>
internal sealed class Searching : Component
{
    private const float Smallest = 172;
    private const float Largest = 318;
    private const float RingSeconds = 1.8f;
    private const float TurnSeconds = 12;

    /// <summary>The flags' way is a little flat: above and below it there are words.</summary>
    private const float WayHeight = 0.84f * Largest;
    private const int Rings = 3;
    private const float FlagWidth = 126;
    private const float MarkSize = 192;

    /// <summary>
    /// Place spaces the flags by their count, so the list may grow or shrink without other changes.
    /// </summary>
    private static readonly string[] Countries = ["CA", "PL", "BR", "PH"];

    private readonly List<PartView> _rings = [];
    private readonly List<Node> _flags = [];
    private float _time;

    public static Node Make(Node parent, float y)
    {
        var node = new Node("Rings", parent);
        node.Rect.Top(0, y, 2 * Largest, 2 * Largest);
        var searching = new Searching();
        var ring = new FlatPart(SKColors.White.WithAlpha(36)) { Border = new Border(SKColors.White.WithAlpha(110), 4) };
        for (var i = 0; i < Rings; i++)
            searching._rings.Add(Surfaces.Part(node, ring, 0, Largest, 2 * Largest, 2 * Largest));
        foreach (var country in Countries)
            searching._flags.Add(MakeFlag(node, country));
        var mark = Surfaces.Part(node, Parts.Plaque with { Radius = 50, FootHeight = 12 }, 0, Largest, MarkSize, MarkSize + 12).Node;
        Texts.Centred(mark, "", Lettering.Display(130, Theme.Style.Colour.Porcelain), 0, MarkSize / 2, MarkSize).Raw().Text = "?";
        node.Add(searching);
        searching.Place();
        return node;
    }

    protected override void OnUpdate()
    {
        _time += GameHost.Require().Clock.Delta;
        Place();
    }

    private void Place()
    {
        for (var i = 0; i < Rings; i++)
        {
            // The rings are a third of a cycle apart. At 0.9 s the first has a share of 0.5: a
            // radius of 245, so a scale of 0.77, and half its alpha. A ring is transparent when
            // its share falls back to 0, which hides the jump from largest to smallest.
            var share = (_time / RingSeconds + (float)i / Rings) % 1;
            _rings[i].Node.Rect.Scale = float.Lerp(Smallest, Largest, share) / Largest;
            _rings[i].Alpha = 1 - share;
        }

        for (var i = 0; i < _flags.Count; i++)
        {
            // Four flags stand a quarter turn apart. The added half step starts the first at 45
            // degrees, so none begins straight above or below the mark.
            var (sin, cos) = MathF.SinCos(2 * MathF.PI * (_time / TurnSeconds + (i + 0.5f) / _flags.Count));
            // Taking off Largest moves the centre of the way from the node's top edge to its
            // middle.
            _flags[i].Rect.AnchoredPosition = new(Largest * cos, WayHeight * sin - Largest);
        }
    }

    private static Node MakeFlag(Node node, string country)
    {
        var flag = FlagFrame.Make(node, 0, Largest, FlagWidth);
        flag.Show(DependencyProvider.Get<PlayerProfileManager>().GetFlagTexture(country), 0);
        return flag.Node;
    }
}
