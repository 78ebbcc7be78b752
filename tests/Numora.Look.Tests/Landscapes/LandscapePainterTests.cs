/*
 * Paints landscapes of chapters with fixed seeds and compares them with stored colours, coarsely
 * enough to allow tiny differences in drawing. Each picture is divided into eight rows of six
 * fields, the mean colour of each field is taken from the raw pixels, and no channel may be more
 * than 2 away from the stored value. The stored fields are read row by row, in the order in which
 * the loop counts them.
 */
using Numora.Landscapes;
using Numora.Tests.Look;
using SkiaSharp;

namespace Numora.Tests.Landscapes;

/// <summary>Holds the pictures to those that were designed: a changed order of random numbers moves every tree.</summary>
public sealed class LandscapePainterTests
{
    private const int Columns = 6, Rows = 8;

    /// <summary>Seed of a chapter, and the mean colours of its designed picture in eight rows of six fields.</summary>
    public static TheoryData<int, string> Designed => new()
    {
        {
            20, """
            7262A6 7262A6 7262A6 7564A6 7D6BA7 7262A6
            A46BA4 A36BA4 A46CA3 A56DA3 A46BA3 A36BA4
            D28191 D38493 D68990 D88E91 D2838F CF7D90
            DE9A81 DC9F86 DBA081 DFA687 D69E81 DC9C82
            BD9A89 BD9A89 BD9A89 BF9C8A BC9A88 BC9A88
            92818A 928189 988484 988688 92818A 91808A
            78675D 80725E A38B72 8B7B61 81735E 78685E
            543E5A 594559 67555D 746064 594458 543E5A
            """
        },
        {
            27, """
            7262A6 7262A6 7262A6 7262A6 7262A6 7262A6
            A870A4 A46CA4 AB73A4 A46CA3 A871A4 A46BA4
            CF7D90 D28291 D6888F D88C8F D2818F D38292
            EC9A84 EE9A83 EDA180 F5B089 EE9C82 EC9A84
            D59F7E D0987D CB947A D59E7D CD9C79 CD9E78
            AE906A AA8E68 B3946B B4936C B1916B A88D67
            87715E 87735C A1866E 8E7961 86735C 826F5D
            5A415C 644D5C 766161 7A6463 624C5B 5C425C
            """
        },
        {
            43, """
            18214C 17214C 1B2450 202A55 1D2652 19224E
            243065 212D61 344074 707BA4 313E72 222E63
            2E3C78 2E3D79 3C4B86 51619A 374681 303F7B
            49598D 4A5A8C 465891 495A92 47578C 46578C
            5A6688 5B688B 576384 636B85 596688 586485
            525B76 545C78 535B75 535B75 525B77 555C76
            3A3E53 404457 424558 404458 434659 3B3F53
            1D203C 23263F 2A2C44 2A2D44 22263F 1D203B
            """
        },
    };

    [Theory]
    [MemberData(nameof(Designed))]
    public void Paints_the_designed_picture(int seed, string fields)
    {
        var style = GameStyle.Load();
        using var picture = new SKBitmap(Scenery.Width, Scenery.Height, SKColorType.Bgra8888, SKAlphaType.Opaque);
        // The canvas is disposed before the pixels are read, so that the drawing is complete.
        using (var canvas = new SKCanvas(picture))
            LandscapePainter.Paint(canvas, style.Chapters.Single(chapter => chapter.Seed == seed), style.Landscape);

        var designed = fields.Split((char[])[' ', '\n'], StringSplitOptions.RemoveEmptyEntries);
        for (var i = 0; i < designed.Length; i++)
        {
            // Trim takes off a carriage return, which stays behind when the source has Windows
            // line ends.
            var expected = SKColor.Parse(designed[i].Trim());
            // Field 13, for example, is column 1 in row 2.
            var actual = MeanColour(picture, i % Columns, i / Columns);
            Assert.True(Distance(expected, actual) <= 2, $"field {i}: {actual} instead of {expected}");
        }
    }

    private static SKColor MeanColour(SKBitmap picture, int column, int row)
    {
        // Multiplying before dividing lets neighbours share their border, so no pixel is left out
        // or counted twice, even if the width is not a multiple of six: 100 pixels would give 0 to
        // 16, 16 to 33, and so on up to 100.
        int left = column * picture.Width / Columns, right = (column + 1) * picture.Width / Columns;
        int top = row * picture.Height / Rows, bottom = (row + 1) * picture.Height / Rows;
        long red = 0, green = 0, blue = 0, count = (long)(right - left) * (bottom - top);
        var pixels = picture.GetPixelSpan();
        for (var y = top; y < bottom; y++)
            for (var x = left; x < right; x++)
            {
                // Follows the Bgra8888 format of the bitmap: four bytes a pixel, blue first. Rows
                // are stepped by RowBytes, which may be more than four times the width.
                var at = y * picture.RowBytes + x * 4;
                (blue, green, red) = (blue + pixels[at], green + pixels[at + 1], red + pixels[at + 2]);
            }
        return new SKColor((byte)(red / count), (byte)(green / count), (byte)(blue / count));
    }

    /// <summary>
    /// The largest difference in one channel, without alpha: 7262A6 and 7462A6 are 2 apart and
    /// still pass, 7562A6 would be 3 away and fail.
    /// </summary>
    private static int Distance(SKColor a, SKColor b) =>
        Math.Max(Math.Abs(a.Red - b.Red), Math.Max(Math.Abs(a.Green - b.Green), Math.Abs(a.Blue - b.Blue)));
}
