/*
 * Shows the engine's slider, scroll view and input field in the theme's dress. Sliders is a still
 * picture; Rows and Field are paired with Scroll and Write, which play a finger and a keyboard
 * between the pictures. What one call does lasts into the next, so the steps build on each other.
 */
using Engine.Drawing;
using Engine.Hosting.Headless;
using Engine.Input;
using Engine.Scene;
using Engine.Widgets;
using Numora.Look;
using Numora.Look.Widgets;

namespace Gallery.Scenes;

/// <summary>Sliders, lists and fields.</summary>
internal static class WidgetScenes
{
    private const float RowHeight = 150;

    public static GalleryScene[] List { get; } =
    [
        new("slider", Sliders),
        new("scroll-view", Rows) { Moments = [0.2, 0.6, 2.5], Play = Scroll },
        new("input-field", Field) { Moments = [0.2, 0.6], Play = Write },
    ];

    private static void Sliders(Node page)
    {
        float[] values = [0, 0.08f, 0.5f, 1];
        for (var i = 0; i < values.Length; i++)
        {
            var track = Surfaces.Part(page, Parts.BarTrack(onLight: true), 0, 240 + i * 160, 900, 60).Node;
            var room = new Node("Room", track);
            // Keeps 6 free on each side, so the fill stays within the track's edge even at a value
            // of 1.
            room.Rect.Fill(6, 6, 6, 6);
            var fill = Node.Filling("Fill", room);
            fill.Add<Image>(image => image.Colour = Theme.Style.Colour.Jade);
            track.Add<Slider>(slider => (slider.Fill, slider.Value) = (fill, values[i]));
        }
    }

    private static void Rows(Node page)
    {
        var view = Surfaces.Part(page, Parts.Card(), 0, 700, 960, 1000, catches: true).Node;
        var port = new Node("Port", view);
        port.Rect.Fill(30, 30, 30, 60);
        port.Add<RectMask>(mask => mask.Radius = 60);
        var content = new Node("Content", port);
        // Twenty rows of 150 make 3000, three times the height of the card, so there is something
        // to scroll. Row centres run from 75 to 2925, and each row is 20 lower than its share,
        // which leaves the gaps.
        content.Rect.TopStrip(0, 20 * RowHeight);
        for (var i = 0; i < 20; i++)
        {
            Surfaces.Part(content, Parts.Row, 0, (i + 0.5f) * RowHeight, 860, RowHeight - 20);
            Texts.Centred(content, $"Row {i + 1}", Lettering.Label(56), 0, (i + 0.5f) * RowHeight, 800).Raw();
        }

        port.Add<HitArea>();
        port.Add<ScrollView>(scroll => scroll.Content = content);
    }

    // At the top, in the hand, and at rest after a swing.
    private static void Scroll(HeadlessGame game, int picture)
    {
        var start = new System.Numerics.Vector2(game.Host.Stage.Size.X / 2, game.Host.Stage.Size.Y - 1000);
        if (picture == 1)
        {
            game.Press(start);
            // The finger stays down when this call ends, so the second picture shows the list
            // still held. The release in the next call is at this same point, and 1.9 seconds then
            // pass for the list to come to rest.
            game.MoveTo(start, start with { Y = start.Y + 400 }, 0.2);
        }
        else if (picture == 2)
        {
            game.Release(start with { Y = start.Y + 400 });
        }
    }

    private static void Field(Node page)
    {
        var box = Surfaces.Part(page, Parts.FactBox, 0, 400, 820, 150, catches: true).Node;
        // Label and hint have the same place and size, so what is typed appears just where the
        // hint stood.
        var label = Texts.Centred(box, "", Lettering.Label(60), 0, 75, 740).Raw();
        var hint = Texts.Centred(box, "Your name", Lettering.Label(60, Theme.Style.Colour.BiscuitDeep), 0, 75, 740).Raw();
        box.Add<InputField>(field => (field.Label, field.Placeholder, field.CharacterLimit) = (label, hint.Node, 12));
    }

    private static void Write(HeadlessGame game, int picture)
    {
        if (picture == 0)
            return;

        // The field is found by its hint, so these words must match those in Field. The seven
        // letters typed stay below the limit of 12, and Shift with Left then marks the last of
        // them.
        game.Tap("Your name");
        game.Type("Quillon");
        game.Press(Key.Left, KeyModifiers.Shift);
    }
}
