using Engine.Scene;
using Engine.Widgets;
using Tolvane.Screens.Host;

namespace Tolvane.Screens;

/// <summary>
/// Base of every screen and popup; the call that opens it decides which of the two it is. Its template gives a
/// background and a content part, which the transitions move and fade separately.
/// </summary>
public abstract partial class ZumScreen : Component
{
    /// <summary>Moves into the container's background holder while shown; need not respect the safe area.</summary>
    public Node? BgToReParent { get; set; }

    /// <summary>Moves into the container's content holder while shown, inside safe area and banner room.</summary>
    public Node? ContentToReParent { get; set; }

    /// <summary>After closing, the instance is parked and shown again at the next open.</summary>
    public bool KeepInMemory { get; set; }

    /// <summary>For a popup, the screen it was opened over; null for screens and important popups.</summary>
    public ZumScreen? Parent { get; internal set; }

    /// <summary>The popups open over this screen, oldest first; minimised ones stay in here.</summary>
    public List<ZumScreen> Popups { get; } = [];

    public ZumScreenContainer? Container { get; internal set; }

    /// <summary>It lies in the layer above all screens.</summary>
    public bool IsImportantPopup { get; internal set; }

    /// <summary>The intro has finished at least once.</summary>
    public bool IsIntroCompleted { get; private set; }

    /// <summary>Made anew by each showing; completes when that showing has closed.</summary>
    public TaskCompletionSource<bool>? Tcs { get; private set; }

    public virtual BannerPositionEnum BannerPositionEnum => BannerPositionEnum.Bottom;

    /// <summary>The transition used when the popup makes way for another one and comes back.</summary>
    public virtual ScreenAnimationType ScreenAnimationType => ScreenAnimationType.None;

    /// <summary>Whoever leaves now loses something, for instance a running duel. Only its own way back leads out.</summary>
    public virtual bool IsAtStake => false;

    /// <summary>A level has ended here, and a break covers nothing that the player has just won.</summary>
    public virtual bool HasTimeForBreak => false;

    /// <summary>The data of this showing.</summary>
    protected ZumScreenData? ScreenData { get; private set; }

    /// <summary>Runs in the frame that opens the screen, before the intro; sizes can be read already.</summary>
    public virtual void Initialize(ZumScreenData? data)
    {
    }

    /// <summary>The intro has finished. Not called again when a minimised popup comes back.</summary>
    public virtual void PostShow()
    {
    }

    /// <summary>The screen starts to close; runs before the close callback of its data.</summary>
    public virtual void DoBeforeClose()
    {
    }

    /// <summary>
    /// Escape or the back key was pressed while this is on top. Answers whether that is dealt with. It presses the button that
    /// leads out (<see cref="Button.IsWayOut"/>), and waits while that cannot be pressed; a popup without one closes.
    /// </summary>
    protected internal virtual bool GoBack()
    {
        var waysOut = ContentToReParent?.GetAllInChildren<Button>(inactive: true).FindAll(button => button.IsWayOut) ?? [];
        waysOut.FindLast(button => button.IsActiveAndEnabled)?.Click();
        if (waysOut.Count == 0 && Parent.Alive())
            Close();
        return waysOut.Count > 0 || Parent != null || IsImportantPopup;
    }
}
