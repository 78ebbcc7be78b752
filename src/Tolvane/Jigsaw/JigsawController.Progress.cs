using Tolvane.Common;
using Tolvane.Items;

namespace Tolvane.Jigsaw;

/// <summary>The event that the player has started last. It stays until the next one is started, though its time may be over.</summary>
public abstract partial class JigsawController
{
    /// <summary>-1 before the first.</summary>
    public int EventId => Record.JigsawEventID;

    public int TotalPuzzles => Find(EventId)?.TotalPuzzles ?? 0;

    public int CurrentPuzzleIndex => Record.CurrentPuzzleIndex;

    public long EventStartTime => Record.EventStartTime;

    public long EventEndTime => Record.EventEndTime;

    public bool IsEventEndedPopupSeen => Record.IsEventEndedPopupSeen;

    /// <summary>Tiles that lie on the current picture.</summary>
    public IReadOnlyList<CollectedJigsawPiece> PlacedTiles => Record.PuzzleData?.CollectedPiecesList ?? [];

    public IReadOnlyList<int> JigsawRewardsCollected => Record.JigsawRewardsCollected;

    private JigsawDataObject Record => fileHandler.JigsawDataObject;

    /// <summary>The player takes part in the current event, from its first picture. Pieces in hand stay there.</summary>
    public void StartEvent()
    {
        if (Find(CurrentEventIndex) is not { } current)
            return;

        fileHandler.Change(record =>
        {
            record.EventStartTime = CommonUtil.GetCurrentTimestamp();
            record.EventEndTime = current.Time.GetEventEndTimestamp();
            record.CurrentPuzzleIndex = 0;
            record.JigsawRewardsCollected = [];
            record.PuzzleData = new JigsawPuzzleData();
            record.JigsawEventID = CurrentEventIndex;
            record.IsEventEndedPopupSeen = false;
        });
    }

    public void SetIsEventEndedPopupSeen(bool value) => fileHandler.Change(record => record.IsEventEndedPopupSeen = value);

    /// <summary>Pieces in hand.</summary>
    public int GetTotalJigsawPiecesCollected() => Record.TotalJigsawPiecesCollected;

    public void SetJigsawPiecesCollected(int value) => fileHandler.Change(record => record.TotalJigsawPiecesCollected = value);

    public void IncrementJigsawPiecesCollected(int value) => SetJigsawPiecesCollected(GetTotalJigsawPiecesCollected() + value);

    /// <summary>Takes a piece out of the player's hand and keeps where it lies.</summary>
    public void PlaceTile(int row, int column) => fileHandler.Change(record =>
    {
        (record.PuzzleData ??= new JigsawPuzzleData()).CollectedPiecesList.Add(new CollectedJigsawPiece(row, column));
        record.TotalJigsawPiecesCollected--;
    });

    /// <summary>What the box of a picture holds.</summary>
    public IReadOnlyList<InventoryGrantItem> GetRewards(int puzzle) =>
        Find(EventId) is { } saved && puzzle >= 0 && puzzle < saved.Rewards.Count ? saved.Rewards.Item(puzzle)!.RewardItems : [];

    /// <summary>Goes on to the next picture.</summary>
    protected void EndPuzzle() => fileHandler.Change(record =>
    {
        record.CurrentPuzzleIndex++;
        record.PuzzleData = new JigsawPuzzleData();
    });

    /// <summary>Answers whether the box was still closed.</summary>
    protected bool TryOpenBox(int puzzle)
    {
        if (Record.JigsawRewardsCollected.Contains(puzzle))
            return false;

        fileHandler.Change(record => record.JigsawRewardsCollected.Add(puzzle));
        return true;
    }
}
