/*
 * Turns key presses into edits of the field's text. OnKey decides which keys the field takes and
 * passes edits to Change, which shows the result and raises Changed if the text differs. Control
 * shortcuts go on to Command, and Enter to Submit.
 */
using Engine.Input;
using Engine.Running;

namespace Engine.Widgets;

public sealed partial class InputField
{
    /// <summary>Takes all keys but those that lead elsewhere: nothing typed may set off a shortcut.</summary>
    public bool OnKey(KeyPress press)
    {
        if (press.Key is Key.Tab or Key.Up or Key.Down or >= Key.F1)
            return false;
        // Unfinished input is not yet part of Text, so editing keys are swallowed without effect
        // until it ends.
        if (_composition.Length > 0)
            return true;

        var select = press.Modifiers.HasFlag(KeyModifiers.Shift);
        var command = press.Modifiers.HasFlag(KeyModifiers.Control);
        switch (press.Key)
        {
            case Key.Left or Key.Right:
                Change(edited => edited.Step(press.Key == Key.Right, command, select));
                break;
            case Key.Home or Key.End:
                Change(edited => edited.MoveTo(press.Key == Key.End ? Text.Length : 0, select));
                break;
            case Key.Backspace or Key.Delete:
                Change(edited => edited.Delete(press.Key == Key.Delete, command));
                break;
            case Key.Enter:
                Submit();
                break;
            case Key.Escape:
                // Goes back before the focus is given up, since OnFocusChanged hands the current
                // Text to Ended.
                Text = _before;
                Part<InputSystem>.Require().Focus.Clear();
                Cancelled?.Invoke();
                break;
            default:
                if (command)
                    Command(press.Key);
                break;
        }

        return true;
    }

    private void Command(Key key)
    {
        var clipboard = Part<InputSystem>.Require().Clipboard;
        // The selection is needed for both keys, so without one the clipboard keeps its content.
        // Copying comes before the cut below, which empties the selection.
        if (key is Key.C or Key.X && _edited.Selected.Length > 0)
            clipboard.Text = _edited.Selected;

        if (key == Key.A)
            Change(edited => edited.SelectAll());
        else if (key == Key.X)
            Change(edited => edited.Insert(""));
        else if (key == Key.V)
            Change(edited => edited.Insert(clipboard.Text));
    }

    private void Submit()
    {
        Submitted?.Invoke(Text);
        // A listener may already have ended the typing; then the focus is no longer this field's
        // to clear.
        if (IsEditing)
            Part<InputSystem>.Require().Focus.Clear();
    }
}
