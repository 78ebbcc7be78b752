/*
 * Fills in the base bootloader's hooks with the game's bindings, popup table, callbacks and first
 * scene, and uses the splash screen both for the change to the first screen and for a failed
 * start.
 */
using Engine.Hosting;
using Numora.AutoPopups;
using Numora.Home;
using Numora.Tutorial;
using Tolvane.Assets;
using Tolvane.Boot;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Popups;
using Tolvane.Screens;

namespace Numora.Boot;

/// <summary>Starts the game on top of the library's managers.</summary>
internal sealed class NumoraBootloader(SplashScreen splash) : Bootloader
{
    protected override BootDependenciesBinder BootDependenciesBinderInstance { get; } = new NumoraBootDependenciesBinder();

    protected override CommonPopupConfigData CommonPopupConfigDataInstance { get; } = new NumoraPopupConfigData();

    protected override GameCallbacks GameCallbacks { get; } = new NumoraGameCallbacks();

    protected override SceneTemplate FirstContentScene { get; } = new("Game", GameSequences.Add);

    /// <summary>
    /// The name of the game glides to where the top screen shows it. Home has a place of its own;
    /// otherwise the tutorial's place is taken, with an extra position for wide windows.
    /// </summary>
    protected override void HideSplashAndLoadingScreen(string source)
    {
        if (ScreenManager.GetTopScreen() is HomeScreen)
            splash.Hide(HomeLayout.WordmarkY, HomeLayout.WordmarkWidth);
        else
            splash.Hide(FtueGameplayLayout.WordmarkY, FtueGameplayLayout.WordmarkWidth, FtueGameplayLayout.WideWordmark);
        base.HideSplashAndLoadingScreen(source);
        // Comes after the splash has begun to go, because a save that has already failed is
        // reported at once and the notice has to be seen.
        UnsavedProgress.Watch();
        Rehearsal.Begin();
    }

    protected override Task DoOnFirstSceneLoaded() => FirstScreen.Open();

    protected override void ShowBootFailure() => splash.ShowFailure(
        () => BootDependencyEvents.OnRestartGame?.Invoke("boot_failure"),
        () => GameHost.Require().Life.RequestQuit());
}
