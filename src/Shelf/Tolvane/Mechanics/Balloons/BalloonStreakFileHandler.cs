using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Mechanics.Balloons;

[JsonObject(MemberSerialization.OptIn)]
internal sealed class BalloonStreakDataObject : DataObject
{
    [JsonProperty("cs")] public int CurrentStreak { get; set; }

    /// <summary>Of the present event.</summary>
    [JsonProperty("bs")] public int BestStreak { get; set; }

    /// <summary>Before the last win.</summary>
    [JsonProperty("ls")] public int LastSeenStreak { get; set; }

    /// <summary>Unix seconds; 0 before the first event.</summary>
    [JsonProperty("wst")] public long EventStartTimestamp { get; set; }

    /// <summary>Granted in the present event.</summary>
    [JsonProperty("cmi")] public List<int> CollectedMilestones { get; set; } = [];

    /// <summary>The present event: 0 for the first one, which is not whole.</summary>
    [JsonProperty("wc")] public int EventCycleCount { get; set; }

    /// <summary>A level is being played.</summary>
    [JsonProperty("ig")] public bool IsInGameplay { get; set; }

    /// <summary>A win that does not count yet.</summary>
    [JsonProperty("psi")] public bool PendingStreakIncrement { get; set; }

    /// <summary>Unix seconds at which the first whole event begins; 0 for not known yet.</summary>
    [JsonProperty("aca")] public long AlignedCycleAnchor { get; set; }

    /// <summary>Granted since the streak last broke.</summary>
    [JsonProperty("csmc")] public int CurrentStreakMilestonesCompleted { get; set; }
}

internal sealed class BalloonStreakFileHandler() : FileHandler<BalloonStreakDataObject>("balloon_streak_data.txt")
{
    public void MarkMilestoneCollected(int index) => Change(data =>
    {
        if (!data.CollectedMilestones.Contains(index))
            data.CollectedMilestones.Add(index);
    });

    public void ClearEventData(long newEventStartTimestamp) => Change(data =>
    {
        data.CurrentStreak = data.LastSeenStreak = data.BestStreak = data.CurrentStreakMilestonesCompleted = 0;
        data.CollectedMilestones.Clear();
        data.EventStartTimestamp = newEventStartTimestamp;
    });
}
