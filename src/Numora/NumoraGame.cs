using Engine.Hosting;
using Numora.Boot;
using Tolvane.Boot;

namespace Numora;

/// <summary>The way into the game, for the window as for tools and tests.</summary>
internal static class NumoraGame
{
    /// <summary>Begins a run of the game on a fresh host; the frames that follow boot it.</summary>
    public static void Start(GameHost host)
    {
        host.Ending += ProcessWide.Forget;
        BootScene.Open();
    }
}
