using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Tolvane.Core;
using Tolvane.Economy;
using Tolvane.Screens;

namespace Tolvane.House;

/// <summary>One message at the edge of the window. A tap opens the feature that it is about.</summary>
public sealed class HouseStrip : Component
{
    private const float SlideSeconds = 0.3f;
    private const float FadeSeconds = 0.2f;

    private SignalBus? _signalBus;
    private HouseMessage? _message;
    private ZumScreen? _place;
    private bool _isAtStake;
    private bool _isShown;

    /// <summary>Slides in and out.</summary>
    public required Node Plate { get; init; }

    /// <summary>Picture and words.</summary>
    public required CanvasGroup Content { get; init; }

    /// <summary>Sells a game without it.</summary>
    public required Node RemoveAds { get; init; }

    /// <summary>Holds <see cref="RemoveAds"/>. It makes way for the tabs of the menus, where the top bar sells the same.</summary>
    public required Node TabRoom { get; init; }

    public required Action<HouseMessage> Write { get; init; }

    /// <summary>The message speaks of what the player is doing already, or cannot do here.</summary>
    internal Action? Outdated { get; set; }

    /// <summary>New words fade in where the old ones were.</summary>
    public void Say(HouseMessage message)
    {
        if (message == _message)
            return;

        var isFirst = _message == null;
        _message = message;
        if (isFirst || !_isShown)
        {
            Write(message);
            return;
        }

        Content.Enabled = true;
        Tween.Alpha(Content, 0, FadeSeconds).OnComplete(() =>
        {
            Write(_message);
            Tween.Alpha(Content, 1, FadeSeconds).OnComplete(() => Content.Enabled = false);
        });
    }

    public void Show()
    {
        if (_isShown)
            return;

        _isShown = true;
        Node.SetActive(true);
        Plate.Rect.AnchoredPosition = new(0, -Node.Rect.Height);
        Tween.AnchoredY(Plate.Rect, 0, SlideSeconds);
        OfferRemoval();
    }

    public void Hide()
    {
        if (!_isShown)
            return;

        _isShown = false;
        Tween.AnchoredY(Plate.Rect, -Node.Rect.Height, SlideSeconds).OnComplete(() => Node.SetActive(_isShown));
    }

    /// <summary>Where leaving costs something, the screen asks first. A notice hides the words: then a tap leads nowhere.</summary>
    public void OnTapped()
    {
        if (_message?.Open is not { } open || DependencyProvider.Get<ScreenManager>().NoticeAlpha > 0)
            return;

        if (ScreenManager.IsAnythingAtStake())
            ScreenManager.GoBack();
        else
            open();
    }

    protected override void OnEnabled()
    {
        _signalBus = DependencyProvider.TryGetInstance<SignalBus>();
        _signalBus?.Register<ScreenChangedSignal>(OnScreenChanged);
        if (ScreenManager.GetTopScreenType() is { } screen)
            TabRoom.SetActive(HasRoomOn(screen));
    }

    protected override void OnLateUpdate()
    {
        var (place, isAtStake) = (ScreenManager.GetTopScreenOrPopup(), ScreenManager.IsAnythingAtStake());
        if (place == _place && isAtStake == _isAtStake)
            return;

        (_place, _isAtStake) = (place, isAtStake);
        OfferRemoval();
        if (_message?.IsOpen() == false)
            Outdated?.Invoke();
    }

    protected override void OnDisabled() => _signalBus?.Unregister<ScreenChangedSignal>(OnScreenChanged);

    /// <summary>The tab comes out from behind the strip while the tabs of the menus leave.</summary>
    private void OnScreenChanged(ScreenChangedSignal signal)
    {
        var wasThere = TabRoom.ActiveSelf;
        TabRoom.SetActive(HasRoomOn(signal.NewScreen));
        if (wasThere || !TabRoom.ActiveSelf)
            return;

        TabRoom.Rect.AnchoredPosition = new(0, -Node.Rect.Height);
        Tween.AnchoredY(TabRoom.Rect, 0, SlideSeconds);
    }

    /// <summary>No order lies over a running duel.</summary>
    private void OfferRemoval()
    {
        if (DependencyProvider.TryGetInstance<NoAdsManager>() is not { } noAds)
            return;

        RemoveAds.SetActive(false);
        noAds.BannerButton = _isAtStake ? null : RemoveAds;
    }

    private static bool HasRoomOn(Type screen) =>
        DependencyProvider.TryGetInstance<ScreenManager>()?.Footer?.IsFooterScreen(screen) != true;
}
