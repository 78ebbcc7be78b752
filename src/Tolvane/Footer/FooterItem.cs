/*
 * Shows one tab and turns taps and swipes into requests to the footer manager. A click never
 * selects the tab by itself: it is tracked and passed on, and the look changes only when
 * SetSelected is called from the bar. Signals from the bus refresh the icon, switch the badge or
 * click the tab by index, from Initialize until the tab is destroyed.
 */
using Engine.Drawing;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Tracking;
using Tolvane.UI.Buttons;

namespace Tolvane.Footer;

public class FooterItem : Component
{
    private FooterManager _footerManager = null!;
    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();
    private int _index;

    public FooterScreenConfig Config { get; private set; } = null!;

    public required VelkoButton Button { get; init; }

    public required Image Icon { get; init; }

    public required VelkoText Label { get; init; }

    public Node? ActiveState { get; init; }

    public Node? InactiveState { get; init; }

    /// <summary>The badge.</summary>
    public Node? JewelNotif { get; init; }

    /// <summary>Separate it from the next tab.</summary>
    public List<Node> SideLines { get; init; } = [];

    /// <summary>Forwards at selection, backwards when another tab is selected.</summary>
    public FeedbackPlayer? ClickFeedback { get; init; }

    public bool IsSelected { get; private set; }

    public void Initialize(FooterScreenConfig config, FooterManager footerManager, int index)
    {
        (Config, _footerManager, _index) = (config, footerManager, index);
        Label.SetText(config.Handler.FeatureLabel);
        // Without a configured place the badge stays where the template put it.
        if (JewelNotif != null && config.NewJewelNotifPos is { } place)
            JewelNotif.Rect.AnchoredPosition = place;
        JewelNotif?.SetActive(footerManager.GetJewelNotifState(config.Feature!.GetType()));
        Button.DoOnClick += OnButtonClicked;
        _signalBus.Register<FooterRefreshSignal>(OnRefresh);
        _signalBus.Register<FooterAutoClickSignal>(OnAutoClick);
        _signalBus.Register<FooterJewelToggleSignal>(OnJewelToggled);
        // SetSelected returns early for an unselected tab told to stay so, so the first look has
        // to be set here.
        ShowState();
        RefreshIconDisplay();
    }

    public void SetSelected(bool selected)
    {
        // The bar calls this for all tabs at each change; without this check, tabs that stay as
        // they are would play their feedback again.
        if (IsSelected == selected)
            return;

        IsSelected = selected;
        ShowState();
        RefreshIconDisplay();
        ClickFeedback?.Stop();
        if (selected)
            ClickFeedback?.Play();
        else
            ClickFeedback?.PlayReverse();
    }

    /// <summary>
    /// Availability is checked before the lock, and the lock before selection, so a locked tab
    /// keeps its locked icon even when selected. Each special icon falls back to the normal one if
    /// none is configured.
    /// </summary>
    public void RefreshIconDisplay()
    {
        var handler = Config.Handler;
        if (!handler.IsFeatureAvailable())
        {
            if (Config.ShouldHideIfUnavailable)
                Node.SetActive(false);
            else
                Icon.Sprite = Config.UnavailableIcon ?? Config.Icon;
        }
        else if (!handler.IsFeatureUnlocked())
            Icon.Sprite = Config.LockedIcon ?? Config.Icon;
        else
            Icon.Sprite = IsSelected ? Config.Icon : Config.UnselectedIcon ?? Config.Icon;
    }

    protected virtual void SetLabelState(bool shown) => Label.Node.SetActive(shown);

    /// <summary>
    /// The bus would otherwise go on calling a tab whose nodes are gone.
    /// </summary>
    protected override void OnDestroyed()
    {
        _signalBus.Unregister<FooterRefreshSignal>(OnRefresh);
        _signalBus.Unregister<FooterAutoClickSignal>(OnAutoClick);
        _signalBus.Unregister<FooterJewelToggleSignal>(OnJewelToggled);
    }

    private void ShowState()
    {
        SetLabelState(IsSelected);
        ActiveState?.SetActive(IsSelected);
        InactiveState?.SetActive(!IsSelected);
    }

    private void OnRefresh(FooterRefreshSignal signal) => RefreshIconDisplay();

    private void OnButtonClicked() => OnClick("button");

    /// <summary>A swipe is held off like a tap while the tabs change.</summary>
    private void OnAutoClick(FooterAutoClickSignal signal)
    {
        // Every tab hears the signal, and only the one at that index answers: index 2 clicks the
        // third tab. Interactable is the same switch the bar turns off during its lock.
        if (signal.Index == _index && Button.Interactable)
            OnClick("slide");
    }

    private void OnJewelToggled(FooterJewelToggleSignal signal)
    {
        // Badges are matched by feature class, not by instance or index.
        if (signal.Feature == Config.Feature!.GetType())
            JewelNotif?.SetActive(signal.State);
    }

    private void OnClick(string source)
    {
        var feature = Config.Feature!;
        // Tracked before the selection check, so a tap on the tab already open is counted too,
        // though it leads nowhere. The badge state is read before the manager hears of the click,
        // so it is the one the player saw when clicking.
        Track.AddTracking("footer", feature.GetType().Name, source, s: $"jewel_{_footerManager.GetJewelNotifState(feature.GetType())}");
        if (!IsSelected)
            _footerManager.OnFooterFeatureClicked(feature);
    }
}
