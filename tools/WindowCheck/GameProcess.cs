using System.Diagnostics;
using System.Globalization;
using System.Text;

namespace WindowCheck;

/// <summary>The game as a player starts it, with a data folder of its own.</summary>
internal sealed class GameProcess : IDisposable
{
    private readonly string _home = Directory.CreateTempSubdirectory("numora-window-").FullName;
    private readonly Process _process;
    private readonly StringBuilder _log = new();

    public GameProcess(string program, string display, bool egl, bool isFull)
    {
        // The player has been here before, so that the game opens its home screen.
        Leave("saves/player_progress.txt", """{ "ftues": true }""");
        if (isFull)
            Leave("window.json", """{ "X": 100, "Y": 100, "Width": 800, "Height": 500, "FullScreen": true }""");
        var start = new ProcessStartInfo("dotnet", [program]) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["DISPLAY"] = display;
        start.Environment["XDG_DATA_HOME"] = _home;
        start.Environment["SDL_VIDEO_DRIVER"] = "x11";
        if (egl)
            start.Environment["SDL_VIDEO_FORCE_EGL"] = "1";
        _process = Process.Start(start)!;
        _process.OutputDataReceived += (_, line) => Keep(line.Data);
        _process.ErrorDataReceived += (_, line) => Keep(line.Data);
        _process.BeginOutputReadLine();
        _process.BeginErrorReadLine();
    }

    public bool HasExited => _process.HasExited;

    /// <summary>How often the game's own thread has gone to sleep so far.</summary>
    public long Wakings
    {
        get
        {
            const string counter = "voluntary_ctxt_switches:";
            var line = File.ReadLines($"/proc/{_process.Id}/task/{_process.Id}/status").First(line => line.StartsWith(counter, StringComparison.Ordinal));
            return long.Parse(line[counter.Length..], CultureInfo.InvariantCulture);
        }
    }

    public string Log
    {
        get
        {
            lock (_log)
                return _log.ToString();
        }
    }

    /// <summary>The exit code, or null when it did not end in time.</summary>
    public async Task<int?> WaitForExit(TimeSpan longest)
    {
        using var patience = new CancellationTokenSource(longest);
        try
        {
            await _process.WaitForExitAsync(patience.Token);
            return _process.ExitCode;
        }
        catch (OperationCanceledException)
        {
            return null;
        }
    }

    public void Dispose()
    {
        if (!_process.HasExited)
        {
            _process.Kill(entireProcessTree: true);
            _process.WaitForExit();
        }

        _process.Dispose();
        Directory.Delete(_home, recursive: true);
    }

    /// <summary>A file of the run before.</summary>
    private void Leave(string name, string text)
    {
        var path = Path.Combine(_home, "Numora", name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = File.CreateText(path);
        file.Write(text);
    }

    private void Keep(string? line)
    {
        if (line != null)
            lock (_log)
                _log.AppendLine(line);
    }
}
