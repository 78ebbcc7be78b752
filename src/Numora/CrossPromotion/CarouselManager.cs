/*
 * Moves the carousel by one number, _place, which counts pages without end in both directions.
 * MoveTo is the one way to change it: it also deals the pages around the middle to the three cards
 * and sets the dots. The timer and the end of a drag go there through SnapTo, which glides, while
 * a drag calls it directly. Initialize has to come first, and only once, because it adds click
 * handlers and dots. With a single game the row stands still, and with none all cards are hidden.
 */
using System.Numerics;
using Engine.Hosting;
using Engine.Input;
using Engine.Motion;
using Engine.Scene;
using Tolvane.CrossPromotion;
using Tolvane.Tracking;

namespace Numora.CrossPromotion;

/// <summary>
/// An endless row of pictures. It moves on by itself until the player takes it into his own hand. The place in the row is
/// counted in pages, on and on; three cards take turns in showing the page in the middle and its neighbours.
/// </summary>
internal sealed class CarouselManager : Component, IDragChoice, IBeginDrag, IDrag, IEndDrag
{
    public const float PageWidth = 900;
    private const float AutoSwipeInterval = 5;
    private const float SwipeThreshold = 50;
    private const float SnapDuration = 0.3f;

    private readonly List<CarouselDotHandler> _dots = [];
    private IReadOnlyList<CarouselItem> _carouselItems = [];
    private Action<string> _sendTracking = null!;
    private Movement? _snapping;
    /// <summary>
    /// Whole when a page rests in the middle, with a fraction while the row moves.
    /// </summary>
    private float _place;
    private float _dragStart;
    private float _autoSwipeTimer;
    /// <summary>
    /// Set by the first drag and never reset, so the row no longer moves on by itself after that.
    /// </summary>
    private bool _isTaken;

    /// <summary>Three.</summary>
    public required IReadOnlyList<CarouselImageContainer> Images { get; init; }

    public required Node DotsContainer { get; init; }

    /// <summary>The one in the middle; null without any.</summary>
    public CarouselItem? CurrentCarouselItem => _carouselItems.Count > 0 ? _carouselItems[IndexOf(Page)] : null;

    private int Page => (int)MathF.Round(_place);

    private bool CanMove => _carouselItems.Count > 1;

    public void Initialize(
        IEnumerable<string> gameIds, AdwallManager adwallManager, Action<string, string> openGame, Action<string> sendTracking)
    {
        _sendTracking = sendTracking;
        // Games without a carousel picture are left out, so there can be fewer pages than ids.
        _carouselItems = [.. gameIds.Select(id => Find(adwallManager, id)).OfType<CarouselItem>()];
        foreach (var image in Images)
            image.Clicked += id => openGame(id, TrackingConstants.TRACK_CAROUSEL_CLICK);
        if (CanMove)
            _dots.AddRange(_carouselItems.Select(_ => MakeDot()));
        MoveTo(0);
    }

    public void SwipeToNext() => SnapTo(Page + 1);

    /// <summary>
    /// Takes only a drag that goes more sideways than up or down, and only if there is somewhere to
    /// go.
    /// </summary>
    public bool TakesDrag(Vector2 way) => CanMove && Math.Abs(way.X) > Math.Abs(way.Y);

    public void OnBeginDrag(PointerEvent e)
    {
        _isTaken = true;
        // A glide still running would pull the row away from the pointer.
        _snapping?.Stop();
        _dragStart = _place;
    }

    /// <summary>
    /// Dragging to the left moves on: from page 2, a way of -450 gives 2 + 0.5 = 2.5.
    /// </summary>
    public void OnDrag(PointerEvent e) => MoveTo(_dragStart - WayOf(e) / PageWidth);

    public void OnEndDrag(PointerEvent e)
    {
        var way = WayOf(e);
        if (Math.Abs(way) <= SwipeThreshold)
        {
            SnapTo(Page);
            return;
        }

        // Sent before the glide, so it names the game in the middle at release, not the one the
        // row will stop at.
        _sendTracking($"{TrackingConstants.TRACK_CAROUSEL_SCROLL}_{CurrentCarouselItem!.GameId}");
        // Goes on in the direction of the drag even if less than half a page was covered: from
        // page 2, a way of -90 gives 2.1 and ends at 3, and 90 gives 1.9 and ends at 1.
        SnapTo(way < 0 ? MathF.Ceiling(_place) : MathF.Floor(_place));
    }

    protected override void OnUpdate()
    {
        if (!CanMove || _isTaken)
            return;

        _autoSwipeTimer += GameHost.Require().Clock.UnscaledDelta;
        if (_autoSwipeTimer < AutoSwipeInterval)
            return;

        _autoSwipeTimer = 0;
        SwipeToNext();
    }

    private static float WayOf(PointerEvent e) => e.Position.X - e.PressPosition.X;

    /// <summary>
    /// Null without a picture. A game with a picture must also have a detail record, but its icon
    /// may be missing.
    /// </summary>
    private static CarouselItem? Find(AdwallManager adwallManager, string id) =>
        adwallManager.LoadSprite(adwallManager.GetCarouselPath(id)) is { } picture
            ? new CarouselItem(id, adwallManager.GetGameDetail(id)!, picture, adwallManager.LoadSprite(adwallManager.GetGameIconPath(id)))
            : null;

    /// <summary>
    /// The remainder of a negative number is negative in C#, hence the second step: -1 of 3 gives
    /// -1, then 2. The count must not be 0; callers make sure of that first.
    /// </summary>
    private static int Wrap(int number, int count) => (number % count + count) % count;

    private int IndexOf(int page) => Wrap(page, _carouselItems.Count);

    private CarouselDotHandler MakeDot()
    {
        var dot = CarouselDotHandler.Make();
        dot.Node.SetParent(DotsContainer);
        return dot;
    }

    private void SnapTo(float page)
    {
        // Kept apart because MoveTo changes _place at each step of the glide.
        var from = _place;
        _snapping?.Stop();
        _snapping = Tween.Run(this, SnapDuration, share => MoveTo(from + (page - from) * share), Ease.OutCubic);
    }

    private void MoveTo(float place)
    {
        // Has to be set first, since Page is worked out from it.
        _place = place;
        for (var page = Page - 1; page <= Page + 1; page++)
        {
            // Three pages in a row always fall on three different cards. From page 5 to 6, pages 5
            // and 6 keep cards 2 and 0, and only card 1 changes, from page 4 to page 7.
            var image = Images[Wrap(page, Images.Count)];
            // With one game only page 0 has a card; otherwise the same game would stand beside
            // itself.
            image.Node.SetActive(CanMove || (page == 0 && _carouselItems.Count > 0));
            if (!image.Node.ActiveSelf)
                continue;

            image.Show(_carouselItems[IndexOf(page)]);
            image.Place(page - place);
        }

        for (var i = 0; i < _dots.Count; i++)
            _dots[i].SetActive(i == IndexOf(Page));
    }
}
