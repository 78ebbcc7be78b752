using Numora.Boot;

namespace Gallery.Scenes;

/// <summary>What stands there when the game cannot start.</summary>
internal static class StartScenes
{
    public static GalleryScene[] List { get; } =
    [
        new("start-failed", page => SplashScreen.Make(page).ShowFailure(() => { }, () => { })),
    ];
}
