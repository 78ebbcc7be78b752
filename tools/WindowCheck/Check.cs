using System.Diagnostics;

namespace WindowCheck;

/// <summary>One start of the game in a real window, from the first picture to the last.</summary>
/// <param name="isFull">It was in full screen when it was closed last.</param>
internal sealed class Check(VirtualScreen screen, GameProcess game, bool isFull)
{
    private const int LeastColours = 200;

    /// <summary>Pixels of a button that breathes, of a bar that fills.</summary>
    private const int SmallThings = 40_000;
    private const int AnotherScreen = 120_000;

    /// <summary>In a second; a game that draws wakes 60 times.</summary>
    private const int MostWakings = 25;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);
    private string _window = "";

    /// <summary>In this order.</summary>
    public (string Name, Func<Task<bool>> Run)[] Steps =>
    [
        ("opens a window", async () => await Until(async () => (_window = await screen.Do("search", "--name", "Numora")).Length > 0)),
        ("draws with OpenGL", () => Until(() => Task.FromResult(game.Log.Contains("OpenGL")))),
        ("shows its first screen", () => Until(ShowsStillPicture)),
        ("is as large as it was", async () => await FillsScreen() == isFull),
        ("takes a click", () => Until(TakesClick)),
        ("sleeps while nothing happens", () => Until(Sleeps)),
        ("closes cleanly", Closes),
    ];

    private async Task<bool> Until(Func<Task<bool>> condition)
    {
        for (var watch = Stopwatch.StartNew(); watch.Elapsed < Patience && !game.HasExited;)
        {
            if (await condition())
                return true;
            await Task.Delay(200);
        }

        return false;
    }

    /// <summary>Many colours, and for three seconds nothing but small things moves: no more fades.</summary>
    private async Task<bool> ShowsStillPicture()
    {
        var first = screen.Picture();
        if (Colours(first) < LeastColours)
            return false;

        for (var second = 0; second < 3; second++)
        {
            await Task.Delay(1000);
            if (Difference(first, screen.Picture()) > SmallThings)
                return false;
        }

        return true;
    }

    private async Task<bool> FillsScreen() =>
        (await screen.Do("getwindowgeometry", _window.Split('\n')[0])).EndsWith($" {VirtualScreen.Width}x{VirtualScreen.Height}", StringComparison.Ordinal);

    /// <summary>Somewhere left of the middle is a button that opens another screen.</summary>
    private async Task<bool> TakesClick()
    {
        for (var y = 0.76; y > 0.2; y -= 0.06)
        {
            await screen.Point(VirtualScreen.Width * 0.4, VirtualScreen.Height * y);
            await Task.Delay(300);
            var before = screen.Picture();
            await screen.Do("mousedown", "1");
            await Task.Delay(100);
            await screen.Do("mouseup", "1");
            await Task.Delay(2000);
            if (Difference(before, screen.Picture()) > AnotherScreen)
                return true;
        }

        return false;
    }

    private async Task<bool> Sleeps()
    {
        const int seconds = 2;
        var before = game.Wakings;
        await Task.Delay(TimeSpan.FromSeconds(seconds));
        return game.Wakings - before < MostWakings * seconds;
    }

    private async Task<bool> Closes()
    {
        if (_window.Length == 0)
            return false;

        CloseButton.Press(screen.Display, _window.Split('\n')[0]);
        return await game.WaitForExit(TimeSpan.FromSeconds(15)) == 0;
    }

    private static int Colours(byte[] picture)
    {
        var seen = new HashSet<int>();
        for (var i = 0; i < picture.Length; i += 4)
            seen.Add(BitConverter.ToInt32(picture, i) & 0xFFFFFF);
        return seen.Count;
    }

    /// <summary>Pixels that differ.</summary>
    private static int Difference(byte[] before, byte[] after)
    {
        var count = 0;
        for (var i = 0; i < before.Length; i += 4)
            if (!before.AsSpan(i, 3).SequenceEqual(after.AsSpan(i, 3)))
                count++;
        return count;
    }
}
