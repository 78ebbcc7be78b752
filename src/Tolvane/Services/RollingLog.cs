using System.Globalization;

namespace Tolvane.Services;

/// <summary>Lines in a file with their time. When it is full the next begins, and the oldest goes. For any thread.</summary>
/// <param name="folder">Made when needed.</param>
/// <param name="name">Without extension.</param>
internal sealed class RollingLog(string folder, string name)
{
    private const long FullAt = 1 << 20;

    private readonly Lock _access = new();

    public void Write(string text)
    {
        var time = TimeProvider.System.GetLocalNow().ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture);
        var path = Path.Combine(folder, $"{name}.log");
        lock (_access)
        {
            Directory.CreateDirectory(folder);
            if (new FileInfo(path) is { Exists: true, Length: > FullAt })
                File.Move(path, Path.Combine(folder, $"{name}.1.log"), overwrite: true);
            File.AppendAllText(path, $"{time} {text}{Environment.NewLine}");
        }
    }
}
