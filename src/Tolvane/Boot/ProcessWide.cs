using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Network.Local;

namespace Tolvane.Boot;

/// <summary>What the library keeps for the whole process.</summary>
public static class ProcessWide
{
    /// <summary>Another game in the same process must find nothing of the one that ends.</summary>
    public static void Forget()
    {
        DependencyProvider.UnBindAllInstances();
        SaveFile.DropAllUnwritten();
        BootDependencyEvents.Clear();
        BootDependencyEvents.ShouldRestartGame = false;
        LocalBackend.IsCutOff = false;
    }
}
