/*
 * Runs the connectivity check against a local server that plays both the probe and the time
 * service, each with a status of its own. One good answer of the two is enough to be online.
 */
using Tolvane.Network;
using Tolvane.Network.Connectivity;

namespace Tolvane.Tests.Network;

public sealed class InternetCheckTests : IDisposable
{
    private readonly GameRun _game = new();

    [Theory]
    [InlineData(204, 200, true)]
    [InlineData(204, 500, true)]
    [InlineData(500, 200, true)]
    [InlineData(500, 500, false)]
    public void Either_of_the_two_answers_is_enough(int probe, int time, bool isOnline)
    {
        using var server = new HttpServer(request => HttpServer.Reply(request.Path == "/generate_204" ? probe : time, probe == 204 ? "" : "{}"));
        ServiceSettings.Current = new ServiceSettings { ProbeHost = server.Url, TimeService = server.Url };

        var check = InternetCheck.IsInternetConnectedAsync(true);
        // Begun while the first check is under way, it shares its requests: two arrive, not four.
        var second = InternetCheck.IsInternetConnectedAsync(true);
        Assert.Equal((isOnline, isOnline), (_game.Wait(check), _game.Wait(second)));

        Assert.Equal(isOnline, InternetCheck.IsInternetConnected(false));
        // One answer may settle the result before the other request has arrived, hence the wait.
        _game.Wait(() => server.Requests.Count == 2);
    }

    public void Dispose()
    {
        ServiceSettings.Current = new ServiceSettings();
        _game.Dispose();
    }
}
