using Engine.Hosting;
using Engine.Scene;
using Engine.Widgets;
using Newtonsoft.Json;
using Numora.Board;
using Numora.Constants;
using Numora.Look.Widgets;
using Tolvane.Screens;

namespace Numora.Tutorial;

/// <summary>How the first steps look: a small board, larger than later ones, and a card that speaks.</summary>
internal static class FtueGameplayLayout
{
    /// <summary>The name of the game, which comes gliding from the splash.</summary>
    public const float WordmarkY = 262;
    public const float WordmarkWidth = 560;

    private const string Level = "level_tutorial.json";
    private const float SpeechMiddle = 580;
    private const float BoardMiddle = 1175;
    private const float TrayTop = 1681;
    private const float TrayHeight = 230;
    private const float TrayWidth = 1097;
    private const float TrayFoot = 10;
    private const float Enlarged = 1.25f;

    public static ITemplate Template => ScreenTemplate.Of<FtueGameplayScreen>((screen, background, content) =>
    {
        screen.Backdrop = Backdrop.Make(background, 0, soft: true);
        background.Add<InputBlocker>(blocker => blocker.CoversSides = true);
        Surfaces.Art(content, "wordmark", 0, WordmarkY, WordmarkWidth, 205);
        var speech = FtueSpeech.Make(content, SpeechMiddle, GameConstants.FTUE_INSTRUCTIONS.Count);
        var cells = Place("Cells", content, BoardMiddle);
        Surfaces.Part(content, Parts.Rack, 0, TrayTop + (TrayHeight + TrayFoot) / 2, TrayWidth, TrayHeight + TrayFoot);
        var rack = Place("Rack", content, TrayTop + TrayHeight / 2 - BoardLayout.SlotsRise * Enlarged);
        // Held by the upper edge as the board is, so that hands stay on what they point at when the window changes.
        var overlay = new Node("Overlay", content);
        overlay.Rect.Top(0, 0, 0, 0);
        screen.Board = new FtueBoard(cells, rack, overlay, speech);
        screen.LevelData = ReadLevel();
    });

    private static Node Place(string name, Node content, float y)
    {
        var place = new Node(name, content);
        place.Rect.Top(0, y, 0, 0);
        place.Rect.Scale = Enlarged;
        return place;
    }

    private static PuzzleLevelData ReadLevel()
    {
        var file = Path.Combine(GameHost.Require().ContentFolder, "levels", Level);
        return JsonConvert.DeserializeObject<PuzzleLevelData>(File.ReadAllText(file))
            ?? throw new InvalidDataException("The level of the first steps is empty.");
    }
}
