using Engine.Drawing;
using Engine.Hosting;
using Engine.Hosting.Headless;
using Numora;
using Numora.Boot;
using Tolvane.Core;

namespace Playtest;

/// <summary>The way from nothing to the first screen.</summary>
internal static class GameStart
{
    public static void StartNumora(this HeadlessGame game)
    {
        NumoraGame.Start(game.Host);
        game.AdvanceUntil(IsOver);
    }

    /// <summary>The splash lets clicks through to the first screen.</summary>
    public static bool IsOver() => BootDependencyEvents.BootDependenciesBoundSignal == null
        && GameHost.Require().Stage.FindAnywhere<SplashScreen>()?.Node.Get<CanvasGroup>() is not { BlocksRaycasts: true };
}
