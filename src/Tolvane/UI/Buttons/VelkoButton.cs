using Engine.Widgets;
using Tolvane.Audio;
using Tolvane.Common;
using Tolvane.Core;

namespace Tolvane.UI.Buttons;

/// <summary>
/// The button of every screen. Code listens to <see cref="DoOnClick"/>, never to the plain click: only so is the tap
/// heard and noted.
/// </summary>
public class VelkoButton : Button
{
    public const string ButtonTap = "button_tap";

    /// <summary>Runs on a click, after the click bound in the layout and the tap sound.</summary>
    public event Action? DoOnClick;

    /// <summary>Call it to give a panel's buttons back after a click has locked them.</summary>
    public Action? ReenableButtonsInHierarchy { get; set; }

    public bool PlayTapAudio { get; set; } = true;

    /// <summary>Shows the states by motion.</summary>
    public VelkoButtonAnimation? ButtonAnimation { get; set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        Clicked += OnClick;
        StateChanged += Animate;
    }

    protected override void OnDestroyed()
    {
        DoOnClick = null;
        StateChanged -= Animate;
        RemoveListeners();
        base.OnDestroyed();
    }

    private void OnClick()
    {
        if (PlayTapAudio)
            DependencyProvider.TryGetInstance<AudioController>()?.PlaySound(ButtonTap);
        foreach (var handler in DoOnClick?.GetInvocationList() ?? [])
            Dudodu.Log($"Click {Node.Name}: {handler.Method.Name}");
        DoOnClick?.Invoke();
    }

    private void Animate(ButtonState state, bool instant)
    {
        switch (state)
        {
            case ButtonState.Normal:
                ButtonAnimation?.PlayNormalStateAnimation();
                break;
            case ButtonState.Highlighted:
                ButtonAnimation?.PlayHighlightedStateAnimation();
                break;
            case ButtonState.Pressed:
                ButtonAnimation?.PlayPressedStateAnimation();
                break;
            case ButtonState.Selected:
                ButtonAnimation?.PlaySelectedStateAnimation();
                break;
            case ButtonState.Disabled:
                ButtonAnimation?.PlayDisabledStateAnimation();
                break;
        }
    }
}
