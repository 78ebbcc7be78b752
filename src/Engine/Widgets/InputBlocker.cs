using Engine.Input;

namespace Engine.Widgets;

/// <summary>
/// Swallows every pointer event over its rectangle, for its parents too. Who holds the pointer already keeps it.
/// </summary>
public sealed class InputBlocker : HitArea, IPointerDown, IPointerClick, IDrag, IScroll
{
    public void OnPointerDown(PointerEvent e)
    {
    }

    public void OnPointerClick(PointerEvent e)
    {
    }

    public void OnDrag(PointerEvent e)
    {
    }

    public void OnScroll(PointerEvent e)
    {
    }
}
