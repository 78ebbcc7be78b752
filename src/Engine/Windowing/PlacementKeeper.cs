using System.Diagnostics;
using SDL;

namespace Engine.Windowing;

/// <summary>
/// Knows the place that the player gave the window last, also while it is maximised or in full screen. Some desktops tell the
/// new size before they tell why: what held only for a moment was no place.
/// </summary>
internal sealed unsafe class PlacementKeeper(SDL_Window* window, WindowPlacement start)
{
    private static readonly TimeSpan Moment = TimeSpan.FromSeconds(0.2);

    private WindowPlacement _settled = start;
    private long _changed;

    public WindowPlacement Latest { get; private set; } = start;

    /// <summary>Called in every frame.</summary>
    public void Follow()
    {
        if (WindowPlacement.Of(window, _settled) == Latest)
            return;

        if (Stopwatch.GetElapsedTime(_changed) > Moment)
            _settled = Latest;
        Latest = WindowPlacement.Of(window, _settled);
        _changed = Stopwatch.GetTimestamp();
    }
}
