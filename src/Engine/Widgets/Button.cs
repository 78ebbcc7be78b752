using Engine.Drawing;
using Engine.Input;
using Engine.Running;
using Engine.Scene;

namespace Engine.Widgets;

/// <summary>
/// Something to press. How it looks in each state is up to who listens to <see cref="StateChanged"/>.
/// </summary>
public class Button : Component,
    IPointerDown, IPointerUp, IPointerClick, IPointerCancel, IPointerEnter, IPointerExit, IGroupMember, IFocusable
{
    private bool _held;
    private bool _hovered;
    private bool _focused;

    /// <summary>Runs before the listeners added in code; belongs to the layout and survives <see cref="RemoveListeners"/>.</summary>
    public Action? AuthoredClick { get; set; }

    public event Action? Clicked;

    /// <summary>The new state; the flag asks for an immediate change without motion.</summary>
    public event Action<ButtonState, bool>? StateChanged;

    public ButtonState State { get; private set; }

    public bool Interactable
    {
        get;
        set
        {
            if (Change(ref field, value))
                RefreshLook(instant: false);
        }
    } = true;

    /// <summary>Own flag and all canvas groups above allow clicks.</summary>
    public bool IsInteractable => Interactable && CanvasGroup.AllowsInput(Node);

    /// <summary>False for areas that are only pressed by pointer, such as the room around a popup.</summary>
    public bool TakesFocus { get; set; } = true;

    public bool CanFocus => TakesFocus && IsInteractable;

    /// <summary>Enter presses it while nothing has the focus.</summary>
    public bool IsDefault { get; set; }

    /// <summary>Escape presses it; of several on a screen the last one that is there.</summary>
    public bool IsWayOut { get; set; }

    public void RemoveListeners() => Clicked = null;

    /// <summary>Presses the button as Enter does.</summary>
    public virtual void Click()
    {
        if (!IsActiveAndEnabled || !IsInteractable)
            return;

        Guarded.RunAll(AuthoredClick, this);
        Guarded.RunAll(Clicked, this);
    }

    public virtual void OnPointerClick(PointerEvent e) => Click();

    public virtual void OnPointerDown(PointerEvent e) => SetHeld(true);

    public virtual void OnPointerUp(PointerEvent e) => SetHeld(false);

    public virtual void OnPointerCancel(PointerEvent e) => SetHeld(false);

    public virtual void OnPointerEnter(PointerEvent e) => SetHovered(true);

    public virtual void OnPointerExit(PointerEvent e) => SetHovered(false);

    public void OnGroupChanged() => RefreshLook(instant: false);

    public void OnFocusChanged(bool focused)
    {
        _focused = focused;
        RefreshLook(instant: false);
    }

    public bool OnKey(KeyPress press)
    {
        if (press.Key is not (Key.Enter or Key.Space))
            return false;

        if (!press.IsRepeat)
            Click();
        return true;
    }

    protected override void OnEnabled() => RefreshLook(instant: true);

    protected override void OnDisabled()
    {
        _held = _hovered = _focused = false;
        RefreshLook(instant: true);
    }

    protected void RefreshLook(bool instant)
    {
        var state = FindState();
        if (state == State)
            return;

        State = state;
        StateChanged?.Invoke(state, instant);
    }

    private ButtonState FindState()
    {
        if (!Interactable || CanvasGroup.LooksDisabled(Node))
            return ButtonState.Disabled;
        if (_held && _hovered)
            return ButtonState.Pressed;
        if (_focused)
            return ButtonState.Selected;

        return _hovered ? ButtonState.Highlighted : ButtonState.Normal;
    }

    private void SetHeld(bool held)
    {
        _held = held;
        RefreshLook(instant: false);
    }

    private void SetHovered(bool hovered)
    {
        _hovered = hovered;
        RefreshLook(instant: false);
    }
}
