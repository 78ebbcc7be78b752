using System.Diagnostics;

namespace WindowCheck;

/// <summary>One start of the game in a real window, from the first picture to the last.</summary>
internal sealed class Check(VirtualScreen screen, GameProcess game)
{
    private const int LeastColours = 200;
    private const int LittleMotion = 4000;
    private const int AnswerToPress = 500;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);
    private string _window = "";

    /// <summary>In this order.</summary>
    public (string Name, Func<Task<bool>> Run)[] Steps =>
    [
        ("opens a window", async () => await Until(async () => (_window = await screen.Do("search", "--name", "Numora")).Length > 0)),
        ("draws with OpenGL", () => Until(() => Task.FromResult(game.Log.Contains("OpenGL")))),
        ("shows its first screen", () => Until(ShowsStillPicture)),
        ("takes a click", TakesClick),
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

    /// <summary>Many colours, and no more than small things move for three seconds: the loading bar is over.</summary>
    private async Task<bool> ShowsStillPicture()
    {
        var first = screen.Picture();
        if (Colours(first) < LeastColours)
            return false;

        for (var second = 0; second < 3; second++)
        {
            await Task.Delay(1000);
            if (Difference(first, screen.Picture()) > LittleMotion)
                return false;
        }

        return true;
    }

    /// <summary>Looks for a place that answers to a press, beyond what moves by itself or under the pointer.</summary>
    private async Task<bool> TakesClick()
    {
        for (var y = 0.9; y > 0.2; y -= 0.05)
        {
            await screen.Point(VirtualScreen.Width * 0.5, VirtualScreen.Height * y);
            await Task.Delay(500);
            var before = screen.Picture();
            await Task.Delay(300);
            var hovered = screen.Picture();
            await screen.Do("mousedown", "1");
            await Task.Delay(300);
            var pressed = screen.Picture();
            await screen.Do("mouseup", "1");
            if (Difference(hovered, pressed) > 3 * Difference(before, hovered) + AnswerToPress)
                return true;
        }

        return false;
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
