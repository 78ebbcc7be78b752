/*
 * Registers a drawing for each puzzle of each event with the content system and loads the finished
 * sprites from there. Register must run before Load or LoadSmall, which find the drawing by a key
 * made of event and puzzle. Events with the same set share the same JigsawDrawing objects, and so
 * the sprites these still hold.
 */
using System.Globalization;
using System.Numerics;
using Engine.Content;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Timing;
using Numora.Look;
using Tolvane.Assets;
using Tolvane.Core;

namespace Numora.Jigsaw.Pictures;

/// <summary>Finds the picture of a puzzle. The sets of pictures take turns from event to event.</summary>
internal static class JigsawPictures
{
    /// <summary>Fills a frame until its picture is drawn.</summary>
    public static Sprite Blank { get; } = Sprite.Painted("Blank", Vector2.One, (canvas, _) => canvas.Clear(Theme.Style.Tint.PlumOnLight));

    /// <summary>Everything that an event shows.</summary>
    public static string Label(int eventIndex) => string.Create(CultureInfo.InvariantCulture, $"jigsaw_event_{eventIndex}");

    public static void Register(IContentSystem content)
    {
        // The first character of a file name decides its set, and the ordinal order within the set
        // is the number of the puzzle. A file added or renamed can therefore change which picture
        // a saved event shows.
        var sets = content.KeysOf("jigsaw").Select(key => Path.GetFileNameWithoutExtension(key)!)
            .GroupBy(name => name[0])
            .OrderBy(set => set.Key)
            .Select(set => set.Order(StringComparer.Ordinal).Select(name => new JigsawDrawing(name)).ToList())
            .ToList();
        // There must be a set for each result of SetOf and five drawings in each set, or the index
        // throws here. Events 1 and 6 both take set 0, since (6 - 1) % 5 = 0.
        for (var i = 0; i < JigsawCalendar.EventCount; i++)
            for (var puzzle = 0; puzzle < JigsawCalendar.Puzzles; puzzle++)
                content.Register(KeyOf(i, puzzle), sets[JigsawCalendar.SetOf(i)][puzzle], Label(i));
    }

    /// <summary>
    /// Waits first for the lookup, then for the drawing, which answers without painting while its
    /// sprite is still held.
    /// </summary>
    public static async Task<Sprite> Load(int eventIndex, int puzzle) => await (await Find(eventIndex, puzzle)).Load();

    /// <summary>For thumbnails.</summary>
    public static async Task<Sprite> LoadSmall(int eventIndex, int puzzle) => await (await Find(eventIndex, puzzle)).LoadSmall();

    /// <summary>Has pictures painted in the size in which they will be shown next.</summary>
    public static Task Prepare(IEnumerable<Sprite> pictures, float size)
    {
        // Read before the work is handed to Workers, so that the painting itself does not reach
        // for the stage.
        var pixelScale = GameHost.Require().Stage.PixelScale;
        return Workers.Run(() =>
        {
            foreach (var picture in pictures)
                picture.Prepare(new Vector2(size), pixelScale);
        });
    }

    /// <summary>
    /// Registration and lookup both build their key here, so they cannot drift apart.
    /// </summary>
    private static string KeyOf(int eventIndex, int puzzle) =>
        string.Create(CultureInfo.InvariantCulture, $"{Label(eventIndex)}/JigsawCompletedImage_{puzzle}_big.png");

    private static async Task<JigsawDrawing> Find(int eventIndex, int puzzle) =>
        await DependencyProvider.Get<AssetProvider>().LoadAssetAsync<JigsawDrawing>(KeyOf(eventIndex, puzzle))
        ?? throw new InvalidOperationException($"There is no picture {puzzle} of event {eventIndex}.");
}
