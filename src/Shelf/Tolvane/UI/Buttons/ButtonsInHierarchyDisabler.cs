using Engine.Scene;
using Tolvane.Common;

namespace Tolvane.UI.Buttons;

public enum ButtonDisablerType
{
    ActivateAfterDelay = 0,

    /// <summary>Until somebody calls a button's <see cref="VelkoButton.ReenableButtonsInHierarchy"/>.</summary>
    ActiveAfterCallback = 1,
}

/// <summary>Locks all buttons of a panel when one of them is pressed, against double taps.</summary>
public sealed class ButtonsInHierarchyDisabler : Component
{
    private List<VelkoButton> _allButtons = [];

    public ButtonDisablerType ButtonDisablerType { get; set; }

    /// <summary>Real seconds until the buttons work again.</summary>
    public float Delay { get; set; } = 0.5f;

    /// <summary>Buttons that are left alone.</summary>
    public List<VelkoButton> ExclusionList { get; init; } = [];

    public void DisableButtons()
    {
        SetInteractable(false);
        if (ButtonDisablerType == ButtonDisablerType.ActivateAfterDelay)
            ReenableButtonsAfterDelay().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }

    public void ReenableButtons() => SetInteractable(true);

    public async Task ReenableButtonsAfterDelay()
    {
        await Engine.Timing.Delay.Real(Delay);
        if (this.Alive())
            ReenableButtons();
    }

    /// <summary>The panel's own listeners come first: a click does its work before it locks the panel.</summary>
    protected override void OnStart()
    {
        _allButtons = Node.GetAllInChildren<VelkoButton>(inactive: true).Except(ExclusionList).ToList();
        foreach (var button in _allButtons)
        {
            button.DoOnClick += DisableButtons;
            button.ReenableButtonsInHierarchy += ReenableButtons;
        }
    }

    protected override void OnDestroyed()
    {
        foreach (var button in _allButtons.Where(button => button.Alive()))
        {
            button.DoOnClick -= DisableButtons;
            button.ReenableButtonsInHierarchy -= ReenableButtons;
        }
    }

    private void SetInteractable(bool on)
    {
        foreach (var button in _allButtons.Where(button => button.Alive()))
            button.Interactable = on;
    }
}
