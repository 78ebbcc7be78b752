using Engine.Input;
using Engine.Scene;
using Tolvane.UI.Buttons;

namespace Numora.Screens.Scenes;

/// <summary>An unseen, silent button over everything.</summary>
internal static class TapAnywhere
{
    /// <summary>It covers the window also where its parent has moved, as popups do in a wide one.</summary>
    private const float Beyond = 2000;

    public static VelkoButton Make(Node parent, string name, Action tapped)
    {
        var area = Node.Filling(name, parent);
        var reach = Node.Filling("Reach", area);
        reach.Rect.Fill(-Beyond, -Beyond, -Beyond, -Beyond);
        reach.Add<HitArea>(hit => hit.CoversSides = true);
        var button = area.Add<VelkoButton>(button => (button.PlayTapAudio, button.TakesFocus) = (false, false));
        button.DoOnClick += tapped;
        area.Add(new PressByKey { Button = button });
        return button;
    }
}
