using Engine.Timing;

namespace Engine.Hosting;

/// <summary>When the game can do without frames.</summary>
public sealed partial class GameHost
{
    /// <summary>After so many frames without a change nothing is about to move either.</summary>
    private const int FramesToRest = 10;

    /// <summary>The same where nobody waits for something that only a frame can tell.</summary>
    private const int FramesToSleep = 2;

    /// <summary>What the player does may have its consequence a little later.</summary>
    private const double SecondsAfterUse = 0.5;

    /// <summary>The clock may be set, and the system has changes of its own that it does not tell.</summary>
    private const double LongestRest = 1;

    private int _stillFrames;

    /// <summary>Another thread has something for the game's. Told on that thread.</summary>
    internal event Action? Called;

    /// <summary>
    /// Seconds for which no frame is needed, unless somebody calls or the player does something; 0 while anything moves.
    /// </summary>
    internal double Rest
    {
        get
        {
            if (IsAwake)
                return 0;

            var left = Left;
            return _stillFrames >= (left > GameClock.Soon ? FramesToSleep : FramesToRest) ? left : 0;
        }
    }

    private bool IsStill => _stillFrames >= FramesToRest && !RunsFree;

    private bool IsAwake =>
        _stillFrames < FramesToSleep || RunsFree || Life.IsPaused || Stage.IsDrawRequested || _restart != null || MainThread.HasWork ||
        Motion.IsMoving || Input.Touches.Count > 0 || Clock.Unscaled < Input.LastUsed + SecondsAfterUse;

    /// <summary>Seconds until something is due.</summary>
    private double Left
    {
        get
        {
            var left = LongestRest;
            left = Math.Min(left, Components.Left);
            left = Math.Min(left, Timers.Left);
            left = Math.Min(left, Routines.Left);
            left = Math.Min(left, Renderer.Left(Clock.Unscaled));
            left = Math.Min(left, Stage.LeftToDestroy(Clock.Time));
            return Math.Max(left, 0);
        }
    }
}
