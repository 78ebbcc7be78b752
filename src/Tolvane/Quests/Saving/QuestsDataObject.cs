using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Quests.Saving;

/// <summary>The running set of a feature.</summary>
public class QuestsDataObject : DataObject
{
    /// <summary>Raised with every new set.</summary>
    [JsonProperty("qid")] public int QuestId { get; set; }

    /// <summary>Unix seconds.</summary>
    [JsonProperty("qst")] public long QuestStartTimestamp { get; set; }

    /// <summary>Unix seconds; the last one still belongs to the set.</summary>
    [JsonProperty("qet")] public long QuestEndTimestamp { get; set; }

    /// <summary>The local date for which a daily set was made. Older files know only its end.</summary>
    [JsonProperty("qday")] public DateTime? QuestDay { get; set; }

    [JsonProperty("dqs")] public QuestsStatus QuestsStatus { get; set; }

    [JsonProperty("qd")] public List<SingleQuestData> QuestsData { get; set; } = [];

    /// <summary>What the set before this one asked for.</summary>
    [JsonProperty("pqt")] public List<string> PreviousQuestTypes { get; set; } = [];

    [JsonProperty("pmr")] public List<bool>? ProgressMilestonesReached { get; set; }
}

public class DailyQuestsDataObject : QuestsDataObject;
