/*
 * Turns the player's list of steps into timed entries. The constructor drops inactive steps and
 * those that lose their roll against Chance, and Add places the rest, counting delays from _from
 * while Length grows to the latest end. Pause and loop steps get no entry themselves; they only
 * shift times, copy entries or set the endless flag.
 */
namespace Engine.Motion.Feedbacks;

/// <summary>When each step of a player runs, in seconds from the end of its initial delay.</summary>
internal sealed class FeedbackSchedule
{
    private float _from;

    public FeedbackSchedule(IReadOnlyList<FeedbackStep> steps, bool backwards = false)
    {
        IsBackwards = backwards;
        foreach (var step in steps)
            if (step.Active && (step.Chance >= 100 || Random.Shared.NextSingle() * 100 < step.Chance))
                Add(step);

        // Mirrors each entry within the whole: with Length 3, one that ran from 0 to 1 now runs
        // from 2 to 3. This has to wait until Length is final.
        if (backwards)
            foreach (var entry in Entries)
                entry.Start = Length - entry.Start - entry.Length;
    }

    public List<ScheduledStep> Entries { get; } = [];

    /// <summary>Seconds until the last step ends; endless ones count once.</summary>
    public float Length { get; private set; }

    public bool IsBackwards { get; }

    /// <summary>It begins anew at <see cref="Length"/> until somebody stops it.</summary>
    public bool LoopsForEver { get; private set; }

    private void Add(FeedbackStep step)
    {
        switch (step)
        {
            case PauseStep pause:
                _from += pause.Delay + pause.Duration;
                Length = Math.Max(Length, _from);
                break;
            case LoopStep { Repeats: < 0 }:
                LoopsForEver = true;
                break;
            case LoopStep loop:
                Repeat(loop.Repeats);
                break;
            default:
                var entry = new ScheduledStep(step, _from + step.Delay);
                Entries.Add(entry);
                Length = Math.Max(Length, entry.Start + entry.Length);
                break;
        }
    }

    private void Repeat(int times)
    {
        // Both are read before entries are added, so only the existing ones are copied. With
        // Length 2 and times 2, a start at 0.5 gets copies at 2.5 and 4.5, and Length becomes 6.
        var (once, count) = (Length, Entries.Count);
        for (var time = 1; time <= times; time++)
            for (var i = 0; i < count; i++)
                Entries.Add(new ScheduledStep(Entries[i].Step, Entries[i].Start + time * once, isRepeat: true));

        Length = _from = once * (times + 1);
    }
}
