/*
 * Follow subscribes to a button's state changes, and each of them scales this component's own
 * node: to 0.94 for the pressed state, to 1 for the others.
 */
using Engine.Motion;
using Engine.Scene;
using Engine.Widgets;

namespace Numora.Look.Widgets;

/// <summary>Flat buttons yield when pressed: they become a little smaller and spring back.</summary>
internal sealed class PressScale : Component
{
    private const float PressedScale = 0.94f;

    private Movement? _running;

    public void Follow(Button button) => button.StateChanged += Show;

    private void Show(ButtonState state, bool instant)
    {
        var motion = Theme.Style.Motion;
        var scale = state == ButtonState.Pressed ? PressedScale : 1;
        // Stopped before an instant change too, or a running tween could overwrite the scale set
        // here.
        _running?.Stop();
        if (instant)
            Node.Rect.Scale = scale;
        else if (Node.Rect.Scale != scale)
            _running = Tween.Scale(Node.Rect, scale, scale < 1 ? motion.Press : motion.Release, scale < 1 ? motion.Ease.Out : motion.Ease.Spring);
    }
}
