using Engine.Timing;

namespace Engine.Hosting;

/// <summary>When the game can do without frames.</summary>
public sealed partial class GameHost
{
    /// <summary>After so many frames without a change nothing is about to move either.</summary>
    private const int FramesToRest = 10;

    /// <summary>What the player does may have its consequence a little later.</summary>
    private const double SecondsAfterUse = 0.5;

    /// <summary>
    /// Whoever looks at something once a frame still does so often enough; less than the longest step, so that no wait loses time.
    /// </summary>
    private const double LongestRest = 0.9 * GameClock.LongestStep;

    private int _stillFrames;

    /// <summary>Another thread has something for the game's. Told on that thread.</summary>
    internal event Action? Called;

    /// <summary>Seconds for which no frame is needed, unless somebody calls or the player does something; 0 while anything moves.</summary>
    internal double Rest => IsAwake ? 0 : Math.Clamp(Math.Min(Timers.Left, Routines.Left), 0, LongestRest);

    private bool IsStill => _stillFrames >= FramesToRest && !RunsFree;

    private bool IsAwake =>
        !IsStill || Life.IsPaused || Stage.IsDrawRequested || _restart != null || MainThread.HasWork || Motion.IsMoving ||
        Input.Touches.Count > 0 || Clock.Unscaled < Input.LastUsed + SecondsAfterUse;
}
