using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Numora.Constants;
using Numora.Economy;
using Numora.Grants.Flights;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Grants;
using Tolvane.Screens;
using Tolvane.Tracking;
using Tolvane.UI.Widgets;

namespace Numora.Grants;

/// <summary>
/// The game's grant popup: what was granted flies to counters of its own, which begin with what the player had before.
/// Afterwards the counters of the screen below are right too.
/// </summary>
internal class GenericGrantPopupWithCurrencyRefresh : GenericGrantPopup
{
    protected override Action? CallBackOnClose =>
        Data.Items.Any(item => item.Item == NumoraInventory.Coins.Value) ? RefreshCounters : null;

    protected override float DefaultCloseDuration => 0.5f;

    /// <summary>Coins tell how long they take; other things need the pause for their way.</summary>
    protected override float PauseBetweenItems => Data.Items[0].Item == NumoraInventory.Coins.Value ? 0.2f : base.PauseBetweenItems;

    public override void Initialize(ZumScreenData? data)
    {
        base.Initialize(data);
        // Both parts of it fade, and they lie in the container by now.
        ScreenAlphaGroup = Container?.Node.Add<CanvasGroup>();
        FireTracking(TrackingConstants.TRACK_VIEW);
        ShowScreenBelow(0);
        foreach (var item in Data.Items)
            (ElementDictionary.GetValueOrDefault(item.Item) as CountingElement)?.Hold(item.Quantity);
    }

    public override void PostShow()
    {
        foreach (var item in AnimDictionary.Keys)
            StartCounter(item);
        base.PostShow();
    }

    /// <summary>What was granted of an item is about to reach its counter.</summary>
    public void StartCounter(string item) => (ElementDictionary.GetValueOrDefault(item) as CountingElement)?.Release();

    /// <summary>Everything is the player's already; who has seen enough goes on.</summary>
    public virtual void OnTapped()
    {
        if (IsIntroCompleted)
            Close();
    }

    public override void DoBeforeClose()
    {
        FireTracking(TrackingConstants.TRACK_COMPLETE);
        FireTracking(TrackingConstants.TRACK_CLOSE);
        ShowScreenBelow(1);
        base.DoBeforeClose();
    }

    /// <summary>It closes by itself when everything has been shown.</summary>
    protected override bool GoBack() => true;

    /// <summary>Only the landscape stays behind what was granted.</summary>
    private void ShowScreenBelow(float opacity)
    {
        if (!Parent.Alive())
            return;

        foreach (var content in Parent.Popups.Where(popup => popup != this).Append(Parent).Select(screen => screen.ContentToReParent))
        {
            if (content.Alive())
                Tween.Alpha(content.GetOrAdd<CanvasGroup>(), opacity, Data.FadeAnimationDuration);
        }
    }

    private static void RefreshCounters() =>
        DependencyProvider.Get<SignalBus>().Fire(new ForceReferenceCurrencyElementSignal());

    private static void FireTracking(string step) => DialogTrack.Add(o: GameTrackingConstants.TRACK_GENERIC_GRANT_ANIM, f: step);
}
