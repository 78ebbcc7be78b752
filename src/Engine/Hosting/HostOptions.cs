using Engine.Running;
using Engine.Timing;

namespace Engine.Hosting;

/// <summary>What the surroundings give to a game: clock, folders, error sink.</summary>
public sealed record HostOptions
{
    public ITimeSource Time { get; init; } = new SystemTime();

    public IErrorSink Errors { get; init; } = new ConsoleErrorSink();

    public string ContentFolder { get; init; } = FindContent();

    public string DataFolder { get; init; } =
        Path.Combine(UserFolder, "Numora");

    /// <summary>What the maker's games on this machine share.</summary>
    public string FamilyFolder { get; init; } =
        Path.Combine(UserFolder, "Numora and friends");

    /// <summary>Two letters; the system's own when not given.</summary>
    public string? Country { get; init; }

    /// <summary>True without a window, sound device and player: everything else is the same program.</summary>
    public bool Headless { get; init; }

    // Unverified: on a fresh account the folder does not exist yet, and the answer would be empty.
    private static string UserFolder =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    /// <summary>Beside a published program, or further up in a checkout, so that a build need not copy it.</summary>
    private static string FindContent()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, "content")))
                return Path.Combine(folder.FullName, "content");

        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
