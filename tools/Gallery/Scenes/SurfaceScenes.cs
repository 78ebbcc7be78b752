/*
 * Lays out the theme's painted parts side by side, so that a change of style can be seen at a
 * glance. Each builder places its parts by hand: x counts from the middle of the parent, y from
 * its top down, and both give the centre of the part. Cells and Tiles put their pieces over a bed
 * or rack whose measures they must match.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;

namespace Gallery.Scenes;

/// <summary>Cards, plates, bars and cells.</summary>
internal static class SurfaceScenes
{
    public static GalleryScene[] List { get; } =
    [
        new("cards", Cards),
        new("plates", Plates),
        new("cells", Cells),
        new("tiles", Tiles),
    ];

    private static void Cards(Node page)
    {
        Surfaces.Part(page, Parts.Card(), 0, 480, 940, 720);
        Surfaces.Part(page, Parts.Plaque, 0, 120, 620, 130);
        Surfaces.Part(page, Parts.FactBox, -230, 500, 380, 300);
        Surfaces.Part(page, Parts.EventFace, 230, 500, 300, 300);
        Surfaces.Part(page, Parts.PlumCard, 0, 1200, 940, 480);
        Surfaces.Part(page, Parts.Toaster, 0, 1620, 800, 130);
        Surfaces.Part(page, Parts.Footer, 0, 2360, 1179, 300);
        Surfaces.Part(page, Parts.TabPlate, -300, 2300, 240, 200);
    }

    private static void Plates(Node page)
    {
        (string Name, Part Part)[] parts =
        [
            ("pill", Parts.Pill), ("chip", Parts.Chip), ("tap line", Parts.TapLine), ("glass", Parts.Glass),
            ("row", Parts.Row), ("done row", Parts.DoneRow), ("badge", Parts.Badge(Theme.Style.Colour.Coral)),
            ("icon plate", Parts.IconPlate), ("bar track", Parts.BarTrack(onLight: true)), ("switch on", Parts.Switch(true)),
            ("switch off", Parts.Switch(false)),
        ];
        // Rows are 200 apart, from 180 down to 2180 for the eleventh. The dial follows on its own
        // below, as it needs a square and has no name beside it.
        for (var i = 0; i < parts.Length; i++)
        {
            var y = 180 + i * 200;
            Texts.FromLeft(page, parts[i].Name, Lettering.Label(44), 80, y, 360).Raw();
            Surfaces.Part(page, parts[i].Part, 200, y, parts[i].Part is SwitchPart ? 220 : 560, 120);
        }

        Surfaces.Part(page, Parts.Dial, 460, 2400, 200, 200);
    }

    private static void Cells(Node page)
    {
        const float Size = 150;
        // Leaves out looks without a face, which would show nothing of their own, and those whose
        // names begin with Symbol.
        var looks = Enum.GetValues<CellLook>().Where(look => Theme.Style.Cell.States[look].Face != null && !look.ToString().StartsWith("Symbol", StringComparison.Ordinal)).ToList();
        // In units of one cell: three strips six cells wide, on rows 0, 2 and 4. The empty rows
        // between them hold the names.
        var strips = Enumerable.Range(0, 3).Select(row => SKRect.Create(0, row * 2, 6, 1)).ToList();
        Surfaces.Part(page, Parts.Bed(strips, Size), 0, 560, Size * 6, Size * 5);
        for (var i = 0; i < looks.Count; i++)
        {
            // Six looks to a strip: number 8 falls in column 2 of the second strip, at x -75 and y
            // 560. The 260 is the bed's top, 185, plus half a cell. The three strips hold 18
            // looks; more would run off the bed.
            var (x, y) = (-2.5f * Size + i % 6 * Size, 260 + i / 6 * 2 * Size);
            Surfaces.Part(page, Parts.Cell(looks[i]), x, y, Size, Size);
            Texts.Centred(page, looks[i].ToString(), Lettering.Text(26), x, y + Size * 0.75f, Size).Raw();
        }
    }

    private static void Tiles(Node page)
    {
        Surfaces.Part(page, Parts.Rack, 0, 400, 1080, 420);
        for (var i = 0; i < 6; i++)
        {
            var x = -400 + i * 160;
            Surfaces.Part(page, Parts.Socket(130), x, 320, 130, 130);
            // Comes after the socket, so that the lifted fourth tile lies over it; the others rest
            // at 480, below the sockets.
            Surfaces.Part(page, Parts.Tile(130, lifted: i == 3), x, i == 3 ? 260 : 480, 130, 130);
            Texts.Centred(page, (i * 7 + 3).ToString(), Lettering.Number(64), x, i == 3 ? 254 : 474, 120).Raw();
        }
    }
}
