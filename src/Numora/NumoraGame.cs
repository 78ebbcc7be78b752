using System.Numerics;
using Engine.Hosting;
using Engine.Input;
using Numora.Boot;
using Numora.Look;
using Tolvane.Boot;

namespace Numora;

/// <summary>The way into the game, for the window as for tools and tests.</summary>
internal static class NumoraGame
{
    /// <summary>The smallest canvas of a wide window: what its screens are arranged for.</summary>
    public static readonly Vector2 WideCanvas = new(1728, 1440);

    /// <summary>Begins a run of the game on a fresh host; the frames that follow boot it.</summary>
    public static void Start(GameHost host)
    {
        host.Stage.WideReference = WideCanvas;
        host.Input.Focus.RingStyle = new FocusRingStyle(Theme.Style.Colour.Honey, Rim: Theme.Style.Colour.PlumDeep);
        host.Ending += ProcessWide.Forget;
        BootScene.Open();
    }
}
