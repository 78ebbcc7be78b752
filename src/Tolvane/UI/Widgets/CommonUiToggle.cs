/*
 * Keeps an on/off state and shows it through an optional picture and two optional nodes.
 * Initialize must run before clicks count: it sets the first state and hooks the button. A click
 * then flips the state through SetState and only afterwards tells OnToggle.
 */
using Engine.Drawing;
using Engine.Scene;
using Tolvane.Tracking;
using Tolvane.UI.Buttons;

namespace Tolvane.UI.Widgets;

/// <summary>An on/off switch. Whatever parts its layout gives show the state.</summary>
public class CommonUiToggle : Component
{
    public required VelkoButton ButtonToggle { get; init; }

    public Image? ToggleImage { get; init; }

    public Sprite? OnSprite { get; init; }

    public Sprite? OffSprite { get; init; }

    public Node? OnToggleObject { get; init; }

    public Node? OffToggleObject { get; init; }

    /// <summary>Told the new state after a click, not after <see cref="SetState"/>.</summary>
    public Action<bool>? OnToggle { get; set; }

    public bool CurrentState { get; private set; }

    public void Initialize(bool initialState)
    {
        SetState(initialState);
        // Removing first keeps a repeated Initialize from hooking Toggle twice, where one click
        // would flip the state and flip it back.
        ButtonToggle.DoOnClick -= Toggle;
        ButtonToggle.DoOnClick += Toggle;
    }

    public virtual void SetState(bool on)
    {
        CurrentState = on;
        if (ToggleImage != null)
            ToggleImage.Sprite = on ? OnSprite : OffSprite;
        OnToggleObject?.SetActive(on);
        OffToggleObject?.SetActive(!on);
    }

    /// <summary>
    /// Leaves the second and third texts empty. A click does not call this; the owner reports it.
    /// </summary>
    public void FireActionTracking(string actionOf, string action, string hostScreen, string startSource) =>
        Track.AddTracking("dialog", o: actionOf, f: action, g: hostScreen, s: startSource);

    private void Toggle()
    {
        SetState(!CurrentState);
        OnToggle?.Invoke(CurrentState);
    }
}
