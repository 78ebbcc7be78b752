/*
 * Runs the store screen in both its forms. Initialize takes from the data whether there is a way
 * back, and sets the back button, the coins and the room below to match before the base class goes
 * on. Animations and the back key go by IsPopup instead, which looks at the parent. The base class
 * hands over the rows, and StoreShelf places them.
 */
using Engine.Scene;
using Numora.Screens;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Store;
using Tolvane.Tracking;

namespace Numora.Store;

/// <summary>The store: a tab, or a popup over the screen where the player wanted something.</summary>
internal sealed class StorePopup : StoreScreen
{
    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();

    public Node BackButton { get; set; } = null!;

    public Node CoinPill { get; set; } = null!;

    /// <summary>Where the coins stand beside the back button.</summary>
    public float CoinPlaceInPopup { get; set; }

    /// <summary>Room below the last row: the tabs lie over it.</summary>
    public float RoomBelow { get; private set; }

    private bool IsPopup => Parent != null;

    public override void Initialize(ZumScreenData? data)
    {
        // Data of another type, or none, counts as having no way back, so the store then looks
        // like the tab.
        var hasWayBack = data is StorePopupData { ShowBackButton: true };
        BackButton.SetActive(hasWayBack);
        if (hasWayBack)
            CoinPill.Rect.AnchoredPosition = CoinPill.Rect.AnchoredPosition with { X = CoinPlaceInPopup };
        // Set before the base call, since Arrange reads it whenever rows are placed.
        RoomBelow = hasWayBack ? StoreShelf.End : StoreShelf.EndBehindTabs;
        base.Initialize(data);
        // DoBeforeClose takes this off again; without that the bus would keep calling a closed
        // store.
        _signalBus.Register<OnAdsFreePurchased>(OnAdsFreePurchased);
        Report(TrackingConstants.TRACK_VIEW);
    }

    public void OnCloseClicked() => Close();

    public override void DoBeforeClose()
    {
        Report(TrackingConstants.TRACK_CLOSE);
        _signalBus.Unregister<OnAdsFreePurchased>(OnAdsFreePurchased);
        base.DoBeforeClose();
    }

    /// <summary>
    /// A popup fades whatever animation was asked for; a tab plays the one it is given.
    /// OutroAnimation does the same.
    /// </summary>
    public override void IntroAnimation(Action? callback, ScreenAnimationType animationType) =>
        base.IntroAnimation(callback, IsPopup ? ScreenAnimationType.FadePopup : animationType);

    public override void OutroAnimation(Action? callback, ScreenAnimationType animationType) =>
        base.OutroAnimation(callback, IsPopup ? ScreenAnimationType.FadePopup : animationType);

    protected override void Arrange(IReadOnlyList<StoreConfigBehaviour> rows) => StoreShelf.Arrange(PanelContainer, rows, RoomBelow);

    /// <summary>
    /// Returns true in both cases, because the step back is dealt with here: a popup closes, a tab
    /// leads home.
    /// </summary>
    protected override bool GoBack()
    {
        if (IsPopup)
            Close();
        else
            HomeDoor.Open();
        return true;
    }

    /// <summary>
    /// Builds the offers anew, so that what the purchase changed shows while the store is open.
    /// </summary>
    private void OnAdsFreePurchased(OnAdsFreePurchased signal) => Refresh();

    /// <summary>
    /// Without screen data the source is reported as empty.
    /// </summary>
    private void Report(string what) => DialogTrack.Add(ScreenData?.StartSource ?? "", TrackingConstants.TRACK_STORE, what);
}
