using Engine.Input;
using Tolvane.UI.Buttons;

namespace Numora.BonusPuzzle.Blocks;

/// <summary>
/// A button that can be held off without a change of its look. It keeps the focus meanwhile: who plays with the keyboard
/// finds the next answers where the last ones were.
/// </summary>
internal sealed class AnswerButton : VelkoButton
{
    public bool IsLocked { get; set; }

    public override void Click()
    {
        if (!IsLocked)
            base.Click();
    }

    public override void OnPointerDown(PointerEvent e)
    {
        if (!IsLocked)
            base.OnPointerDown(e);
    }
}
