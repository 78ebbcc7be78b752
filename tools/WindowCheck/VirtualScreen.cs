using System.Buffers.Binary;
using System.Diagnostics;
using System.Globalization;

namespace WindowCheck;

/// <summary>A screen in memory whose picture can be read, with a pointer that another program moves.</summary>
internal sealed class VirtualScreen : IDisposable
{
    public const int Width = 1280;
    public const int Height = 1000;

    private readonly string _folder = Directory.CreateTempSubdirectory("numora-screen-").FullName;
    private readonly Process _server;

    public VirtualScreen()
    {
        const string output = "1";
        string[] words = ["-displayfd", output, "-screen", "0", $"{Width}x{Height}x24", "-fbdir", _folder, "-nolisten", "tcp"];
        _server = Process.Start(new ProcessStartInfo("Xvfb", words) { RedirectStandardOutput = true })!;
    }

    public string Display { get; private set; } = "";

    /// <summary>The server chooses its number and tells it once it is ready; on a machine that has just started, that takes a while.</summary>
    public async Task Open()
    {
        var number = await _server.StandardOutput.ReadLineAsync().WaitAsync(TimeSpan.FromMinutes(1));
        Display = $":{number ?? throw new InvalidOperationException("Xvfb ended before it was ready.")}";
    }

    /// <summary>Does something with pointer or windows; answers what the tool prints.</summary>
    public async Task<string> Do(params string[] words)
    {
        var start = new ProcessStartInfo("xdotool", words) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["DISPLAY"] = Display;
        using var tool = Process.Start(start)!;
        var output = await tool.StandardOutput.ReadToEndAsync();
        await tool.WaitForExitAsync();
        return output.Trim();
    }

    public Task Point(double x, double y) => Do("mousemove", Text(x), Text(y));

    /// <summary>The whole picture, four bytes a pixel.</summary>
    public byte[] Picture()
    {
        using var file = new FileStream(Path.Combine(_folder, "Xvfb_screen0"), FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);

        // The header says how long it is and how many colours follow it, twelve bytes each.
        var header = BinaryPrimitives.ReadInt32BigEndian(bytes) + BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(19 * 4)) * 12;
        return bytes[header..(header + Width * Height * 4)];
    }

    public void Dispose()
    {
        _server.Kill();
        _server.WaitForExit();
        _server.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    private static string Text(double place) => ((int)place).ToString(CultureInfo.InvariantCulture);
}
