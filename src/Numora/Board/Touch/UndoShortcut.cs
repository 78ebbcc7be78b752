/*
 * Adds its handler to the host's key handlers while enabled, and turns Control and Z into a click
 * on its own node's Button.
 */
using Engine.Hosting;
using Engine.Input;
using Engine.Scene;
using Engine.Widgets;

namespace Numora.Board;

/// <summary>Control and Z press the undo button, while a click could.</summary>
internal sealed class UndoShortcut : Component
{
    protected override void OnEnabled() => GameHost.Require().Input.KeyHandlers.Add(Press);

    protected override void OnDisabled() => GameHost.Current?.Input.KeyHandlers.Remove(Press);

    private bool Press(KeyPress press)
    {
        // False leaves the key unclaimed, as when another modifier is held too.
        if (press is not { Key: Key.Z, Modifiers: KeyModifiers.Control } || !GameHost.Require().Input.Hits(Node))
            return false;

        Node.Get<Button>()?.Click();
        return true;
    }
}
