using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Data;

namespace Numora.Chapters;

internal sealed class ChaptersProgressDataObject : DataObject
{
    private const int NoneYet = -1;

    /// <summary>The unlocked chapter.</summary>
    [JsonProperty("chi")] public int ChapterIndex { get; set; } = NoneYet;

    /// <summary>The last chapter into which the player was led.</summary>
    [JsonProperty("ich")] public int IntroducedIndex { get; set; } = NoneYet;

    /// <summary>Earned in the unlocked chapter, with what earlier ones left over.</summary>
    [JsonProperty("pp"), JsonConverter(typeof(Within), 0, 100000)] public int PlayerProgress { get; set; }

    /// <summary>Needed to complete the unlocked chapter.</summary>
    [JsonProperty("tp")] public int TotalProgress { get; set; }
}
