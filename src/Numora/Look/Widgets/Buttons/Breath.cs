using System.Numerics;
using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;

namespace Numora.Look.Widgets;

/// <summary>
/// One slow breath now and then: the button that is to be pressed next. Or another movement that comes again and again. It
/// rests when the player has not moved for a while, and so does the machine.
/// </summary>
internal sealed class Breath : Component
{
    private const float Depth = 0.03f;

    /// <summary>Canvas units. In a wide window buttons share their edges with what stands above them.</summary>
    private const float MostInWide = 12;

    private const float HopHeight = 12;
    private const float HopEvery = 1.2f;

    /// <summary>Share of the time that a box is in the air; then the screen is still.</summary>
    private const float HopShare = 0.3f;

    private Movement? _breathing;
    private double _enabledAt;
    private float _time;

    /// <summary>Seconds from one breath to the next.</summary>
    public float Every { get; init; } = Theme.Style.Motion.PlayPulse;

    /// <summary>Told the share of each round, which ends as it begins.</summary>
    public Action<float>? Move { get; init; }

    private bool IsAlone => GameHost.Require().Input.IsLeftAlone(_enabledAt);

    private float DepthNow => GameHost.Require().Stage.IsWide ? Math.Min(Depth, MostInWide / Node.Rect.Width) : Depth;

    /// <summary>A box that can be opened hops.</summary>
    public static Breath Hop(Node box)
    {
        var place = box.Rect.AnchoredPosition;
        return box.Add(new Breath { Every = HopEvery, Move = Lift });

        void Lift(float time) =>
            box.Rect.AnchoredPosition = place + new Vector2(0, HopHeight * MathF.Sin(MathF.PI * Math.Min(1, time / HopShare)));
    }

    /// <summary>A light fades and comes back.</summary>
    /// <param name="fade">Share of it that goes.</param>
    /// <param name="growth">Share by which it is larger then.</param>
    public static void Glow(PartView light, float every, float fade, float growth = 0)
    {
        light.Node.Add(new Breath { Every = every, Move = Show });

        void Show(float time)
        {
            var depth = Curve.ThereAndBack.At(time);
            light.Alpha = 1 - fade * depth;
            light.Node.Rect.Scale = 1 + growth * depth;
        }
    }

    protected override void OnEnabled()
    {
        _enabledAt = GameHost.Require().Clock.Unscaled;
        Begin();
    }

    protected override double NextUpdate => double.PositiveInfinity;

    protected override void OnUpdate()
    {
        if (_breathing is not { IsAlive: true } && !IsAlone)
            Begin();
    }

    protected override void OnDisabled()
    {
        _breathing?.Stop();
        Show(0);
    }

    private void Begin() => _breathing = Tween.Run(this, Every, Go, Ease.Linear).Loop(-1);

    private void Go(float time)
    {
        var isNewRound = time < _time;
        _time = time;
        if (isNewRound && IsAlone)
            _breathing?.Stop();
        Show(isNewRound ? 0 : time);
    }

    private void Show(float time)
    {
        if (Move != null)
            Move(time);
        else
            Breathe(time);
    }

    /// <summary>The breath takes the first half; then the screen is still and draws nothing.</summary>
    private void Breathe(float time) =>
        Node.Rect.Scale = time < 0.5f ? 1 + DepthNow * MathF.Pow(MathF.Sin(time * 2 * MathF.PI), 2) : 1;
}
