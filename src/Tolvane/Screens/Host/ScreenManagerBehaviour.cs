using Engine.Drawing;
using Engine.Hosting;
using Engine.Scene;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;

namespace Tolvane.Screens.Host;

/// <summary>
/// The tree in which all screens live: their containers and the footer side by side, then banner strip and toaster
/// above them, and the place where kept screens wait.
/// </summary>
public sealed class ScreenManagerBehaviour : Component
{
    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();

    /// <summary>Containers lie here, the newest in front; the footer's holder moves among them.</summary>
    public required Node ScreensContainer { get; init; }

    /// <summary>In front of the tab screens only: what opens later covers the bar.</summary>
    public required Node FooterObjectContainer { get; init; }

    /// <summary>Switched off; kept screens wait here for their next showing.</summary>
    public required Node MemoryContainer { get; init; }

    public required Node ToasterContainer { get; init; }

    /// <summary>In front of all screens, below banner and toaster.</summary>
    public required Node ChangeContainer { get; init; }

    /// <summary>The strip behind the banner.</summary>
    public required Node BannerBgRectNode { get; init; }

    /// <summary>What the banner leaves of the safe area.</summary>
    public required Node BannerContainer { get; init; }

    public required Node NotchRect { get; init; }

    /// <summary>Canvas units at the lower edge that safe area, banner and footer take.</summary>
    public float BottomInset { get; private set; }

    private static ScreenManager? Manager => DependencyProvider.TryGetInstance<ScreenManager>();

    public static ScreenManagerBehaviour Build()
    {
        var node = Node.Filling("ScreenManagerBehaviour");
        var notch = Node.Filling("SafeArea", node);
        var screens = Node.Filling("Screens", node);
        var footer = ZumScreenContainer.Build();
        footer.Node.Name = "Footer";
        footer.Node.SetParent(screens);
        var host = new ScreenManagerBehaviour
        {
            NotchRect = notch,
            BannerContainer = Node.Filling("BannerRoom", notch),
            ScreensContainer = screens,
            FooterObjectContainer = footer.Node,
            ChangeContainer = Node.Filling("Change", node),
            BannerBgRectNode = Node.Filling("BannerStrip", node),
            ToasterContainer = Node.Filling("Toasters", node),
            MemoryContainer = Node.Filling("Memory", node),
        };
        // Toasters lie above popups, which speak to the player through them.
        host.ToasterContainer.Add<Canvas>(canvas => canvas.SortingOrder = ImportantPopupSceneBehaviour.SortingOrder + 1);
        host.FooterObjectContainer.SetActive(false);
        host.MemoryContainer.SetActive(false);
        return node.Add(host);
    }

    /// <summary>Wraps the screen and puts it in front of all others.</summary>
    public void ContainerizeScreen(ZumScreen screen)
    {
        var container = ZumScreenContainer.Build();
        container.Node.Name = $"{screen.Node.Name}_container";
        container.Node.SetParent(ScreensContainer);
        screen.Container = container;
        screen.Node.SetActive(true);
        container.SetScreen(screen);
    }

    /// <summary>Puts the bar's two parts where those of a screen would be.</summary>
    public void HoldFooter(Node footer, Node background, Node content) =>
        FooterObjectContainer.Get<ZumScreenContainer>()!.Hold(footer, background, content);

    /// <summary>One screen takes the place of another without moving: its last picture fades away over the new one.</summary>
    public void FadeFormerScreen() => FormerPicture.Fade(ChangeContainer, ScreenManagerConstants.ScreenOutroAnimationDuration);

    public void SetFooterAsLastChild() => FooterObjectContainer.SetLast();

    /// <summary>Takes a closed screen out of its container, whole, to wait for its next showing.</summary>
    public void Park(ZumScreen screen)
    {
        screen.Node.SetActive(false);
        screen.Node.SetParent(MemoryContainer);
        screen.BgToReParent?.SetParent(screen.Node);
        screen.ContentToReParent?.SetParent(screen.Node);
    }

    public void ClearMemory()
    {
        for (var i = MemoryContainer.ChildCount - 1; i >= 0; i--)
            MemoryContainer.Children[i].Destroy();
    }

    public void OnBannerToggled(OnBannerToggled data)
    {
        if (Manager is not { } manager)
            return;

        SetBannerBgRect();
        BannerContainer.Rect.MakeRoomForBanner(data.State || manager.ShouldLeaveBannerSpace());
        if (manager.ShouldLeaveBannerSpace())
            ShowAlternative(manager, !data.State);
        ResetPreferredSize();
    }

    public void ResetPreferredSize()
    {
        var footer = Manager?.Footer;
        BottomInset = NotchRect.Rect.OffsetMin.Y + BannerContainer.Rect.OffsetMin.Y
            + (footer is { ShouldInstantiateFooter: true } ? footer.FooterHeight : 0);
    }

    public void Dispose()
    {
        if (Node.Alive())
            Node.Destroy();
    }

    protected override void OnCreated()
    {
        _signalBus.Register<OnBannerToggled>(OnBannerToggled);
        var stage = GameHost.Require().Stage;
        if (DependencyProvider.Get<GameCallbacksHandler>().GetReferenceResolution() is { } size)
            stage.Reference = size;
        stage.Reshaped += MakeRoomAnew;
        stage.Resized += FitToSafeArea;
        FitToSafeArea();
    }

    protected override void OnDestroyed()
    {
        _signalBus.Unregister<OnBannerToggled>(OnBannerToggled);
        if (GameHost.Current is not { } game)
            return;
        game.Stage.Reshaped -= MakeRoomAnew;
        game.Stage.Resized -= FitToSafeArea;
    }

    /// <summary>The banner has another height in a window of the other shape.</summary>
    private void MakeRoomAnew() => _signalBus.Fire(BannerLayout.Now);

    private void FitToSafeArea()
    {
        NotchRect.Rect.AdjustToNotch();
        foreach (var child in ScreensContainer.Children)
            child.Get<ZumScreenContainer>()?.NotchEffectedContainer.Rect.AdjustToNotch();
        ResetPreferredSize();
    }

    private void SetBannerBgRect()
    {
        var insets = GameHost.Require().Stage.SafeInsets;
        var height = BannerLayout.Ads?.GetBannerHeight() ?? 0;
        if (BannerLayout.Ads?.GetBannerPosition() == AdPosition.TOP)
            BannerBgRectNode.Rect.TopStrip(0, height + insets.Y);
        else
            BannerBgRectNode.Rect.BottomStrip(0, height + insets.W);
    }

    private void ShowAlternative(ScreenManager manager, bool shown)
    {
        if (manager.GetBannerAlternative() is not { } template)
            return;

        if (!manager.CurrentBannerAlternative.Alive())
            manager.SetCurrentBannerAlternative(template.Create(BannerBgRectNode));
        manager.CurrentBannerAlternative!.SetBannerStatus(shown);
    }
}
