using Engine.Hosting;
using Engine.Input;
using Engine.Motion;
using Engine.Scene;

namespace Numora.Look.Widgets;

/// <summary>Lets the player pull a sheet down to put it away; pulled a little only, it comes back.</summary>
internal sealed class SheetPull : Component, IBeginDrag, IDrag, IEndDrag
{
    private const float FarEnough = 0.2f;

    private float _start;

    public required Action Away { get; init; }

    /// <summary>In a wide window there is nothing to pull.</summary>
    private static bool IsCard => GameHost.Require().Stage.IsWide;

    private float Rest => Node.Rect.Height / 2;

    public void OnBeginDrag(PointerEvent e)
    {
        Tween.StopAll(Node);
        _start = e.Position.Y;
    }

    public void OnDrag(PointerEvent e)
    {
        if (!IsCard)
            Node.Rect.AnchoredPosition = Node.Rect.AnchoredPosition with { Y = Rest + Math.Min(0, e.Position.Y - _start) };
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (IsCard)
            return;

        if (Rest - Node.Rect.AnchoredPosition.Y > Node.Rect.Height * FarEnough)
            Away();
        else
            Tween.AnchoredY(Node.Rect, Rest, Theme.Style.Motion.Release, Theme.Style.Motion.Ease.Out);
    }
}
