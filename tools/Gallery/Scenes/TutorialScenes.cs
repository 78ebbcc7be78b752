/*
 * Stages the tutorial: the first board with its hand, a guide around a button, the hands alone,
 * and the screen that holds words and prompts. OpenFirstSteps is the only one that needs managers,
 * so it binds them before it builds anything. The others work on the page alone and get places to
 * point at from Spot or from a button. ShowWhileHiding then acts on the screen that OpenKit has
 * left on the stage.
 */
using System.Numerics;
using Engine.Hosting.Headless;
using Engine.Scene;
using Numora.Board;
using Numora.Guides;
using Numora.Look.Widgets;
using Numora.Tutorial;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Sequences.Kit;

namespace Gallery.Scenes;

/// <summary>The first steps, the pointing hands, and the screen through which sequences speak.</summary>
internal static class TutorialScenes
{
    private const string Words = "You can also drag the correct tile to the empty tile";

    public static GalleryScene[] List { get; } =
    [
        new("first-steps", OpenFirstSteps) { Moments = [0.6, 1.1] },
        new("guide", AddGuide) { Moments = [1.2] },
        new("tutorial-hands", AddHands) { Moments = [0.4, 1, 1.6, 1.95] },
        new("tutorial-kit", page => OpenKit(page)) { Moments = [1, 1.4], Play = ShowWhileHiding },
    ];

    private static void OpenFirstSteps(Node page)
    {
        Understudies.Bind();
        // Put in after Bind and before the board and its screen are made, so that both find this
        // scene's registry and not one left by another.
        DependencyProvider.ReplaceInstance(new TileRegistry());
        var board = new QuorrelFtueManager();
        DependencyProvider.ReplaceInstance(board);
        FtueGameplayLayout.Template.Create(page);
        page.GetInChildren<FtueGameplayScreen>()!.Initialize(null);
        board.SetInstructionsText(0);
        // Comes last because the hand takes its place from the board's first input cell, which is
        // asked for once the screen is initialised.
        FtueHandLayout.Tapping(board.Overlay, board.GetInputCellView(0).Node.Rect.Position).PlayAnim();
    }

    private static void AddHands(Node page)
    {
        var (tapped, from, to) = (Spot(page, -250, 700), Spot(page, -250, 1900), Spot(page, 250, 1250));
        FtueHandLayout.Tapping(page, tapped).PlayAnim();
        // The offset is added to both ends, so the path keeps its length and direction from tile
        // to tile.
        FtueHandLayout.Dragging(page).PlayDragAnim(from + FtueHandLayout.Offset, to + FtueHandLayout.Offset, delay: 0);
    }

    private static void AddGuide(Node page)
    {
        var button = EventButtons.Make(page, "tab-daily", -270, 600).Button;
        var target = new GuideTarget(button.Node, () => { }, EventButtons.LabelOverhang);
        var (light, bubble, hand) = (GuideElements.Light.Create(page), GuideElements.Bubble.Create(page), GuideElements.Hand.Create(page));
        // Light, hand and bubble share one target: the light also takes its size, the hand stands
        // beside its place, and the bubble keeps a distance. All this is set before ShowElement is
        // called.
        light.Node.Add(new AtTarget { Target = target, TakesSize = true });
        hand.Node.Add(new AtTarget { Target = target, Offset = new Vector2(40, -60) });
        var place = bubble.Node.Get<BubblePlace>()!;
        (place.Target, place.Distance) = (target, 480);
        bubble.Node.GetInChildren<VelkoText>()!.SetText("A new puzzle is waiting every day!");
        foreach (var element in new[] { light, bubble, hand })
            element.ShowElement();
    }

    private static Vector3 Spot(Node page, float x, float y) =>
        Surfaces.Part(page, Parts.Tile(150), x, y, 150, 150).Node.Rect.Position;

    private static void OpenKit(Node page)
    {
        var kit = (FtueScreen)FtueKitLayout.Template.Create(page);
        kit.Initialize(null);
        kit.ShowInfoPanel(Words, 0.3f);
        kit.ActivateTapAnywhereButton();
        kit.ShowTapAnywhereText();
        kit.ShowSkipTutorialButton();
        kit.FtueHand.Node.SetActive(true);
        kit.FtueHand.PlaySingleTapAnim(Spot(page, 0, 1500), playOnce: false);
    }

    /// <summary>The second picture must show the words, though they were on their way out.</summary>
    private static void ShowWhileHiding(HeadlessGame game, int picture)
    {
        if (picture == 0)
            return;

        var kit = game.Host.Stage.FindAnywhere<FtueScreen>()!;
        // Hiding takes 0.3 and is broken off after 0.1, with the words still partly there. The
        // picture follows 0.4 after the new call, later than the old hiding would have ended, so a
        // hiding that ran on would be seen.
        kit.HideInfoPanel(0.3f);
        game.Advance(0.1);
        kit.ShowInfoPanel(Words, 0.1f);
    }
}
