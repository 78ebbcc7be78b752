using Tolvane.Config.Remote;

namespace Tolvane.Jigsaw;

public sealed class JigsawRuntimes : IKeyedRuntime
{
    public static string Key => "jigsaw_runtimes";

    /// <summary>Levels done before the feature shows.</summary>
    public int UnlocksAt { get; set; } = 45;
}
