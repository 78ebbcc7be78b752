using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Motion;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;

namespace Numora.Daily.Calendar;

/// <summary>Leafs through the months by drag and wheel. The page follows the hand a little, and a new one slides in.</summary>
internal sealed class MonthPager : Component, IDragChoice, IBeginDrag, IDrag, IEndDrag, IScroll
{
    private const float Follows = 0.3f;

    /// <summary>Where there is no further month.</summary>
    private const float Resists = 0.1f;
    private const float FarEnough = 120;
    private const float SlideWay = 90;
    private const float SlideSeconds = 0.25f;

    private WheelSteps _wheel;
    private Movement? _sliding;

    public required CanvasGroup Page { get; init; }

    /// <summary>Asked with true for the next month.</summary>
    public Func<bool, bool> CanTurn { get; set; } = _ => false;

    /// <summary>Told true for the next month.</summary>
    public event Action<bool>? Turned;

    private static float Way(PointerEvent e) => e.Position.X - e.PressPosition.X;

    public bool TakesDrag(Vector2 way) => Math.Abs(way.X) > Math.Abs(way.Y);

    public void OnBeginDrag(PointerEvent e) => _sliding?.Complete();

    public void OnDrag(PointerEvent e) => Place(Way(e) * (CanTurn(Way(e) < 0) ? Follows : Resists));

    public void OnEndDrag(PointerEvent e)
    {
        var way = Way(e);
        if (Math.Abs(way) < FarEnough || !TryTurn(way < 0))
            Slide(Page.Node.Rect.AnchoredPosition.X);
    }

    public void OnScroll(PointerEvent e)
    {
        if (_sliding?.IsAlive != true && _wheel.Count(e) is not 0 and var step)
            TryTurn(step > 0);
    }

    /// <summary>Lets the page come from the side to which the player has leafed.</summary>
    public void SlideIn(bool fromNext)
    {
        Page.Enabled = true;
        Page.Alpha = 0;
        Slide(fromNext ? SlideWay : -SlideWay);
    }

    protected override void OnDisabled() => _sliding?.Complete();

    private bool TryTurn(bool towardsNext)
    {
        if (!CanTurn(towardsNext))
            return false;

        Turned?.Invoke(towardsNext);
        return true;
    }

    private void Slide(float from)
    {
        var faint = Page.Enabled ? Page.Alpha : 1;
        _sliding?.Stop();
        _sliding = Tween.Run(
            this,
            SlideSeconds,
            share =>
            {
                Place(from * (1 - share));
                Page.Alpha = faint + (1 - faint) * share;
            },
            Theme.Style.Motion.Ease.Out).OnComplete(() => Page.Enabled = false);
    }

    private void Place(float x) => Page.Node.Rect.AnchoredPosition = Page.Node.Rect.AnchoredPosition with { X = x };
}
