/*
 * Paints one layer of sand per call, a random ridge drawn as a hill with darker slip faces along
 * it, and returns the ridge so that trees and landmarks can stand on it.
 */
namespace Numora.Landscapes;

/// <summary>Hills of sand, each with shaded slip faces.</summary>
internal sealed class Dunes(Scenery scenery)
{
    private readonly Hills _hills = new(scenery);
    private readonly SeededRandom _random = scenery.Random;

    public Ridge Paint(double y, double swing, double length, double depth, double mist = 0.5)
    {
        var ridge = _random.Wave(y, swing, length);
        _hills.Paint(ridge, y - swing, scenery.Land.Ground, depth, mist: mist);
        var shade = scenery.Lit(scenery.Land.Deep, depth + 0.12).Fade(0.4);
        scenery.Scatter(left =>
        {
            // Steps are at least 0.7 of length and a face is 0.42 wide, so neighbours do not
            // overlap: 434 against 260 for a length of 620.
            for (var x = left + _random.Between(60, 300); x < left + Scenery.Width; x += _random.Between(0.7, 1.1) * length)
                scenery.Brush.Fill(SlipFace(ridge, x, length * 0.42, swing), shade);
        });
        return ridge;
    }

    private static Outline SlipFace(Ridge ridge, double x, double width, double swing)
    {
        var face = Outline.From(x, ridge(x) + 2);
        // Quarters add up exactly in binary, so the fourth step ends right at share 1.
        for (var share = 0.25; share <= 1; share += 0.25)
            face.Line(x + width * share, ridge(x + width * share) + 2);
        return face
            .Bend(x + width * 0.5, ridge(x + width * 0.5) + swing * 1.3, x + width * 0.12, ridge(x) + swing * 2.1)
            .Bend(x + width * 0.26, ridge(x) + swing * 0.8, x, ridge(x) + 2)
            .Close();
    }
}
