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

    private float Rest => Node.Rect.Height / 2;

    public void OnBeginDrag(PointerEvent e)
    {
        Tween.StopAll(Node);
        _start = e.Position.Y;
    }

    public void OnDrag(PointerEvent e) =>
        Node.Rect.AnchoredPosition = Node.Rect.AnchoredPosition with { Y = Rest + Math.Min(0, e.Position.Y - _start) };

    public void OnEndDrag(PointerEvent e)
    {
        if (Rest - Node.Rect.AnchoredPosition.Y > Node.Rect.Height * FarEnough)
            Away();
        else
            Tween.AnchoredY(Node.Rect, Rest, Theme.Style.Motion.Release, Theme.Style.Motion.Ease.Out);
    }
}
