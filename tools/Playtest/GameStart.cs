using Engine.Hosting.Headless;
using Numora;
using Tolvane.Boot;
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

    public static bool IsOver() => LoadingBar.FiredUiEvent && BootDependencyEvents.BootDependenciesBoundSignal == null;
}
