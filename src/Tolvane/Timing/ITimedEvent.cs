using Engine.Timing;

namespace Tolvane.Timing;

/// <summary>Something that counts time while it is attached to the time manager.</summary>
public interface ITimedEvent : IDisposable
{
    /// <param name="deltaTime">Length of the frame in seconds.</param>
    void OnTimeTick(float deltaTime);

    /// <summary>Seconds until a tick is needed; infinite where it can wait for the next that comes.</summary>
    double NextTick => GameClock.Soon;

    /// <summary>True once the event has ended; the time manager then disposes and drops it.</summary>
    bool IsTimeCompleted();

    void OnApplicationPaused(bool paused);

    void IncrementTimeViaCheats(long seconds);
}
