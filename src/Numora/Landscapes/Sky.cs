/*
 * Paints the background of a picture from back to front: colour band, stars, sun or moon, clouds
 * and, without a moon, birds. Stars and clouds go through Scatter and so also fill the room beside
 * the picture, while the disc and the birds are painted once. Paint also places the sun in the
 * shared scenery, which AwayFromSun relies on, so it must run before anything that asks for that
 * side.
 */
namespace Numora.Landscapes;

/// <summary>Colours, stars, sun or moon, clouds and birds.</summary>
internal sealed class Sky(Scenery scenery)
{
    private readonly Brush _brush = scenery.Brush;
    private readonly HourLight _hour = scenery.Hour;
    private readonly SeededRandom _random = scenery.Random;

    public void Paint()
    {
        var sky = _hour.Sky;
        _brush.Band(0, Scenery.Height, Blend.Of((0, sky[0]), (0.2, sky[1]), (0.4, sky[2]), (0.53, sky[3])));
        scenery.Scatter(PaintStars);
        // Must come before PaintDisc, which reads SunX and SunY. It draws two numbers itself, so
        // moving it would change the clouds too.
        scenery.PlaceSun();
        PaintDisc();
        scenery.Scatter(PaintClouds);
        if (!_hour.Moon)
            PaintBirds();
    }

    private void PaintStars(double left)
    {
        // Rounds to the nearest whole number; a share of 0 gives no stars.
        var count = (int)Math.Floor(150 * _hour.Stars + 0.5);
        for (var i = 0; i < count; i++)
        {
            // The square root of a second draw makes stars denser towards the top and keeps them
            // above 980. Their opacity also falls on the way down, to half at 650.
            var y = _random.Between(10, 980) * Math.Sqrt(_random.Next());
            var x = left + _random.Between(0, Scenery.Width);
            var radius = _random.Between(1.6, 4.2);
            _brush.Disc(x, y, radius, Tint.White.Fade(_random.Between(0.35, 0.95) * (1 - y / 1300)));
        }
    }

    private void PaintDisc()
    {
        var (x, y, radius, halo) = (scenery.SunX, scenery.SunY, _hour.DiscRadius, _hour.Halo);
        _brush.Glow(x, y, radius * 7.5, Blend.Of(
            (0, halo.Fade(0.75)), (0.25, halo.Fade(0.38)), (0.6, halo.Fade(0.1)), (1, halo.Fade(0))));
        _brush.Disc(x, y, radius * 1.75, halo.Fade(0.28));
        _brush.Disc(x, y, radius * 1.35, halo.Fade(0.4));
        _brush.Disc(x, y, radius, _hour.Disc);
        if (!_hour.Moon)
            return;
        var crater = halo.Fade(0.45);
        _brush.Disc(x - radius * 0.3, y - radius * 0.2, radius * 0.2, crater);
        _brush.Disc(x + radius * 0.32, y + radius * 0.12, radius * 0.14, crater);
        _brush.Disc(x - radius * 0.02, y + radius * 0.45, radius * 0.1, crater);
    }

    private void PaintClouds(double left)
    {
        // One cloud for each sixth of the stretch, about 320 wide, avoids large gaps. The
        // arguments draw their numbers from left to right, so their order matters.
        for (var i = 0; i < 6; i++)
            PaintCloud(
                left + Scenery.Width * (i + _random.Between(0.1, 0.9)) / 6,
                _random.Between(0.09, 0.42) * Scenery.Height,
                _random.Between(240, 520),
                _random.Between(0.35, 0.8));
    }

    /// <summary>Three lozenges on one another, all thinning out towards the common base.</summary>
    private void PaintCloud(double x, double y, double width, double opacity)
    {
        var height = width * 0.13;
        // The three lozenges share one outline and one fill, so their overlaps do not become
        // denser. For a width of 400 they are 52, 57 and 57 high and reach 117 above y.
        var cloud = new Outline();
        Lozenge(x, y, width, height);
        Lozenge(x - width * _random.Between(0.02, 0.12), y - height * 0.55, width * 0.62, height * 1.1);
        Lozenge(x + width * _random.Between(0.04, 0.16), y - height * 1.15, width * 0.34, height * 1.1);
        _brush.Fill(cloud, Blend.Of(_hour.Cloud.Fade(opacity), _hour.Cloud.Fade(opacity * 0.12)));

        void Lozenge(double middle, double foot, double w, double h) =>
            cloud.Bar(middle - w / 2, foot - h, w, h, h / 2);
    }

    private void PaintBirds()
    {
        var flockX = Scenery.Middle + _random.Between(-330, 100);
        var flockY = _random.Between(690, 900);
        var colour = _hour.Sky[0].Mix(new(0x2E, 0x27, 0x47), 0.45).Fade(0.6);
        for (var i = 0; i < 4; i++)
        {
            // The gap is drawn anew and multiplied by i, so bird 0 stands at flockX and bird 3
            // between 138 and 210 to its right.
            var x = flockX + i * _random.Between(46, 70);
            var y = flockY + _random.Between(-44, 44);
            var size = _random.Between(11, 19);
            var wings = Outline.From(x - size, y - size * 0.5)
                .Bend(x - size * 0.4, y - size * 0.7, x, y)
                .Bend(x + size * 0.4, y - size * 0.7, x + size, y - size * 0.5);
            _brush.Line(wings, colour, 4, round: true);
        }
    }
}
