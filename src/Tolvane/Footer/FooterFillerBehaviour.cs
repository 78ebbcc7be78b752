using System.Numerics;
using Engine.Hosting;
using Engine.Input;
using Engine.Scene;

namespace Tolvane.Footer;

/// <summary>Notices a quick swipe to the side with the first finger, or the mouse.</summary>
internal sealed class FooterFillerBehaviour : Component
{
    private Vector2 _startPosition;
    private double _startTime;
    private bool _isDragging;

    /// <summary>Canvas units to the side that a swipe must cover.</summary>
    public float DragThreshold { get; init; } = 50;

    /// <summary>The most seconds it may take.</summary>
    public float DragTimeout { get; init; } = 0.5f;

    /// <summary>Told true for a swipe to the left, which leads to the next tab.</summary>
    public Action<bool>? Swiped { get; set; }

    /// <summary>Whether a swipe leads anywhere now. Then it does not press the button on which it began.</summary>
    public Func<bool>? IsHeard { get; set; }

    protected override double NextUpdate => double.PositiveInfinity;

    protected override void OnUpdate()
    {
        var input = GameHost.Require().Input;
        if (input.Touches.Count == 0)
            return;

        var touch = input.Touches[0];
        if (touch.Phase == TouchPhase.Began)
            Begin(touch.Position);
        else if (input.IsDragTaken(touch.Id))
            _isDragging = false;
        else if (_isDragging && touch.Phase == TouchPhase.Moved && IsSwipe(touch.Position) && IsHeard?.Invoke() == true)
            input.CancelPress(touch.Id);
        else if (_isDragging && touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled)
            End(touch.Position);
    }

    private static double Now => GameHost.Require().Clock.Unscaled;

    private void Begin(Vector2 position) => (_startPosition, _startTime, _isDragging) = (position, Now, true);

    private void End(Vector2 position)
    {
        _isDragging = false;
        if (IsSwipe(position))
            Swiped?.Invoke(position.X <= _startPosition.X);
    }

    /// <summary>Scrolling a list up or down always drifts a little to the side.</summary>
    private bool IsSwipe(Vector2 position)
    {
        var way = position - _startPosition;
        return Now - _startTime <= DragTimeout && Math.Abs(way.X) > Math.Max(DragThreshold, Math.Abs(way.Y));
    }
}
