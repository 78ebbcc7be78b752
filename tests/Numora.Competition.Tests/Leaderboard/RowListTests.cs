/*
 * Checks that the player's own row keeps its distance from the lower edge of a list when the card
 * around it grows or shrinks. The list has 20 rows besides his, and a frame is run before each
 * measurement.
 */
using Engine.Scene;
using Numora.Leaderboard;
using Tests.Shared;

namespace Numora.Tests.Leaderboard;

public sealed class RowListTests : GameTest
{
    [Theory]
    [InlineData(1000)]
    [InlineData(600)]
    public void The_players_row_waits_at_the_lower_edge_wherever_that_goes(float height)
    {
        var card = new Node("Card", Scene);
        card.Rect.Top(0, 0, 900, 800);
        var list = RowList.Make(card);
        for (var i = 0; i < 20; i++)
            list.Add(50, 100);
        list.AddOwn(50, 100);
        list.Arrange();
        Game.Step();
        var before = AboveLowerEdge(list);

        card.Rect.Top(0, 0, 900, height);
        Game.Step();

        Assert.Equal(before, AboveLowerEdge(list), 0.1f);
    }

    /// <summary>
    /// The row's Y is negative below the upper edge: at a height of 600 and a Y of -550 the row is
    /// 50 above the lower edge.
    /// </summary>
    private static float AboveLowerEdge(RowList list) => list.Node.Rect.Height + list.Own!.Rect.AnchoredPosition.Y;
}
