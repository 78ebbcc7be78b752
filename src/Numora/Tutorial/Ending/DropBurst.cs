/*
 * Plays the burst that follows the full ring: light fades in, a large drop springs to size and
 * small pieces fly out from the middle. Make builds everything in its final look but inactive,
 * PaintAhead prepares the painting, and Play starts the movement. What Build leaves behind is what
 * Play works towards: the alpha of the lights, and the places kept in _pieces.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using SkiaSharp;

namespace Numora.Tutorial.Ending;

/// <summary>The full ring bursts: its water becomes one large drop in a circle of light, and small ones fly out and stay.</summary>
internal sealed class DropBurst : Component
{
    private const float DropSize = 380;
    private const float FirstDropSize = 164;
    private const float DropRise = 6;
    private const float GlowRadius = 460;
    private const float RaysRadius = 1050;
    private const int RayCount = 16;
    private const float TurnDegrees = 16;
    private const float TurnSeconds = 4;
    private const float FlightSeconds = 0.8f;
    private const float FadeSeconds = 0.4f;
    private const float Stagger = 0.02f;

    /// <summary>
    /// Radius is measured to the middle of the line.
    /// </summary>
    private static readonly (float Radius, float Width, float Opacity)[] Circles = [(290, 16, 0.8f), (364, 7, 0.4f)];

    /// <summary>Where each piece comes to rest, from the middle, and its size. Drops point outwards.</summary>
    private static readonly (string Art, float X, float Y, float Size)[] Pieces =
    [
        ("chapter-token", -162, 365, 57), ("chapter-token", 9, 316, 70), ("sparkle", 170, 333, 108), ("chapter-token", 342, 256, 48),
        ("chapter-token", 337, 67, 68), ("chapter-token", 306, -78, 50), ("chapter-token", 283, -238, 64), ("sparkle", 152, -380, 56),
        ("chapter-token", -9, -347, 82), ("chapter-token", -182, -355, 48), ("sparkle", -254, -192, 72), ("chapter-token", -366, -73, 85),
        ("chapter-token", -417, 104, 103), ("sparkle", -265, 222, 58),
    ];

    /// <summary>
    /// Holds the glow, the rays and the circles. Their alpha after Build is the value Play fades
    /// to.
    /// </summary>
    private readonly List<Graphic> _lights = [];
    /// <summary>
    /// Place is the goal of the flight; the node itself waits in the middle until Play.
    /// </summary>
    private readonly List<(Node Node, Vector2 Place)> _pieces = [];
    private Node _drop = null!;
    private Node _rays = null!;

    public static DropBurst Make(Node parent, float y)
    {
        var node = new Node("Burst", parent);
        // The node has no size, so the middle of everything placed in it is this one point.
        node.Rect.Top(0, y, 0, 0);
        node.SetActive(false);
        return node.Add<DropBurst>(burst => burst.Build());
    }

    /// <summary>Has it painted while the ring still fills.</summary>
    public void PaintAhead()
    {
        var host = GameHost.Require();
        host.Renderer.MakeAhead(Node, host.Stage);
    }

    public void Play()
    {
        Node.SetActive(true);
        var ease = Theme.Style.Motion.Ease;
        foreach (var light in _lights)
        {
            // The alpha has to be read before it is set to 0, or the light would fade to nothing.
            // A circle built with 0.8 returns to 0.8.
            var opacity = light.Alpha;
            light.Alpha = 0;
            Tween.Alpha(light, opacity, FadeSeconds);
        }

        // They come to rest: light that turns for ever would have the whole screen drawn for ever.
        Tween.Rotation(_rays.Rect, -TurnDegrees, TurnSeconds, Ease.OutQuad);
        // The drop starts at 164 / 380, about 0.43 of its size, so it first appears 164 wide.
        _drop.Rect.Scale = FirstDropSize / DropSize;
        Tween.Scale(_drop.Rect, 1, FlightSeconds, ease.Spring);
        foreach (var (index, (piece, place)) in _pieces.Index())
        {
            piece.Rect.Scale = 0;
            // Pieces set off 0.02 seconds apart in the order of the table. The last of the 14
            // waits 0.26 seconds and rests after 1.06.
            Tween.Scale(piece.Rect, 1, FlightSeconds, ease.Out, index * Stagger);
            Tween.Anchored(piece.Rect, place, FlightSeconds, ease.Out, index * Stagger);
        }
    }

    /// <summary>
    /// Takes 90 off because the art points up when it is not turned. A place straight above gives
    /// 0, one straight to the right -90.
    /// </summary>
    private static float TurnOutwards(float x, float y) => float.RadiansToDegrees(MathF.Atan2(y, x)) - 90;

    private void Build()
    {
        _lights.Add(Lights.Glow(Node, 0, 0, GlowRadius, SKColors.White));
        _rays = Centred(new Node("Rays", Node), 2 * RaysRadius);
        var light = new RaysPart(SKColors.White.WithAlpha(110), RayCount);
        // Painted for the same size that the rays' node has; both must change together for this
        // work to be of use.
        Theme.Current.Lights.PaintAhead(light, new SKSize(2 * RaysRadius, 2 * RaysRadius));
        _lights.Add(_rays.Add(new WideLight { Light = light, RaycastTarget = false }));
        // The box is wider than the circle by one line width: 2 * 290 + 16 = 596, so a border
        // drawn inwards from 298 to 282 has radius 290 in its middle.
        foreach (var (radius, width, opacity) in Circles)
            _lights.Add(MakeCircle(2 * radius + width, width, opacity));
        foreach (var (art, x, y, size) in Pieces)
            AddPiece(art, new Vector2(x, y), size);
        _drop = Centred(Surfaces.Art(Node, "chapter-token", 0, 0, DropSize).Node, DropSize);
        // Has to come after Centred, which puts the drop back to the exact middle.
        _drop.Rect.AnchoredPosition = new Vector2(0, DropRise);
    }

    private PartView MakeCircle(float size, float width, float opacity)
    {
        var line = new FlatPart(SKColors.White.WithAlpha(0)) { Border = new Border(SKColors.White, width) };
        var circle = Surfaces.Part(Node, line, 0, 0, size, size);
        circle.Alpha = opacity;
        return circle;
    }

    private void AddPiece(string art, Vector2 place, float size)
    {
        var piece = Centred(Surfaces.Art(Node, art, 0, 0, size).Node, size);
        // Sparkles stay upright; just the drops are turned.
        if (art == "chapter-token")
            piece.Rect.RotationZ = TurnOutwards(place.X, place.Y);
        _pieces.Add((piece, place));
    }

    private static Node Centred(Node node, float size)
    {
        node.Rect.Centre(0, 0, size, size);
        return node;
    }
}
