using Engine.Widgets;
using Tolvane.Common;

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

    /// <summary>Shows the states instead of the button's own look.</summary>
    public VelkoButtonAnimation? ButtonAnimation { get; set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        Clicked += OnClick;
    }

    protected override void OnDestroyed()
    {
        DoOnClick = null;
        RemoveListeners();
        base.OnDestroyed();
    }

    private void OnClick()
    {
        foreach (var handler in DoOnClick?.GetInvocationList() ?? []) Dudodu.Log($"Click {Node.Name}: {handler.Method.Name}");
        DoOnClick?.Invoke();
    }
}
