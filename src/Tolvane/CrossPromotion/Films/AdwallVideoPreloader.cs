using Engine.Scene;
using Engine.Timing;
using Tolvane.Common;
using Tolvane.Core;

namespace Tolvane.CrossPromotion.Films;

/// <summary>Owns the one film of the wall and loads it before anybody wants to see it.</summary>
public sealed class AdwallVideoPreloader : Component
{
    private const int MAX_RETRIES = 3;

    private string _preloadedGameId = "";
    private string _currentVideoUrl = "";
    private int _retryCount;

    /// <summary>The film did not come, however often it was asked for.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>Told once when that is settled.</summary>
    public Action? Failed { get; set; }

    /// <summary>Does nothing for the game whose film is here or on its way.</summary>
    public static void Preload(string gameId, string videoUrl)
    {
        var preloader = DependencyProvider.TryGetInstance<AdwallVideoPreloader>()
            ?? DependencyProvider.BindSingletonComponent<AdwallVideoPreloader>()!;
        if (preloader._preloadedGameId != gameId)
            preloader.StartPreload(gameId, videoUrl);
    }

    /// <summary>The preloader, if it has been given that game's film.</summary>
    public static AdwallVideoPreloader? Find(string gameId) =>
        DependencyProvider.TryGetInstance<AdwallVideoPreloader>() is { } preloader && preloader._preloadedGameId == gameId ? preloader : null;

    public FilmView Film { get; private set; } = null!;

    protected override void OnCreated()
    {
        Film = new Node("Film", Node).Add<FilmView>();
        Film.Failed = () => Retry().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private void StartPreload(string gameId, string videoUrl)
    {
        (_preloadedGameId, _currentVideoUrl, _retryCount, HasFailed) = (gameId, videoUrl, 0, false);
        Dudodu.Log($"[AdwallVideoPreloader] Started preloading video for {gameId}.");
        LoadVideo();
    }

    private void LoadVideo() => Film.Load($"Xpromo/{_preloadedGameId}/preview.webp", _currentVideoUrl);

    private async Task Retry()
    {
        if (_retryCount == MAX_RETRIES)
        {
            HasFailed = true;
            Dudodu.LogError($"[AdwallVideoPreloader] Failed to preload video after {MAX_RETRIES} retries for {_preloadedGameId}.");
            Failed?.Invoke();
            return;
        }

        _retryCount++;
        Dudodu.Log($"[AdwallVideoPreloader] Retrying video preload ({_retryCount}/{MAX_RETRIES}) for {_preloadedGameId}...");
        // The failed download is only over with the end of this frame, and would be joined.
        await Delay.Frame();
        if (this.Alive())
            LoadVideo();
    }
}
