/*
 * Lays out the popup that offers to skip a level. A card holds a window with two number tiles, an
 * arrow between them, and the buttons, whose clicks go straight to the popup's handlers. Tile
 * returns the empty text of each tile for the popup to hold, and Jump animates the tile of the
 * next level by way of that text's parent.
 */
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Chapters;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.Localisation;
using Tolvane.Screens;

namespace Numora.Play.Series;

/// <summary>The level that is left and the one ahead, as tiles in a piece of the landscape. The second jumps along the arrow.</summary>
internal static class SkipLayout
{
    private const float Height = 850;
    private const float Top = 853;
    private const float WindowHeight = 382;
    private const float TileY = 207;
    /// <summary>
    /// Distance of each tile from the window's middle; Jump derives its start from it too, so tiles
    /// and jump move together.
    /// </summary>
    private const float TileX = 210;
    private const float GivenSize = 204;
    private const float LiftedSize = 200;
    private const float JumpSeconds = 0.5f;
    private const float JumpHeight = 90;

    /// <summary>
    /// Rises from 0 to 1 at half time and falls back to 0. The end slopes of 4 and -4 are those of
    /// the parabola 4t(1 - t), so it reads as a throw.
    /// </summary>
    private static readonly Curve Arc = new(new CurveKey(0, 0, 0, 4), new CurveKey(0.5f, 1), new CurveKey(1, 0, -4, 0));

    public static ITemplate Template => ScreenTemplate.Of<GameplaySkipPopup>((popup, background, content) =>
    {
        var card = Cards.Popup(background, content, "Skip this level?", Top, Height);
        card.Close.DoOnClick += popup.CloseBtn;
        var chapter = Theme.Chapter(ChaptersProgressManager.ShownIndex);
        var window = Frames.Window(card.Node, chapter, 0, 282, 852, WindowHeight);
        Surfaces.Art(window, "hop", -6, 160, 166, Theme.Style.Colour.Porcelain);
        popup.CurrentLvlText = Tile(window, -TileX, GivenSize, isLifted: false);
        popup.NextLvlText = Tile(window, TileX, LiftedSize, isLifted: true);
        // The text's parent is the tile itself, so face and number jump together.
        Jump(popup.NextLvlText.Node.Parent!);
        Buttons.Primary(card.Node, "Skip", 0, 600, 600, 160, icon: "video").DoOnClick += popup.SkipBtn;
        Buttons.Quiet(card.Node, "Not now", 0, 752).DoOnClick += popup.NotNowBtn;
    });

    private static VelkoText Tile(Node window, float x, float size, bool isLifted)
    {
        // The with clause binds to the second branch only: the lifted tile keeps its own face, and
        // the other takes that of a given cell, which the style must define.
        var part = isLifted ? Parts.Tile(size, lifted: true) : Parts.Tile(size) with
        {
            Face = Theme.Style.Cell.States[Look.Styles.CellLook.Given].Face!.Value,
        };
        var tile = Surfaces.Part(window, part, x, TileY, size, size).Node;
        // Slightly above the middle: 93.84 in a tile of 204, whose half is 102.
        return Texts.Centred(tile, "", Lettering.Number(96), 0, size * 0.46f, size - 24).Raw();
    }

    /// <summary>
    /// Offsets are relative to the tile's place. It starts at 210 - 420 = -210, over the tile being
    /// left, peaks 90 units up and lands at offset 0.
    /// </summary>
    private static void Jump(Node tile) => tile.Add<FeedbackPlayer>(player => player.PlayOnEnable = true).With(new PositionStep
    {
        Space = MoveSpace.Anchored,
        Relative = true,
        Duration = JumpSeconds,
        X = new AxisCourse { RemapZero = -2 * TileX, RemapOne = 0 },
        Y = new AxisCourse { Course = Arc, RemapZero = 0, RemapOne = JumpHeight },
    });
}
