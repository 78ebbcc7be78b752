/*
 * Chooses the particle effects for a chapter from its land and hour. For returns templates, so no
 * emitter exists until one of them is made. There is one effect for the land, and a second for
 * fireflies where the hour and the land allow it.
 */
using Engine.Drawing.Particles;
using Engine.Scene;
using Numora.Landscapes;
using Numora.Look;
using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Chapters;

/// <summary>What drifts through the air of a chapter: what its land has to give, and fireflies after dusk.</summary>
internal static class ChapterParticles
{
    /// <summary>
    /// Holds for one emitter, so a chapter with fireflies can have 48 particles. A Rate of 3 and a
    /// Life of 6 to 10 would give 18 to 30.
    /// </summary>
    private const int Most = 24;

    /// <summary>Canvas units, around the middle of the scene.</summary>
    private const float Width = 1080;
    private const float Height = 1920;

    private static Colours Colour => Theme.Style.Colour;

    public static List<ITemplate> For(Chapter chapter)
    {
        // Lands without a case of their own get seeds, so a new land works without a change here.
        var air = chapter.Land switch
        {
            Land.Blossom => Drifting("Petals", Colour.CoralLight, size: new(10, 18), speed: 50, direction: 250),
            Land.Peaks => Drifting("Snow", Colour.Porcelain, size: new(5, 11), speed: 60, direction: 270),
            Land.Dunes => Drifting("Sand", Colour.Biscuit, size: new(2, 5), speed: 120, direction: 0),
            Land.Lake or Land.Coast => Drifting("Spray", Colour.SkyLight, size: new(3, 7), speed: 25, direction: 60),
            _ => Drifting("Seeds", Colour.Cream, size: new(4, 9), speed: 30, direction: 20),
        };
        // A lake at dusk gets spray and fireflies; peaks at night get only snow.
        return chapter.Hour is Hour.Dusk or Hour.Night && chapter.Land is not (Land.Dunes or Land.Peaks)
            ? [air, Drifting("Fireflies", Colour.HoneyLight, size: new(5, 9), speed: 18, direction: 90)]
            : [air];
    }

    /// <summary>
    /// The speed given is the fastest: 60 means 30 to 60.
    /// </summary>
    private static Template<ParticleEmitter> Drifting(string name, SKColor colour, ValueRange size, float speed, float direction) =>
        new(() => new Node(name).Add(new ParticleEmitter
        {
            PlayOnEnable = true,
            Loop = true,
            Rate = 3,
            MostParticles = Most,
            Life = new ValueRange(6, 10),
            Size = size,
            Speed = new ValueRange(speed / 2, speed),
            Direction = direction,
            Spread = 40,
            ShapeSize = new(Width, Height),
            Colours = [colour],
        }));
}
