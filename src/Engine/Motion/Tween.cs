using System.Numerics;
using System.Runtime.CompilerServices;
using Engine.Drawing;
using Engine.Layout;
using Engine.Scene;

namespace Engine.Motion;

/// <summary>
/// Moves values over time. A movement belongs to its owner and ends silently, without completion, when that is
/// destroyed. Of two on one property the later one wins from the moment it really starts. A movement first advances in
/// the frame after the one that made it; a duration of 0 sets the value at once.
/// </summary>
public static class Tween
{
    public static Movement To(
        EngineObject owner, Func<float> get, Action<float> set, float to, float seconds, Ease? ease = null, float delay = 0) =>
        throw new NotImplementedException();

    /// <summary>Runs from 0 to 1 and hands on the eased share.</summary>
    public static Movement Run(EngineObject owner, float seconds, Action<float> step, Ease? ease = null, float delay = 0) =>
        throw new NotImplementedException();

    public static Movement Wait(EngineObject owner, float seconds) => Run(owner, seconds, _ => { });

    public static Movement Anchored(Rect2D rect, Vector2 to, float seconds, Ease? ease = null, float delay = 0) =>
        throw new NotImplementedException();

    public static Movement AnchoredX(Rect2D rect, float to, float seconds, Ease? ease = null, float delay = 0) =>
        throw new NotImplementedException();

    public static Movement AnchoredY(Rect2D rect, float to, float seconds, Ease? ease = null, float delay = 0) =>
        throw new NotImplementedException();

    public static Movement Position(Rect2D rect, Vector3 to, float seconds, Ease? ease = null, float delay = 0) =>
        throw new NotImplementedException();

    public static Movement LocalPosition(Rect2D rect, Vector3 to, float seconds, Ease? ease = null, float delay = 0) =>
        throw new NotImplementedException();

    public static Movement Scale(Rect2D rect, float to, float seconds, Ease? ease = null, float delay = 0) =>
        throw new NotImplementedException();

    public static Movement Rotation(Rect2D rect, float to, float seconds, Ease? ease = null, float delay = 0) =>
        throw new NotImplementedException();

    public static Movement Size(Rect2D rect, Vector2 to, float seconds, Ease? ease = null, float delay = 0) =>
        throw new NotImplementedException();

    public static Movement Alpha(CanvasGroup group, float to, float seconds, Ease? ease = null, float delay = 0) =>
        throw new NotImplementedException();

    public static Movement Alpha(Graphic graphic, float to, float seconds, Ease? ease = null, float delay = 0) =>
        throw new NotImplementedException();

    public static Movement Colour(Graphic graphic, SkiaSharp.SKColor to, float seconds, Ease? ease = null, float delay = 0) =>
        throw new NotImplementedException();

    /// <summary>Ends every movement of the owner without completion.</summary>
    public static void StopAll(EngineObject owner) => throw new NotImplementedException();
}

/// <summary>A running movement or sequence.</summary>
public abstract class Movement
{
    /// <summary>Running, or still waiting for its delay.</summary>
    public abstract bool IsAlive { get; }

    /// <summary>Total length in seconds, delay included.</summary>
    public abstract float Duration { get; }

    /// <summary>Counted without the time scale.</summary>
    public bool Unscaled { get; set; }

    /// <summary>Repeats; -1 for ever. With <paramref name="yoyo"/> every second one runs backwards.</summary>
    public abstract Movement Loop(int cycles, bool yoyo = false);

    /// <summary>Runs at the end, unless the owner (or the given one) is destroyed by then.</summary>
    public abstract Movement OnComplete(Action action, EngineObject? owner = null);

    /// <summary>Ends here; completion does not run.</summary>
    public abstract void Stop();

    /// <summary>Jumps to the end; completion runs.</summary>
    public abstract void Complete();

    /// <summary>Ends when the movement is over, whichever way.</summary>
    public abstract Task AsTask();

    public TaskAwaiter GetAwaiter() => AsTask().GetAwaiter();
}

/// <summary>Movements one after the other and side by side, with one completion.</summary>
public sealed class Sequence : Movement
{
    public Sequence(EngineObject owner) => Owner = owner;

    public EngineObject Owner { get; }

    public override bool IsAlive => throw new NotImplementedException();

    public override float Duration => throw new NotImplementedException();

    /// <summary>After everything so far.</summary>
    public Sequence Chain(Movement next) => throw new NotImplementedException();

    /// <summary>Beside the last one added by <see cref="Chain"/>.</summary>
    public Sequence Group(Movement beside) => throw new NotImplementedException();

    public Sequence Wait(float seconds) => throw new NotImplementedException();

    public Sequence Call(Action action) => throw new NotImplementedException();

    /// <summary>At a time from the start.</summary>
    public Sequence Insert(float at, Movement movement) => throw new NotImplementedException();

    public override Movement Loop(int cycles, bool yoyo = false) => throw new NotImplementedException();

    public override Movement OnComplete(Action action, EngineObject? owner = null) => throw new NotImplementedException();

    public override void Stop() => throw new NotImplementedException();

    public override void Complete() => throw new NotImplementedException();

    public override Task AsTask() => throw new NotImplementedException();
}
