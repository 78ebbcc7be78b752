/*
 * Lists two gallery scenes, each a name with a method that fills a page: equation pictures,
 * countdown rings and a message strip in one, a multiplier meter in the other.
 */
using Engine.Scene;
using Numora.Breaks;
using Numora.Look.Widgets;
using Numora.Store.Multiplier;
using Tolvane.House;

namespace Gallery.Scenes;

/// <summary>What films, breaks and the strip are made of, and the meter that multiplies a reward.</summary>
internal static class BreakScenes
{
    private const float StripHeight = 180;

    public static GalleryScene[] List { get; } =
    [
        new("breaks", Breaks) { Moments = [0.5] },
        new("multiplier-meter", page => MultiplierLayout.MakeMeter(page)) { Moments = [0.1, 0.45] },
    ];

    private static void Breaks(Node page)
    {
        EquationPicture.Make(page, "56 / 7 = 8", 300);
        EquationPicture.Make(page, "1 + 3 + 5 = 9", 480);
        // Index counts 0, 1, 2, so place - 1 sets the rings at -300, 0 and 300, with shares of 0,
        // 0.3 and 1.
        foreach (var (place, share) in new[] { 0, 0.3f, 1 }.Index())
            Rings.Countdown(page, (place - 1) * 300, 760, 118).SetValue(share);
        var room = new Node("Room", page);
        room.Rect.Top(0, 1100, 1179, StripHeight);
        var strip = StripLayout.Template.Create(room);
        strip.Say(new HouseMessage("Try today’s daily challenge", "tab-daily") { Open = () => { } });
        strip.Show();
    }
}
