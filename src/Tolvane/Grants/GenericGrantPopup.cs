/*
 * Fades in, shows the granted items and closes without the player's doing. Initialize must come
 * first, because it checks and stores the Data that everything later reads. PostShow then starts
 * the item sequence without waiting for it, and that sequence calls Close in the end. Derived
 * popups adjust the pauses and the closing callback through the virtual members. The dictionaries
 * may lack an item: its animation then comes from the template, and its player from the animation
 * itself.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Tolvane.Grants;

/// <summary>Shows what the player has just received, item by item, and closes by itself. The items are granted already.</summary>
public partial class GenericGrantPopup : ZumScreen
{
    public CanvasGroup? ScreenAlphaGroup { get; set; }

    /// <summary>Placed animations, by item text.</summary>
    public Dictionary<string, ItemAnim> AnimDictionary { get; } = [];

    /// <summary>Where items fly to, by item text.</summary>
    public Dictionary<string, InventoryElement> ElementDictionary { get; } = [];

    /// <summary>Played when an item has arrived, by item text.</summary>
    public Dictionary<string, FeedbackPlayer> PlayersDictionary { get; } = [];

    /// <summary>For items without a placed animation.</summary>
    public ITemplate? GenericAnimationTemplate { get; set; }

    public Node? HighPriorityItemAnimationContainer { get; set; }

    public Node? LowPriorityItemAnimationContainer { get; set; }

    public override ScreenAnimationType ScreenAnimationType => ScreenAnimationType.Custom;

    /// <summary>
    /// Null until Initialize has run, despite the type.
    /// </summary>
    protected GenericGrantPopupData Data { get; private set; } = null!;

    protected virtual Action? CallBackOnClose => null;

    /// <summary>Seconds between the last item and the closing.</summary>
    protected virtual float DefaultCloseDuration => 1;

    /// <summary>
    /// Added to the closing wait for each item shown together that has a player; it does not
    /// stagger their starts.
    /// </summary>
    protected virtual float LowPriorityDelay => 0;

    protected virtual float PauseBetweenItems => 1;

    public override void Initialize(ZumScreenData? data)
    {
        // Data of another type is refused just like null, so the popup cannot start without items
        // to read.
        Data = data as GenericGrantPopupData ?? throw new ArgumentException("GenericGrantPopup data is null");
        // Starts loading the icons early; nothing here waits for them or keeps the result.
        foreach (var item in Data.Items)
            ItemAnim.LoadIcon(item.Item).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    public override void PostShow() => ShowItemsAndClose().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);

    public override void DoBeforeClose()
    {
        var game = DependencyProvider.Get<GameCallbacksHandler>();
        Track.AddTracking(
            "dialog", game.GetPhylumTrackingForWorld(), game.GetClassTrackingForLevel(), "purchase_success", "close",
            Data.TrackG, DependencyProvider.Get<InventoryManager>().GetAllInventoryString());
        // Runs after the tracking, so the row describes the inventory before the callback can
        // change it.
        CallBackOnClose?.Invoke();
    }

    public override void IntroAnimation(Action? callback, ScreenAnimationType animationType) => Fade(0, 1, callback);

    public override void OutroAnimation(Action? callback, ScreenAnimationType animationType) => Fade(1, 0, callback);

    private void Fade(float from, float to, Action? callback)
    {
        // Without a group there is nothing to fade, but the callback must still run, or whoever
        // waits for the intro or outro would wait for good.
        if (ScreenAlphaGroup == null)
        {
            callback?.Invoke();
            return;
        }

        // Set at once, so the fade begins at its proper end even if the group was left at another
        // alpha.
        ScreenAlphaGroup.Alpha = from;
        Tween.Alpha(ScreenAlphaGroup, to, Data.FadeAnimationDuration).OnComplete(() => callback?.Invoke(), this);
    }
}
