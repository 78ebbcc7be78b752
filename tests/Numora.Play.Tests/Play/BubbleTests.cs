using Numora.Board;
using Numora.Play.Bubbles;

namespace Numora.Tests.Play;

/// <summary>The shipped settings: from ten levels on, two bubbles a level, 45 seconds without a correct tile.</summary>
public sealed class BubbleTests : LevelRun
{
    private const int MediumLevel = 53;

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
        Game.AdvanceUntil(() => Bubble != null, 8);
        Game.Advance(0.5);
        Game.Tap("BubblePart");
        Game.Advance(3);
        Assert.Null(Bubble);
        Assert.Equal(1, Board.GridController.InputCells.Count(cell => cell.powerupUsedValue.Length > 0));
        Assert.Contains(Tracks.Rows, row => row.Contains("time_condition_1 w2e_bubble burst", StringComparison.Ordinal));

        Game.AdvanceUntil(() => Bubble != null, 50);
        Open(LevelMode.Relax, MediumLevel);
        Game.Advance(120);
        Assert.Null(Bubble);
    }

    [Fact]
    public void It_goes_when_its_cell_is_filled()
    {
        Open(LevelMode.Relax, MediumLevel);
        Game.AdvanceUntil(() => Bubble != null, 50);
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
        Game.Advance(60);
        Assert.Null(Bubble);
    }
}
