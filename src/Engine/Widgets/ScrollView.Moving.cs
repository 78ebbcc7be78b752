/*
 * Moves the content of a scrolling window and reports its new place. In each late update a drag
 * has its speed measured; without a drag, Glide lets that speed run on, adds a part of the wheel's
 * remaining way and pulls back what hangs over an end. Tell comes last, so listeners hear of the
 * place reached in this frame. _speed is what a drag leaves behind for gliding, and StopMovement
 * drops it together with the wheel's rest.
 */
using System.Numerics;
using Engine.Running;
using Engine.Timing;

namespace Engine.Widgets;

public sealed partial class ScrollView
{
    private const float SpeedLeftAfterSecond = 0.135f;
    private const float SpringRate = 18;
    private const float WheelRate = 16;
    private const float SlowestSpeed = 12;

    /// <summary>Canvas units a second at which a player still sees what is pressed.</summary>
    private const float FastestReadable = 200;

    private Vector2 _speed;
    private Vector2 _glide;
    /// <summary>
    /// The offset at the last measurement. A drag must set it as it begins, or the first speed
    /// would include the way moved since an older drag.
    /// </summary>
    private Vector2 _former;

    /// <summary>The content's lower left corner, seen from the window's.</summary>
    private Vector2 Offset
    {
        get
        {
            var content = Content.Rect;
            var place = content.LocalPosition;
            return place.AsVector2() - content.Size * content.Pivot + Node.Rect.Size * Node.Rect.Pivot;
        }
    }

    /// <summary>How much of the content does not fit.</summary>
    private Vector2 Room => Content.Rect.Size - Node.Rect.Size;

    private Vector2 Directions => new(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    public void StopMovement() => _speed = _glide = Vector2.Zero;

    protected internal override void OnLateUpdate()
    {
        var clock = Part<GameClock>.Require();
        // Measure divides by this time, so a frame without length is left out.
        if (clock.UnscaledDelta <= 0)
            return;

        if (IsDragging)
            Measure(clock.UnscaledDelta);
        else
            Glide(clock.UnscaledDelta);
        Tell();
    }

    private void Measure(float seconds)
    {
        var offset = Offset;
        // Blended, so that one uneven frame does not decide the speed: at 1/60 s a fifth of the
        // new value counts, from 1/12 s on all of it.
        _speed = Vector2.Lerp(_speed, (offset - _former) / seconds, Math.Min(1, seconds * 12));
        _former = offset;
    }

    private void Glide(float seconds)
    {
        var offset = Offset;
        var over = offset - Inside(offset);
        if (over == Vector2.Zero && _speed == Vector2.Zero && _glide == Vector2.Zero)
            return;

        // The share depends on the time, not on the frame rate: at 1/60 s it is about 23 %, or 37
        // of 160 units. The last half unit goes at once, as shares alone would only creep towards
        // the goal.
        var step = _glide.Length() < 0.5f ? _glide : _glide * (1 - MathF.Exp(-WheelRate * seconds));
        _glide -= step;
        var next = offset + step;
        next.X = Swing(next.X, over.X, ref _speed.X, seconds);
        next.Y = Swing(next.Y, over.Y, ref _speed.Y, seconds);
        SetOffset(Elastic ? next : Inside(next));
    }

    /// <summary>Inside the ends it glides and slows down, outside a damped spring pulls it back.</summary>
    private static float Swing(float offset, float over, ref float speed, float seconds)
    {
        if (over == 0)
        {
            speed *= MathF.Pow(SpeedLeftAfterSecond, seconds);
            speed = Math.Abs(speed) < SlowestSpeed ? 0 : speed;
            return offset + speed * seconds;
        }

        // Solves a critically damped spring for the whole step, so a long frame does not make it
        // unstable. With over 10, speed 0 and 0.1 s, pull is 180, left about 4.6 and the new speed
        // about -54.
        var pull = speed + SpringRate * over;
        var decay = MathF.Exp(-SpringRate * seconds);
        var left = (over + pull * seconds) * decay;
        speed = (speed - SpringRate * pull * seconds) * decay;
        // Within half a unit of the end, or past it, the spring is done and the whole overhang is
        // taken off.
        if (Math.Abs(left) >= 0.5f && left * over > 0)
            return offset - over + left;

        speed = 0;
        return offset - over;
    }

    /// <summary>The nearest place without a gap at the ends; a content that fits stands at the upper left.</summary>
    private Vector2 Inside(Vector2 offset)
    {
        var room = Room;
        // With a room of 300 both axes run from -300 to 0. With -50 the content fits: X can only
        // be 0, and Y only 50, which puts its top at the window's.
        return new Vector2(
            Horizontal ? Math.Clamp(offset.X, Math.Min(0, -room.X), 0) : offset.X,
            Vertical ? Math.Clamp(offset.Y, -room.Y, Math.Max(0, -room.Y)) : offset.Y);
    }

    /// <summary>The further it is pulled, the less it gives way.</summary>
    private Vector2 Stretch(Vector2 over)
    {
        var window = Vector2.Max(Node.Rect.Size, Vector2.One);
        var share = Vector2.Abs(over) * 0.55f / window;
        // Approaches the window's size without reaching it: 100 units over in a window of 400 give
        // about 48.
        return (Vector2.One - Vector2.One / (share + Vector2.One)) * window * new Vector2(MathF.Sign(over.X), MathF.Sign(over.Y));
    }

    private void MoveTo(Vector2 offset)
    {
        SetOffset(Inside(offset));
        Tell();
    }

    private void SetOffset(Vector2 offset)
    {
        // Only the difference is added, so it does not matter from where AnchoredPosition is
        // counted.
        var way = offset - Offset;
        if (Math.Abs(way.X) + Math.Abs(way.Y) > 0.001f)
            Content.Rect.AnchoredPosition += way;
    }

    private void Tell()
    {
        var position = Position;
        // Compared with the last reported position, so slow movement adds up until it is told. The
        // NaN at the start fails this test and gets through.
        if (Vector2.DistanceSquared(position, _reported) < 0.0000001f)
            return;

        // The first position is only remembered: nothing has moved yet.
        var first = float.IsNaN(_reported.X);
        _reported = position;
        if (!first)
            Scrolled?.Invoke(position);
    }

    private bool TryToView(Vector3 world, out Vector2 place)
    {
        var found = Node.Rect.TryWorldToLocal(world.AsVector2(), out place);
        // Counts from the window's lower left corner, as Offset does, so the two can be added.
        place -= Node.Rect.LocalBounds.Min;
        return found;
    }
}
