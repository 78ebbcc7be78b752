/*
 * Checks the bubble that offers to fill a cell for a video: when it comes, what makes it go, when
 * it stays away and whether it would cover anything. The constructor makes videos available and
 * sets the player's progress before a test opens a level. Time passes only in the game, through
 * Advance and AdvanceUntil. The last test does not wait for a bubble but makes one, puts it at
 * each open cell and compares circles around its parts with the nodes nearby.
 */
using System.Numerics;
using Engine.Hosting.Headless;
using Engine.Scene;
using Numora.Board;
using Numora.Play.Bubbles;
using Tests.Shared;
using Tolvane.Core;
using Tolvane.Preferences;
using Tolvane.UI.Buttons;

namespace Numora.Tests.Play;

/// <summary>The shipped settings: from ten levels on, two bubbles a level, 45 seconds without a correct tile.</summary>
public sealed class BubbleTests : LevelRun
{
    private const int MediumLevel = 53;

    /// <summary>Boards of every kind, the fullest among them.</summary>
    private static IEnumerable<(LevelMode Mode, int Level)> Levels => LongCheck.IsWhole
        ? [.. Enumerable.Range(50, 101).Select(level => (LevelMode.Relax, level)), .. Enumerable.Range(1, 60).Select(level => (LevelMode.Expert, level))]
        : [(LevelMode.Relax, MediumLevel), (LevelMode.Relax, 107), (LevelMode.Expert, 34), (LevelMode.Expert, 54)];

    /// <summary>
    /// Searches the scene anew on each use, so null means that no bubble is there at this moment.
    /// </summary>
    private W2EBubble? Bubble => Game.Host.Stage.Root.GetInChildren<W2EBubble>();

    public BubbleTests()
    {
        Ads.HasVideos = true;
        Player.SetLevelIndex(MediumLevel - 1, LevelMode.Relax);
    }

    [Fact]
    public void A_bubble_fills_its_cell_for_a_video()
    {
        Open(LevelMode.Relax, MediumLevel);
        Game.Advance(40);
        Assert.Null(Bubble);
        // Nothing at 40 seconds and a bubble by 48 encloses the 45 of the settings without
        // depending on the exact frame.
        Game.AdvanceUntil(() => Bubble != null, 8);
        Game.Advance(0.5);
        Game.Tap("BubblePart");
        Game.Advance(3);
        Assert.Null(Bubble);
        Assert.Equal(1, Board.GridController.InputCells.Count(cell => cell.powerupUsedValue.Length > 0));
        Assert.Contains(Tracks.Rows, row => row.Contains("time_condition_1 w2e_bubble burst", StringComparison.Ordinal));

        Game.AdvanceUntil(() => Bubble != null, 50);
        // Both bubbles of this level have been shown by now, and opening it again must not bring
        // new ones, however long one waits.
        Open(LevelMode.Relax, MediumLevel);
        Game.Advance(120);
        Assert.Null(Bubble);
    }

    [Fact]
    public void It_goes_when_its_cell_is_filled()
    {
        Open(LevelMode.Relax, MediumLevel);
        Game.AdvanceUntil(() => Bubble != null, 50);
        // Without a count Place fills the whole board, and so the bubble's cell too, wherever it
        // is.
        Place();
        Game.Advance(1);
        Assert.Null(Bubble);
        Assert.Contains(Tracks.Rows, row => row.Contains("w2e_bubble dismiss", StringComparison.Ordinal));
    }

    [Fact]
    public void Nobody_is_disturbed_while_choosing_a_cell()
    {
        Open(LevelMode.Relax, MediumLevel);
        Game.Advance(1);
        Game.Tap("Controls/pick-hint");
        // Longer than the 45 seconds after which a bubble would otherwise come.
        Game.Advance(60);
        Assert.Null(Bubble);
    }

    [Theory]
    [InlineData(118, 256)]
    [InlineData(144, 90)]
    [InlineData(128, 102)]
    public void It_covers_no_number_no_open_cell_and_nothing_to_press(int width, int height)
    {
        var covered = new List<string>();
        foreach (var (mode, level) in Levels)
        {
            Open(mode, level);
            Game.Resize(width, height);
            var place = Screen.GamePlayReferencesProvider;
            var bubble = (W2EBubble)place.W2EBubble!.Create(place.CellsContainer);
            foreach (var isLarge in new[] { false, true })
            {
                DependencyProvider.Get<CommonPrefsManager>().LargeFontEnabled = isLarge;
                // Gives the board a moment to take up the new font size before anything is
                // measured.
                Game.Advance(0.1);
                foreach (var cell in Board.GridController.InputCellViews)
                {
                    // The last argument is true in the left half: of 9 columns, 9 / 2 = 4, so
                    // columns 0 to 3.
                    bubble.Place(bubble, cell, cell.Cell.Column < Board.Grid.ColumnCount / 2);
                    // FindCovered is lazy and measures only when read. AddRange reads it at once,
                    // before the next Place moves the bubble.
                    covered.AddRange(FindCovered(bubble).Select(node => $"{mode} {level}, large font {isLarge}, {cell.Node.Name}: {node.Name}"));
                }
            }
        }

        Assert.Empty(covered);
    }

    /// <summary>What lies under the ball or its plate while it bobs.</summary>
    private IEnumerable<Node> FindCovered(W2EBubble bubble)
    {
        const float bob = 10;
        var (ball, plate, size) = (Game.Find("BubblePart"), Game.Find("BubblePart/FlatPart"), bubble.Node.Rect.Scale);
        // From the plate's middle to the middle of each rounded end: a plate of 100 by 40 gives
        // (100 - 40) / 2 = 30, with a radius of 20.
        var end = new Vector2(plate.Rect.Width - plate.Rect.Height, 0) / 2;
        (Vector2 Middle, float Radius)[] seen =
        [
            (HeadlessGame.Centre(ball), ball.Rect.Width / 2),
            (HeadlessGame.Centre(plate) - size * end, plate.Rect.Height / 2),
            (HeadlessGame.Centre(plate) + size * end, plate.Rect.Height / 2),
        ];
        // Each circle is tried at the top and bottom of the bob. Sizes taken from a Rect are
        // unscaled, hence the factor. The ball is left out, as it would always cover itself.
        return Game.Host.Stage.Root.GetAllInChildren<Component>()
            .Where(part => part is VelkoButton or RackTray or InputCellView or FixedCellView { Link: null })
            .Select(part => part.Node)
            .Where(node => node != ball && Array.Exists(seen, round =>
                IsOver(node, round.Middle - new Vector2(0, size * bob), size * round.Radius)
                || IsOver(node, round.Middle + new Vector2(0, size * bob), size * round.Radius)));
    }

    private static bool IsOver(Node node, Vector2 middle, float radius)
    {
        // Cells are a little smaller than their squares.
        const float tolerance = 5;
        var (centre, half) = (HeadlessGame.Centre(node), node.Rect.Size / 2 - new Vector2(tolerance));
        // Clamp gives the point of the node nearest to the circle's middle. With a half width of
        // 40, a middle 55 to the side and a radius of 20, the distance is 15 and the node is
        // covered. Nodes of 10 or less in either direction have nothing left after the tolerance
        // and never count; this also keeps Clamp's lower bound below its upper one.
        return half is { X: > 0, Y: > 0 } && Vector2.Distance(Vector2.Clamp(middle, centre - half, centre + half), middle) < radius;
    }
}
