using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;

namespace Tolvane.Screens.Host;

/// <summary>Wraps one shown screen: holders for its two parts, room for banner and safe area, groups to fade.</summary>
public sealed class ZumScreenContainer : Component
{
    private const float SlideSeconds = 0.3f;

    private SignalBus? _signalBus;
    private ZumScreen? _screen;

    public required Node BgContainer { get; init; }

    public required Node ContentContainer { get; init; }

    /// <summary>Its upper and lower edge make room for the ad banner.</summary>
    public required Node BannerContainer { get; init; }

    /// <summary>Fitted to the safe area.</summary>
    public required Node NotchEffectedContainer { get; init; }

    public required CanvasGroup BgCanvasGroup { get; init; }

    public required CanvasGroup ContentCanvasGroup { get; init; }

    /// <summary>Off, except while the screen closes.</summary>
    public required CanvasGroup InputGuard { get; init; }

    /// <summary>The screen lies above the banner, and needs no room for it.</summary>
    public bool CoversBanner { get; set; }

    public static ZumScreenContainer Build()
    {
        var node = Node.Filling("Container");
        var background = Node.Filling("Background", node);
        var notch = Node.Filling("SafeArea", node);
        var banner = Node.Filling("BannerRoom", notch);
        var content = Node.Filling("Content", banner);
        return node.Add(new ZumScreenContainer
        {
            BgContainer = background,
            ContentContainer = content,
            BannerContainer = banner,
            NotchEffectedContainer = notch,
            BgCanvasGroup = GroupOff(background),
            ContentCanvasGroup = GroupOff(content),
            InputGuard = node.Add<CanvasGroup>(group => group.Enabled = group.ShowsDisabled = false),
        });
    }

    public void SetScreen(ZumScreen screen)
    {
        (_screen, screen.Container) = (screen, this);
        Hold(screen.Node, screen.BgToReParent, screen.ContentToReParent);
    }

    internal void Hold(Node whole, Node? background, Node? content)
    {
        whole.SetParent(Node);
        Hold(background, BgContainer);
        Hold(content, ContentContainer);
        DoOnBannerToggled(BannerLayout.Now);
        NotchEffectedContainer.Rect.AdjustToNotch();
    }

    public void DoOnBannerToggled(OnBannerToggled data) =>
        BannerContainer.Rect.MakeRoomForBanner(
            !CoversBanner && (data.State || DependencyProvider.TryGetInstance<ScreenManager>()?.ShouldLeaveBannerSpace() == true));

    /// <summary>The buttons of a screen that goes away are dead, so that a second tap does not do its work twice.</summary>
    internal void StopInput()
    {
        InputGuard.Interactable = false;
        InputGuard.Enabled = true;
    }

    internal void SwitchGroupsOff() => BgCanvasGroup.Enabled = ContentCanvasGroup.Enabled = false;

    protected override void OnCreated()
    {
        _signalBus = DependencyProvider.TryGetInstance<SignalBus>();
        _signalBus?.Register<OnBannerToggled>(FollowBanner);
    }

    protected override void OnDestroyed() => _signalBus?.Unregister<OnBannerToggled>(FollowBanner);

    /// <summary>A card that lies open glides along with the strip.</summary>
    private void FollowBanner(OnBannerToggled data)
    {
        var former = BannerContainer.Rect.WorldCentre.Y;
        DoOnBannerToggled(data);
        if (_screen?.Parent == null)
            return;

        ContentContainer.Rect.AnchoredPosition = new(0, former - BannerContainer.Rect.WorldCentre.Y);
        Tween.AnchoredY(ContentContainer.Rect, 0, SlideSeconds);
    }

    private static CanvasGroup GroupOff(Node node) => node.Add<CanvasGroup>(group => group.Enabled = false);

    private static void Hold(Node? part, Node holder)
    {
        if (!part.Alive())
            return;

        part.SetParent(holder);
        part.Rect.TakeWideAlong().Fill();
    }
}
