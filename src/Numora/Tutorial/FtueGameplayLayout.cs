/*
 * Lays out the play screen of the first steps and sets the Backdrop, Board and LevelData that the
 * screen's Initialize relies on. In a tall window the parts stand in one column at fixed heights.
 * In a wide one the board stands on the left, while wordmark, speech and tray share a column on
 * the right. WideEnlarged finds the board's scale, WideGap the space that scale leaves, and BoardX
 * and CardX the two middles.
 */
using System.Numerics;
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

    /// <summary>In a wide window board and tray stand side by side, as one group in the middle.</summary>
    private const float WideBoardMiddle = 720;
    private const float WideWordmarkY = 320;
    private const float WideSpeechMiddle = 610;
    private const float WideTrayTop = 860;
    private const float WideTrayHeight = 256;
    private const float WideMostEnlarged = 1.4f;
    private const float WideBoard = 600;
    private const float WideLeastGap = 36;
    private const float WideMostGap = 140;

    /// <summary>The middle of the name in a wide window.</summary>
    public static Vector2 WideWordmark => new(CardX(GameHost.Require().Stage.Frame), WideWordmarkY);

    public static ITemplate Template => ScreenTemplate.Of<FtueGameplayScreen>((screen, background, content) =>
    {
        screen.Backdrop = Backdrop.Make(background, 0, soft: true);
        background.Add<InputBlocker>(blocker => blocker.CoversSides = true);
        Surfaces.Art(content, "wordmark", 0, WordmarkY, WordmarkWidth, 205)
            .Wide((rect, frame) => rect.Top(CardX(frame), WideWordmarkY, WordmarkWidth, 205));
        // The wide place keeps the height the card has at that moment, because FtueSpeech.Show
        // changes it for a second line.
        var speech = FtueSpeech.Make(content, SpeechMiddle, GameConstants.FTUE_INSTRUCTIONS.Count)
            .Wide((rect, frame) => rect.Top(CardX(frame), WideSpeechMiddle, Cards.Width, rect.SizeDelta.Y));
        var cells = Place("Cells", content, BoardMiddle, frame => new(BoardX(frame), WideBoardMiddle));
        // The foot lengthens the tray only downwards: a height of 240 around 1681 + 120 = 1801
        // leaves the top edge at 1681.
        Surfaces.Part(content, Parts.Rack, 0, TrayTop + (TrayHeight + TrayFoot) / 2, TrayWidth, TrayHeight + TrayFoot)
            .Wide((rect, frame) => rect.Top(CardX(frame), WideTrayTop + (WideTrayHeight + TrayFoot) / 2, Cards.Width, WideTrayHeight + TrayFoot));
        // SlotsRise counts in the rack's own units, so it is multiplied by the scale before it is
        // taken from the tray's middle, 1681 + 115 = 1796.
        var rack = Place(
            "Rack", content, TrayTop + TrayHeight / 2 - BoardLayout.SlotsRise * Enlarged,
            frame => new(CardX(frame), WideTrayTop + WideTrayHeight / 2 - BoardLayout.SlotsRise * WideEnlarged(frame)));
        var overlay = new Node("Overlay", content);
        overlay.Rect.Top(0, 0, 0, 0);
        screen.Board = new FtueBoard(cells, rack, overlay, speech);
        screen.LevelData = ReadLevel();
    });

    /// <summary>
    /// With 1000 units free beside the card, 1000 / 600 is cut to 1.4; with 660 free the scale is
    /// 1.1.
    /// </summary>
    private static float WideEnlarged(float frame) => Math.Min(WideMostEnlarged, (frame - Cards.Width) / WideBoard);

    /// <summary>
    /// With 1000 units free the board takes 600 * 1.4 = 840 and leaves 160, which is cut to 140.
    /// With 660 free nothing is left, and the gap is raised to 36.
    /// </summary>
    private static float WideGap(float frame) =>
        Math.Clamp(frame - Cards.Width - WideBoard * WideEnlarged(frame), WideLeastGap, WideMostGap);

    /// <summary>
    /// Board, gap and card are centred together around zero, so each middle lies half the gap and
    /// half the other part's width away from it. A board of 840 and a gap of 140 put the card at
    /// 490.
    /// </summary>
    private static float BoardX(float frame) => -(WideGap(frame) + Cards.Width) / 2;

    private static float CardX(float frame) => (WideGap(frame) + WideBoard * WideEnlarged(frame)) / 2;

    private static Node Place(string name, Node content, float y, Func<float, Vector2> findWide)
    {
        var place = new Node(name, content);
        place.Rect.Top(0, y, 0, 0);
        place.Rect.Scale = Enlarged;
        place.Rect.Wide((rect, frame) =>
        {
            var wide = findWide(frame);
            rect.Top(wide.X, wide.Y, 0, 0).Scale = WideEnlarged(frame) / Enlarged;
        });
        return place;
    }

    /// <summary>
    /// A missing file or malformed JSON throws from the calls themselves; an empty text or a JSON
    /// null yields null and ends in the exception below.
    /// </summary>
    private static PuzzleLevelData ReadLevel()
    {
        var file = Path.Combine(GameHost.Require().ContentFolder, "levels", Level);
        return JsonConvert.DeserializeObject<PuzzleLevelData>(File.ReadAllText(file))
            ?? throw new InvalidDataException("The level of the first steps is empty.");
    }
}
