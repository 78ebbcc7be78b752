using System.Numerics;
using Numora.Board;
using Numora.Home;
using Tolvane.Screens;

namespace Numora.Tests.Screens;

/// <summary>A game that nobody plays draws nothing, and so costs nothing.</summary>
public sealed class RestingTests : LevelRun
{
    [Fact]
    public void Home_breathes_for_the_player_and_rests_without()
    {
        Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is HomeScreen);
        Game.Advance(2);
        Assert.InRange(DrawsIn(5), 30, 200);
        Game.Advance(25);
        Assert.InRange(DrawsIn(10), 0, 1);

        Game.Feed.PointerMoved(0, new Vector2(5, 5), isMouse: true);
        Game.Advance(2);
        Assert.InRange(DrawsIn(5), 30, 200);

        Game.Focus(false);
        Assert.InRange(DrawsIn(10), 0, 1);
    }

    [Fact]
    public void A_helper_asks_for_attention_only_in_a_window_that_has_it()
    {
        Open(LevelMode.Relax, 16);
        Game.Advance(2);
        Screen.HintPowerUp.PulsatePowerUp();
        Assert.InRange(DrawsIn(1), 30, 60);

        Game.Focus(false);
        Game.Advance(0.5);
        Assert.InRange(DrawsIn(5), 0, 1);
    }

    private long DrawsIn(double seconds)
    {
        var before = Game.Host.Renderer.DrawCount;
        Game.Advance(seconds);
        return Game.Host.Renderer.DrawCount - before;
    }
}
