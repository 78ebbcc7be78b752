using System.Numerics;
using Engine.Hosting;
using Engine.Input;
using Engine.Scene;
using Tolvane.UI.Buttons;

namespace Numora.Screens.Scenes;

/// <summary>Enter and Space do what a tap anywhere does, while one could. Arrows lead nowhere then.</summary>
internal sealed class PressByKey : Component
{
    public required VelkoButton Button { get; init; }

    protected override void OnEnabled() => GameHost.Require().Input.KeyHandlers.Add(Press);

    protected override void OnDisabled() => GameHost.Current?.Input.KeyHandlers.Remove(Press);

    private bool Press(KeyPress press)
    {
        if (press.Key is Key.Escape or Key.Tab || !IsUncovered())
            return false;

        if (press is { Key: Key.Enter or Key.Space, IsRepeat: false })
            Button.Click();
        return true;
    }

    /// <summary>Whether a tap counts anywhere in the area: a button may lie over its middle.</summary>
    private bool IsUncovered()
    {
        var stage = GameHost.Require().Stage;
        return GameHost.Require().Input.HitTest(new Vector2(1, stage.Size.Y / 2)) == Node;
    }
}
