/*
 * Sets the slider's value from the pointer's place along its width, or in fixed steps from the
 * arrow keys; a press and a drag both go through MoveTo.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;

namespace Engine.Widgets;

/// <summary>A slider that the player moves, by pointer or with the arrow keys.</summary>
public sealed class InputSlider : Slider, IPointerDown, IDrag, IDragChoice, IFocusable
{
    /// <summary>
    /// Key presses from Min to Max: a range of 0 to 100 moves by 5.
    /// </summary>
    private const float KeySteps = 20;

    public bool Interactable { get; set; } = true;

    public bool CanFocus => Interactable && CanvasGroup.AllowsInput(Node);

    public void OnPointerDown(PointerEvent e) => MoveTo(e.Position);

    public void OnDrag(PointerEvent e) => MoveTo(e.Position);

    /// <summary>
    /// An exact diagonal still counts as sideways.
    /// </summary>
    public bool TakesDrag(Vector2 way) => Math.Abs(way.X) >= Math.Abs(way.Y);

    public void OnFocusChanged(bool focused)
    {
    }

    public bool OnKey(KeyPress press)
    {
        var step = press.Key switch { Key.Left => -1, Key.Right => 1, _ => 0 };
        Value = Math.Clamp(Value + step * (Max - Min) / KeySteps, Min, Max);
        // True even at the end of the range; other keys leave the value as it is and are not
        // taken.
        return step != 0;
    }

    private void MoveTo(Vector2 position)
    {
        if (!CanFocus || !Node.Rect.TryWorldToLocal(position, out var local))
            return;

        var (min, size) = Node.Rect.LocalBounds;
        // With the left edge at -100 and a width of 200, x = 50 gives 0.75. Without a width there
        // is nothing to divide by.
        if (size.X > 0)
            Value = Min + (Max - Min) * Math.Clamp((local.X - min.X) / size.X, 0, 1);
    }
}
