using SkiaSharp;

namespace Numora.Landscapes;

/// <summary>What all layers of one picture share: its light, its land, its brush and its row of random numbers.
/// Layers must draw those numbers in a fixed order, or the chapter gets another picture.</summary>
internal sealed class Scenery
{
    public const int Width = 1917;
    public const int Height = 2556;
    public const double Middle = Width / 2.0;
    private const double PhoneWidth = 1179;

    private uint _scattered;

    /// <param name="side">Room beside the picture, left and right, for windows that are wider still.</param>
    /// <param name="isWide">For a wide window.</param>
    public Scenery(Chapter chapter, Palette palette, Brush brush, int side, bool isWide)
    {
        IsWide = isWide;
        Side = side;
        _scattered = (uint)chapter.Seed * 1000;
        Chapter = chapter;
        Hour = palette.Hours[chapter.Hour];
        Land = palette.Lands[chapter.Land];
        Brush = brush;
        Random = new SeededRandom((uint)(chapter.Seed * 7919 + 17));
    }

    public Chapter Chapter { get; }
    public bool IsWide { get; }
    public HourLight Hour { get; }
    public LandColours Land { get; }
    public Brush Brush { get; }
    public SeededRandom Random { get; }
    public int Side { get; }
    public double SunX { get; private set; }
    public double SunY { get; private set; }

    /// <summary>The side of the middle on which the sun does not stand: -1 left, 1 right.</summary>
    public int AwayFromSun => SunX > Middle ? -1 : 1;

    public bool LampsLit => Hour.Moon || Chapter.Hour == Landscapes.Hour.Sunset;

    /// <summary>
    /// Where a landmark stands that is <paramref name="usual"/> from the middle. There a wide window has the name of the game or
    /// the chapter's words: it stands beside them, and further out where there is more room.
    /// </summary>
    public double FromMiddle(double usual) => IsWide ? 590 + Math.Min(Side, 660) / 1.5 : usual;

    public void PlaceSun()
    {
        SunX = Middle + (Hour.DiscAt[0] - 0.5) * PhoneWidth + Random.Between(-50, 50);
        SunY = Hour.DiscAt[1] * Height + Random.Between(-30, 30);
    }

    /// <summary>
    /// Strews things over the picture and, with numbers of their own, over the room beside it, so that the picture
    /// itself is the same in every window.
    /// </summary>
    /// <param name="strew">Gets the left edge of the stretch to fill; each is as wide as the picture.</param>
    public void Scatter(Action<double> strew)
    {
        strew(0);
        for (var stretch = 1; (stretch - 1) * Width < Side; stretch++)
        {
            var left = stretch * Width;
            Random.Aside(++_scattered * 2654435761, () => strew(-left));
            Random.Aside(++_scattered * 2654435761, () => strew(left));
        }
    }

    /// <summary>A colour as it looks at a depth from 0 (at your feet) to 1 (lost in the haze).</summary>
    public SKColor Lit(SKColor colour, double depth) => colour
        .Under(Hour.Light)
        .Mix(Hour.Shade, Math.Max(0, 0.3 - depth) * 0.8)
        .Mix(Hour.Fog, depth);

    /// <summary>Flowers keep more of their colour at night than the ground does.</summary>
    public SKColor Petal(SKColor colour) => colour.Under([.. Hour.Light.Select(part => 0.4 + 0.6 * part)]);

    public void Mist(double y, double height, double opacity) => Brush.Band(
        y - height / 2, height, Blend.Of((0, Hour.Fog.Fade(0)), (0.5, Hour.Fog.Fade(opacity)), (1, Hour.Fog.Fade(0))));
}
