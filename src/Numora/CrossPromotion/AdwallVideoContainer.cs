using Engine.Drawing;
using Engine.Drawing.Effects;
using Engine.Scene;
using Tolvane.CrossPromotion;
using Tolvane.CrossPromotion.Films;
using Tolvane.Localisation;
using Tolvane.Tracking;

namespace Numora.CrossPromotion;

/// <summary>The film of the first game. Its picture stands there until the film comes, and its icon if it does not.</summary>
internal sealed class AdwallVideoContainer : Component
{
    /// <summary>So much larger than its frame that the faded edges of the blurred picture lie outside.</summary>
    private const float BlurredScale = 1.15f;

    private AdwallVideoPreloader? _preloader;
    private string _gameId = "";
    private Action<string, string> _openGame = null!;
    private Action<string> _sendTracking = null!;

    /// <summary>Rounds the film's corners.</summary>
    public required RectMask WebViewContainer { get; init; }

    public required RawImage Screen { get; init; }

    /// <summary>Behind the film.</summary>
    public required Image Poster { get; init; }

    /// <summary>In place of a film that failed.</summary>
    public required Image FallbackImage { get; init; }

    public required Image Icon { get; init; }

    public required VelkoText VideoGameName { get; init; }

    /// <summary>How much of the film is over.</summary>
    public required FilmBar Bar { get; init; }

    public void Initialize(string? gameId, AdwallManager adwallManager, Action<string, string> openGame, Action<string> sendTracking)
    {
        Node.SetActive(gameId != null);
        if (gameId == null)
            return;

        (_gameId, _openGame, _sendTracking) = (gameId, openGame, sendTracking);
        WebViewContainer.Radius = adwallManager.GetAdwallVideoCornerRadius();
        VideoGameName.SetText(adwallManager.GetGameDetail(gameId)!.Name);
        Icon.Sprite = FallbackImage.Sprite = adwallManager.LoadSprite(adwallManager.GetGameIconPath(gameId));
        Poster.Sprite = adwallManager.LoadSprite(adwallManager.GetCarouselPath(gameId));
        TakeFilm(adwallManager.GetVideoLink(gameId));
    }

    public void ShowVideo()
    {
        if (_preloader == null)
            return;

        _preloader.Film.ShowOn(Screen);
        _sendTracking($"{TrackingConstants.TRACK_VIDEO_SHOW}_{_gameId}");
    }

    /// <summary>The film stays loaded for the next time.</summary>
    public void ReleaseFilm()
    {
        if (!_preloader.Alive())
            return;

        _preloader.Film.Hide();
        _preloader.Failed = null;
        _preloader = null;
    }

    public void OnVideoClicked() => _openGame(_gameId, $"{TrackingConstants.TRACK_VIDEO_CLICK}_{_gameId}");

    protected override void OnUpdate() => Bar.Show(_preloader.Alive() ? _preloader.Film.Progress : 0);

    protected override void OnDestroyed() => ReleaseFilm();

    private void TakeFilm(string address)
    {
        if (address.Length > 0)
            AdwallVideoPreloader.Preload(_gameId, address);
        _preloader = address.Length > 0 ? AdwallVideoPreloader.Find(_gameId) : null;
        if (_preloader is { HasFailed: false })
            _preloader.Failed = ShowFallbackImage;
        else
            ShowFallbackImage();
    }

    private void ShowFallbackImage()
    {
        ReleaseFilm();
        Poster.Node.Add<Blur>(blur => blur.Radius = 14);
        Poster.Node.Rect.Scale = BlurredScale;
        FallbackImage.Node.SetActive(true);
        Bar.Node.SetActive(false);
    }
}
