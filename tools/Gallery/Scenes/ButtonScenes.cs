/*
 * Builds pages of buttons and, for one scene, plays a pointer over them. List pairs each scene's
 * name with its builder; button-off reuses Kinds and then switches off what it made. button-touch
 * also has a Play method, Touch, which takes the number of the picture and carries the pointer one
 * step further each time.
 */
using Engine.Hosting.Headless;
using Engine.Scene;
using Engine.Widgets;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Tolvane.UI.Buttons;

namespace Gallery.Scenes;

/// <summary>Buttons, at rest and in the player's hand.</summary>
internal static class ButtonScenes
{
    public static GalleryScene[] List { get; } =
    [
        new("buttons", Kinds),
        new("button-off", page =>
        {
            Kinds(page);
            // Kinds must run first, since this loop reaches only buttons already on the page.
            foreach (var button in page.GetAllInChildren<Button>())
                button.Interactable = false;
        }),
        new("button-touch", page => Buttons.Primary(page, "Play", 0, 500, icon: "play"))
        {
            Moments = [0.3, 0.6, 1],
            Play = Touch,
        },
        new("standard-buttons", StandardButtons),
    ];

    private static void Kinds(Node page)
    {
        Buttons.Primary(page, "Play", 0, 260, icon: "play");
        Buttons.Expert(page, "Expert Level", 0, 500);
        Buttons.Second(page, "Close", 0, 720, 620);
        var kinds = Enum.GetValues<ButtonKind>();
        // Two columns: i / 2 drops the remainder, so kinds 0 and 1 share y 940 and kinds 2 and 3
        // share 1120.
        for (var i = 0; i < kinds.Length; i++)
            Buttons.Raised(page, kinds[i], kinds[i].ToString(), i % 2 == 0 ? -280 : 280, 940 + i / 2 * 180, 500, 124).Label().Raw();
        Buttons.Square(page, "settings", -200, 1700);
        Buttons.Square(page, "back", 0, 1700, 150);
        Buttons.Glass(page, "share", 200, 1700);
        Buttons.Quiet(page, "No thanks", 0, 1900);
    }

    /// <summary>Each colour; the second promises a video.</summary>
    private static void StandardButtons(Node page)
    {
        foreach (var type in Enum.GetValues<ButtonType>())
        {
            // The enum's number picks the row: 0 lies at 500, 1 at 740.
            var button = GenericButtons.Make(page, "Claim", 0, 500 + 240 * (int)type, 640);
            button.SetButtonSprite(type);
            if (type != ButtonType.Orange)
                continue;

            button.SetW2eState(true);
            button.SetButtonW2EText("Claim");
        }
    }

    // Under the pointer, pressed, let go.
    private static void Touch(HeadlessGame game, int picture)
    {
        // Matches the button at 0, 500 in List, turned into stage coordinates, where y counts up
        // from the bottom. Move both together.
        var place = new System.Numerics.Vector2(game.Host.Stage.Size.X / 2, game.Host.Stage.Size.Y - 500);
        if (picture == 0)
            game.MoveTo(place, place, 0);
        else if (picture == 1)
            game.Press(place);
        else
            game.Release(place);
    }
}
