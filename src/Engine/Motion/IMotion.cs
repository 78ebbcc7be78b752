using Engine.Scene;
using Engine.Timing;

namespace Engine.Motion;

/// <summary>Something that the frame loop moves on until it says that it is over.</summary>
internal interface IMotion
{
    EngineObject Owner { get; }

    bool IsOver { get; }

    /// <summary>It goes on until somebody stops it: it breathes or swings, and leads nowhere.</summary>
    bool IsEndless { get; }

    void Advance(GameClock clock);

    /// <summary>Ends it without completion.</summary>
    void Stop();
}
