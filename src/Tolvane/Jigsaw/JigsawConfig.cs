using Tolvane.Core.Conditionals;
using Tolvane.Items;

namespace Tolvane.Jigsaw;

/// <summary>All events there will ever be. Saves hold the place of an event in this list, so it only grows at its end.</summary>
public sealed class JigsawConfig
{
    /// <summary>By their start.</summary>
    public List<JigsawEvent> Events { get; init; } = [];

    /// <summary>The event that is running, or -1, and the first one that is still to begin. Both ends of an event belong to it.</summary>
    public (int Current, int Next) FindEvents(long now)
    {
        var (current, next) = (-1, 0);
        for (var i = 0; i < Events.Count; i++)
        {
            if (now < Events[i].Time.GetEventStartTimestamp())
                continue;

            next++;
            if (now <= Events[i].Time.GetEventEndTimestamp())
                current = i;
        }

        return (current, next);
    }
}

/// <summary>Some pictures to be put together within a given time.</summary>
/// <param name="JigsawEventName">Shown to the player.</param>
/// <param name="TotalPuzzles">How many pictures.</param>
/// <param name="Time">The same on the clocks of all time zones.</param>
/// <param name="Rewards">One entry for each picture.</param>
public sealed record JigsawEvent(string JigsawEventName, int TotalPuzzles, JigsawTime Time, ConditionalList<RewardForPuzzle> Rewards);
