/*
 * Shows how far a film has run, as a filled line with a knob at its end. Make builds the nodes and
 * sets them to 0; after that AdwallVideoContainer calls Show on each update with the film's
 * progress, or 0 when it has no film.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using SkiaSharp;

namespace Numora.CrossPromotion;

/// <summary>A thin line on a film that grows with it.</summary>
internal sealed class FilmBar : Component
{
    private const float Height = 10;
    private const float KnobSize = 24;

    private Node _fill = null!;
    private Node _knob = null!;

    public static FilmBar Make(Node parent, float y, float width)
    {
        var track = new Node("Bar", parent);
        track.Rect.Top(0, y, width, Height);
        var line = Node.Filling("Line", track);
        line.Add<RectMask>(mask => mask.Radius = Height / 2);
        Surfaces.On(Node.Filling("Track", line), new FlatPart(SKColors.White.WithAlpha(128)));
        var fill = Node.Filling("Fill", line);
        fill.Add<Image>(image => (image.Colour, image.RaycastTarget) = (Theme.Style.Colour.Honey, false));
        // Hangs on the track and not on the line, whose mask would cut the knob of 24 down to the
        // line's height of 10.
        var knob = Surfaces.Part(track, new FlatPart(SKColors.White), 0, 0, KnobSize, KnobSize).Node;
        var bar = track.Add(new FilmBar { _fill = fill, _knob = knob });
        bar.Show(0);
        return bar;
    }

    /// <param name="share">0 to 1.</param>
    public void Show(float share)
    {
        // The fill's right edge is anchored at this share of the line: 0.25 of a width of 980 ends
        // at 245. The bar thus follows its width without any sum in units.
        _fill.Rect.AnchorMax = new Vector2(share, 1);
        _knob.Rect.Place(new Vector2(share, 0.5f), Vector2.Zero, new Vector2(KnobSize));
    }
}
