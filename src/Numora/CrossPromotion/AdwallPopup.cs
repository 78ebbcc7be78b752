/*
 * Runs the popup with the maker's other games. Initialize asks the manager for the list once and
 * gives the same list to the icon row and the carousel, and its first game to the film. All three
 * open a game through OpenGame, so the notice and the tracking are the same wherever the press
 * came from. The film is shown only in PostShow and let go before closing. The parts must have
 * been set by AdwallLayout before Initialize runs.
 */
using Engine.Drawing;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.CrossPromotion;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.CrossPromotion;

/// <summary>The maker's other games: a film of the first, pictures of all, and the way to each.</summary>
internal sealed class AdwallPopup : QuorrelPopup
{
    private AdwallManager _adwallManager = null!;
    private List<string> _uninstalledGames = [];

    public AdwallVideoContainer AdwallVideoContainer { get; set; } = null!;

    public CarouselManager CarouselManager { get; set; } = null!;

    public GameIconHolder GameIconHolder { get; set; } = null!;

    public Image LogoImage { get; set; } = null!;

    public VelkoText GameName { get; set; } = null!;

    public Image GameLogo { get; set; } = null!;

    public override void Initialize(ZumScreenData? data)
    {
        _adwallManager = DependencyProvider.Get<AdwallManager>();
        // The order counts: the first game gets the film and the first page of the carousel.
        _uninstalledGames = _adwallManager.GetAdwallGamesWithPriorities();
        GameIconHolder.Initialize(_uninstalledGames, _adwallManager, OpenGame);
        CarouselManager.Initialize(_uninstalledGames, _adwallManager, OpenGame, SendTracking);
        // With an empty list this passes null, and the film's container hides itself.
        AdwallVideoContainer.Initialize(_uninstalledGames.FirstOrDefault(), _adwallManager, OpenGame, SendTracking);
        ShowOwnGame();
        // Stands after the carousel's set-up because the event also names the game in the middle.
        SendTracking(TrackingConstants.TRACK_VIEW);
        base.Initialize(data);
    }

    public override void PostShow()
    {
        AdwallVideoContainer.ShowVideo();
        GameIconHolder.ScrollToLeft();
    }

    public override void DoBeforeClose() => AdwallVideoContainer.ReleaseFilm();

    public void ClosePopup()
    {
        // Sent before closing, while the carousel still tells which game was in the middle.
        SendTracking(TrackingConstants.TRACK_BACK);
        Close();
    }

    private void ShowOwnGame()
    {
        // When nothing can be loaded, the picture from the layout stays.
        LogoImage.Sprite = _adwallManager.LoadSprite(_adwallManager.GetVelkoLogoPath()) ?? LogoImage.Sprite;
        if (_adwallManager.GetOwnDetail() is not { } game)
            return;

        GameName.SetText(game.Name);
        GameLogo.Sprite = _adwallManager.LoadSprite(_adwallManager.GetOwnIconPath()) ?? GameLogo.Sprite;
    }

    /// <param name="gameId">The game.</param>
    /// <param name="from">What was pressed.</param>
    private void OpenGame(string gameId, string from)
    {
        // False means that no page was opened; the player gets a notice, and the press is tracked
        // all the same.
        if (!_adwallManager.OnClickAdwallGame(gameId))
            Notices.Show("This game has no page yet");
        SendTracking(from);
    }

    /// <summary>
    /// Sends one event with f as the action. With games a, b and c and b in the middle, g is
    /// "a_b_c" and s is "a_b": the game of the film, then the game of the carousel. Without games
    /// both halves of s are empty and only the underscore is left.
    /// </summary>
    private void SendTracking(string f)
    {
        var first = _uninstalledGames.FirstOrDefault();
        Track.AddTracking(
            TrackingConstants.TRACK_DIALOG,
            c: ScreenData?.StartSource ?? "",
            o: TrackingConstants.TRACK_ADWALL,
            f: f,
            g: string.Join('_', _uninstalledGames),
            s: $"{first}_{CarouselManager.CurrentCarouselItem?.GameId}");
    }
}
