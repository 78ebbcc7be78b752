using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Data;

namespace Tolvane.Jigsaw;

/// <summary>The event that the player has started last, and how far its pictures are.</summary>
public class JigsawDataObject : DataObject
{
    /// <summary>The picture being put together; the number of pictures once all are done.</summary>
    [JsonConverter(typeof(Within), 0, 1_000)]
    public int CurrentPuzzleIndex { get; set; }

    /// <summary>-1 before the first.</summary>
    public int JigsawEventID { get; set; } = -1;

    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)]
    public JigsawPuzzleData? PuzzleData { get; set; }

    /// <summary>In hand: found in levels and not placed yet.</summary>
    [JsonConverter(typeof(Within), 0, 10_000)]
    public int TotalJigsawPiecesCollected { get; set; }

    /// <summary>When the player started the event.</summary>
    public long EventStartTime { get; set; }

    public long EventEndTime { get; set; }

    public bool IsEventEndedPopupSeen { get; set; }

    /// <summary>Pictures whose box the player has opened.</summary>
    public List<int> JigsawRewardsCollected { get; set; } = [];
}

/// <summary>The tiles that lie on the current picture, in the order in which they were placed.</summary>
public sealed class JigsawPuzzleData
{
    public List<CollectedJigsawPiece> CollectedPiecesList { get; set; } = [];
}

/// <param name="Row">From the top.</param>
/// <param name="Col">From the left.</param>
public sealed record CollectedJigsawPiece([property: JsonProperty("row")] int Row, [property: JsonProperty("col")] int Col);
