/*
 * Shows picture effects and particle emitters on a grid of numbered places. Show puts a coin on a
 * place and Place an empty node; both take their position from X and Y. Effects and Particles then
 * add components to that node and set their values in a callback.
 */
using Engine.Drawing.Effects;
using Engine.Drawing.Particles;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;

namespace Gallery.Scenes;

/// <summary>What changes the look of a picture, and what flies out of it.</summary>
internal static class EffectScenes
{
    public static GalleryScene[] List { get; } =
    [
        new("effects", Effects),
        new("particles", Particles) { Moments = [0.2, 0.6, 1.4] },
    ];

    private static void Effects(Node page)
    {
        Show(page, 0).Add<DropShadow>(shadow => (shadow.Blur, shadow.Offset) = (10, new(0, 20)));
        Show(page, 1).Add<Outline>(outline => (outline.Width, outline.Colour) = (8, Theme.Style.Colour.Plum));
        Show(page, 2).Add<Glow>(glow => (glow.MaxDistance, glow.Colour) = (60, Theme.Style.Colour.Honey));
        Show(page, 3).Add<Glow>(glow =>
            (glow.MaxDistance, glow.FalloffEnergy, glow.NoiseScale, glow.Colour) = (60, 1, 6, Theme.Style.Colour.Coral));
        Show(page, 4).Add<Blur>();
        Show(page, 5).Add<Greyscale>();
        Show(page, 6).Add<DiagonalCut>();
        // Two effects on one node: the turned, inverted cut goes on before the shadow.
        var lower = Show(page, 7);
        lower.Add<DiagonalCut>(cut => (cut.Angle, cut.Inverted) = (20, true));
        lower.Add<DropShadow>();
    }

    private static void Particles(Node page)
    {
        // Places 0 and 3 are the ends of the top row, -405 and 405, which keeps the burst and the
        // rain apart.
        Place(page, 0).Add<ParticleEmitter>(burst =>
        {
            (burst.PlayOnEnable, burst.Burst, burst.Life) = (true, 24, new(0.8f, 1.2f));
            (burst.Speed, burst.Size, burst.Spin) = (new(80, 260), 24, new(-180, 180));
            burst.Colours = [Theme.Style.Colour.Jade, Theme.Style.Colour.Honey, Theme.Style.Colour.Coral];
        });
        Place(page, 3).Add<ParticleEmitter>(rain =>
        {
            (rain.PlayOnEnable, rain.Loop, rain.Rate, rain.Gravity) = (true, true, 40, 600);
            (rain.ShapeSize, rain.Speed, rain.Colour) = (new(220, 0), 20, Theme.Style.Colour.Sky);
        });
    }

    private static Node Show(Node page, int number) => Surfaces.Art(page, "coin", X(number), Y(number), 200).Node;

    private static Node Place(Node page, int number)
    {
        var node = new Node($"{number}", page);
        node.Rect.Top(X(number), Y(number), 200, 200);
        return node;
    }

    /// <summary>
    /// Four columns 270 apart, centred on 0: places 0 to 3 give -405, -135, 135 and 405, and place
    /// 4 starts again at -405.
    /// </summary>
    private static float X(int number) => number % 4 * 270 - 405;

    /// <summary>
    /// Whole-number division moves down 300 after four places: 3 stays at 200, 4 goes to 500.
    /// </summary>
    private static float Y(int number) => 200 + number / 4 * 300;
}
