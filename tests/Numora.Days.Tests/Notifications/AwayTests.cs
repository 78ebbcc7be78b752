/*
 * Leaves the running game for four days, reads the notices on the pretended desktop, then clicks
 * one and returns, after which none may be left.
 */
using Engine.Hosting;

namespace Numora.Tests.Notifications;

public sealed class AwayTests : RunningGame
{
    [Fact]
    public void Notices_come_while_the_player_is_away_and_go_on_the_return()
    {
        var desktop = (NoDesktop)Game.Host.Desktop;
        Game.Leave(4 * 24 * 3600);
        var titles = desktop.Notices.Values.Select(notice => notice.Title).ToList();
        Assert.Contains("The numbers miss you", titles);
        Assert.Contains("Another little puzzle?", titles);
        // Four days are short of a week.
        Assert.DoesNotContain("A week already", titles);

        desktop.Notices.Values.First().Clicked!();
        Restart(Game.Return);
        Assert.Empty(desktop.Notices);
    }
}
