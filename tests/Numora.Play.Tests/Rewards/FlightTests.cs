/*
 * Checks the moving rewards: a coin particle that flies to a counter, a reward that can be cut
 * short, and a star count that follows the board. Flights are built from their layouts in the test
 * scene and driven by advancing game time, with a counter in the end callback. The star test fires
 * the cell signal itself, since no gameplay screen is there to do it.
 */
using System.Numerics;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Board;
using Numora.Grants.Flights;
using Numora.Tests.Board;
using Numora.Tests.Progress;
using Tolvane.Localisation;

namespace Numora.Tests.Rewards;

public sealed class FlightTests : ProgressRun
{
    private static readonly Vector3 Start = new(300, 900, 0);
    private static readonly Vector3 End = new(200, 2400, 0);

    [Fact]
    public void A_coin_bursts_out_and_lands_in_the_counter()
    {
        var coin = FlightLayouts.Particle().Create(Scene).Initialize(Start, End);
        var ends = 0;
        coin.PlayAnimation(() => ends++);
        Game.Advance(0.2);
        // The lower bound shows that the coin has left its start, the upper one that it is still
        // near it.
        Assert.InRange(Vector3.Distance(coin.Node.Rect.Position, Start), 0.1f, 101);
        Game.Advance(0.55);
        Assert.InRange(Vector3.Distance(coin.Node.Rect.Position, End), 0, 200);
        Game.Advance(0.1);
        Assert.Equal((1, true), (ends, coin.IsDestroyed));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_reward_arrives_at_once_and_only_once_when_it_is_skipped_or_the_window_turns(bool isSkipped)
    {
        var stage = Game.Host.Stage;
        // A wide reference must be set for the landscape size below to count as a turned window.
        stage.WideReference = NumoraGame.WideCanvas;
        var reward = FlightLayouts.Reward().Create(Scene);
        reward.Initialize(Start, End, useRandomPosition: true);
        var ends = 0;
        reward.PlayAnimation(() => ends++);
        Game.Advance(0.1);
        if (isSkipped)
            reward.SkipToEnd();
        else
            stage.PixelSize = new(1440, 900);
        // No time has passed since the skip or the turn, so the callback must have run within that
        // very call.
        Assert.Equal(1, ends);
        Game.Advance(1);
        // The flight's remaining time has run out by now and must not have ended it a second time.
        Assert.Equal((1, true), (ends, reward.IsDestroyed));
    }

    [Fact]
    public void Stars_follow_the_tiles_that_are_not_wrong()
    {
        var node = new Node("Stars", Scene);
        var text = node.Add<VelkoText>(label => label.ShouldLocalise = false);
        var stars = node.Add(new LeaderboardStarsCount { FeedbackPlayer = node.Add<FeedbackPlayer>().With(new CountStep()) });
        stars.Initialize(Boards.RelaxLevelProgress);
        var grid = BoardFixture.Grid(BoardFixture.Level("[1] + [2] = 3"));
        var cells = grid.GetAllInputCells();

        Place(0, 1, 5);
        // 1 + 5 = 3 is wrong, so both tiles lose their stars and the count falls from 5 to 0; with
        // the 2 it becomes 10.
        Place(1, 5, 0);
        Place(1, 2, 10);
        // CurrentCount changes at once, while the text counts up and needs time to arrive.
        Game.Advance(1);
        Assert.Equal("10", text.Text);

        void Place(int cell, int number, int expected)
        {
            cells[cell].Place(number);
            Signals.Fire(new CellStateChangedSignal(false, default!, cells[cell]));
            Assert.Equal(expected, stars.CurrentCount);
        }
    }
}
