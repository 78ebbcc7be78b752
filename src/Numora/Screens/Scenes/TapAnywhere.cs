/*
 * Lays a button over the whole parent and runs one callback for taps and keys alike.
 */
using Engine.Input;
using Engine.Scene;
using Tolvane.UI.Buttons;

namespace Numora.Screens.Scenes;

/// <summary>An unseen, silent button over everything.</summary>
internal static class TapAnywhere
{
    public static VelkoButton Make(Node parent, string name, Action tapped)
    {
        var area = Node.Filling(name, parent);
        area.Add<HitArea>(hit => hit.CoversSides = true);
        var button = area.Add<VelkoButton>(button => (button.PlayTapAudio, button.TakesFocus) = (false, false));
        button.DoOnClick += tapped;
        // Enter and Space click this same button, so the callback needs no key handling of its
        // own.
        area.Add(new PressByKey { Button = button });
        return button;
    }
}
