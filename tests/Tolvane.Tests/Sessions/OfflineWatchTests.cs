/*
 * Feeds OfflineWatch a row of connection answers and counts the popups it tracks.
 */
using Tolvane.Sessions;

namespace Tolvane.Tests.Sessions;

public sealed class OfflineWatchTests : IDisposable
{
    private readonly GameRun _game = new();

    /// <summary>+ is an answer "online", - one "offline"; each popup is one row.</summary>
    [Theory]
    [InlineData("+++", 0)]
    [InlineData("-", 1)]
    [InlineData("+-", 0)]
    [InlineData("+--", 1)]
    [InlineData("+-+-+-", 0)]
    [InlineData("--+-", 2)]
    public void The_game_is_covered_at_the_first_answer_or_the_second_in_a_row(string answers, int popups)
    {
        var tracks = new RecordedTracks();
        var watch = new OfflineWatch();
        // An "online" answer starts the count anew: "--+-" gives a popup for each of the first
        // two, but none for the single miss after the plus.
        foreach (var answer in answers)
            watch.DoOnPeriodicInternetCheck(answer == '+');
        Assert.Equal(Enumerable.Repeat("dialog no_internet view", popups), tracks.Rows);
    }

    public void Dispose() => _game.Dispose();
}
