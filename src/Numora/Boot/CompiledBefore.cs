using System.Runtime;

namespace Numora.Boot;

/// <summary>
/// Some code can only be compiled while the game runs. The runtime notes what that was, and the next start has it compiled
/// on another thread, before anybody waits for it.
/// </summary>
internal static class CompiledBefore
{
    public static void Use(string dataFolder)
    {
        // Without the folder, or with notes of another version, the runtime goes on as if there were none.
        ProfileOptimization.SetProfileRoot(Path.Combine(dataFolder, "cache"));
        ProfileOptimization.StartProfile("compiled");
    }
}
