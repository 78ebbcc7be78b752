using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;
using Tolvane.Screens;

namespace Tolvane.House;

/// <summary>A sheet that rises from the lower edge, and goes down there. In a wide window it is a card in the middle, and fades.</summary>
public abstract class SheetPopup : FadingPopup
{
    private const float SecondsDown = 0.2f;

    public Node Sheet { get; set; } = null!;

    public override void OutroAnimation(Action? callback, ScreenAnimationType animationType)
    {
        if (!GameHost.Require().Stage.IsWide)
            Tween.AnchoredY(Sheet.Rect, -Sheet.Rect.Height / 2, SecondsDown);
        base.OutroAnimation(callback, animationType);
    }
}
