using Engine.Input;
using Engine.Scene;

namespace Engine.Widgets;

public enum ButtonState
{
    Normal,
    Highlighted,
    Pressed,
    Selected,
    Disabled,
}

/// <summary>
/// Something to press. How it looks in each state is up to who listens to <see cref="StateChanged"/>.
/// </summary>
public class Button : Component, IPointerDown, IPointerUp, IPointerClick, IPointerCancel, IPointerEnter, IPointerExit
{
    private bool _interactable = true;

    /// <summary>Runs before the listeners added in code; belongs to the layout and survives <see cref="RemoveListeners"/>.</summary>
    public Action? AuthoredClick { get; set; }

    public event Action? Clicked;

    /// <summary>The new state; the flag asks for an immediate change without motion.</summary>
    public event Action<ButtonState, bool>? StateChanged;

    public ButtonState State { get; private set; }

    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value)
                return;

            _interactable = value;
            RefreshLook(instant: false);
        }
    }

    /// <summary>Own flag and all canvas groups above allow clicks.</summary>
    public bool IsInteractable => throw new NotImplementedException();

    public void RemoveListeners() => Clicked = null;

    /// <summary>Presses the button as Enter does.</summary>
    public virtual void Click()
    {
        if (!IsActiveAndEnabled || !IsInteractable)
            return;

        AuthoredClick?.Invoke();
        Clicked?.Invoke();
    }

    public virtual void OnPointerClick(PointerEvent e) => Click();

    public virtual void OnPointerDown(PointerEvent e) => throw new NotImplementedException();

    public virtual void OnPointerUp(PointerEvent e) => throw new NotImplementedException();

    public virtual void OnPointerCancel(PointerEvent e) => throw new NotImplementedException();

    public virtual void OnPointerEnter(PointerEvent e) => throw new NotImplementedException();

    public virtual void OnPointerExit(PointerEvent e) => throw new NotImplementedException();

    protected void RefreshLook(bool instant) => StateChanged?.Invoke(State, instant);
}
