using Numora.Board;
using Numora.Constants;
using Numora.Grants.Boxes;
using Numora.Jigsaw.Saving;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Jigsaw;
using Tolvane.Screens;
using Tolvane.Timing;

namespace Numora.Jigsaw;

/// <summary>The jigsaw of this game: pieces lie on the cells of the levels, and each picture has a box.</summary>
internal sealed partial class QivJigsawController : JigsawController
{
    public const int PowerUpSeconds = 1200;

    private readonly QivJigsawFileHandler _file;
    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();

    public QivJigsawController()
        : this(new QivJigsawFileHandler())
    {
    }

    private QivJigsawController(QivJigsawFileHandler file)
        : base(file) =>
        _file = file;

    /// <summary>False in the very second in which the event was started.</summary>
    public bool IsEventStartedByPlayer =>
        EventStartTime != 0 && EventStartTime != CommonUtil.GetCurrentTimestamp() && CurrentEventIndex == EventId;

    public bool IsEventEndedByPlayer => CurrentPuzzleIndex >= TotalPuzzles;

    /// <summary>The player has completed all pictures of the event that runs.</summary>
    public bool IsCurrentEventDone => CurrentEventIndex == EventId && IsEventEndedByPlayer;

    public bool IsJigsawMultiplierPowerUpActive => PowerUpSecondsLeft > 0;

    /// <summary>0 once it is over.</summary>
    public long PowerUpSecondsLeft => SavedTime.IsRunning(_file.DataModifier.JigsawMultiplierPowerupStartTime, PowerUpSeconds)
        ? _file.DataModifier.JigsawMultiplierPowerupStartTime + PowerUpSeconds - CommonUtil.GetCurrentTimestamp()
        : 0;

    /// <summary>Rows, and columns, of the current picture.</summary>
    public int Rows => GameConstants.JIGSAW_EVENT_FIRST_PUZZLE_ROWS + CurrentPuzzleIndex;

    /// <summary>
    /// How much of the current picture the tiles on it and the pieces in hand cover; more than 1 where some are left over.
    /// Until the player takes part in the event, its first picture waits.
    /// </summary>
    public float PuzzleShare
    {
        get
        {
            var isOurs = CurrentEventIndex == EventId;
            var rows = isOurs ? Rows : GameConstants.JIGSAW_EVENT_FIRST_PUZZLE_ROWS;
            return (GetTotalJigsawPiecesCollected() + (isOurs ? PlacedTiles.Count : 0)) / (float)(rows * rows);
        }
    }

    public override Task Initialize()
    {
        _signalBus.Register<PuzzleCompletedSignal>(OnPuzzleCompleted);
        return base.Initialize();
    }

    public override void Dispose()
    {
        _signalBus.Unregister<PuzzleCompletedSignal>(OnPuzzleCompleted);
        base.Dispose();
    }

    public override bool IsFeatureUnlocked() =>
        DependencyProvider.Get<PlayerProgressManager>().TotalLevelsCompleted >= JigsawRuntimes.UnlocksAt;

    /// <summary>Takes part in the current event. Who does already goes on.</summary>
    public void JoinEvent()
    {
        if (EventId != CurrentEventIndex)
            StartEvent();
    }

    /// <summary>An event is over in which the player has completed a picture, and has not been told.</summary>
    public bool CanShowEventEndPopup() =>
        EventEndTime != 0 && EventEndTime < CommonUtil.GetCurrentTimestamp() && !IsEventEndedPopupSeen && CurrentPuzzleIndex > 0;

    public bool GetStartPopupSeenForEvent(int eventIndex) => _file.DataModifier.StartPopupSeenForEvent.GetValueOrDefault(eventIndex);

    public void SetStartPopupSeenForEvent(int eventIndex) => _file.Change(record => record.StartPopupSeenForEvent[eventIndex] = true);

    /// <summary>By event, the puzzles that the player has completed.</summary>
    public IReadOnlyDictionary<int, List<int>> GetJigsawPuzzlesCompleted() => _file.DataModifier.JigsawPuzzlesCompleted;

    public void AddToJigsawPuzzlesCompleted(int eventIndex, int puzzleIndex) => _file.Change(record =>
    {
        if (!record.JigsawPuzzlesCompleted.TryGetValue(eventIndex, out var puzzles))
            record.JigsawPuzzlesCompleted[eventIndex] = puzzles = [];
        puzzles.Add(puzzleIndex);
    });

    /// <summary>From now on every piece counts twice, for a while.</summary>
    public void StartPowerUp() =>
        _file.Change(record => record.JigsawMultiplierPowerupStartTime = CommonUtil.GetCurrentTimestamp());

    /// <summary>Opens the box of a picture. A second time it gives nothing.</summary>
    public void ClaimReward(MysteryBoxType box, int puzzle)
    {
        if (!TryOpenBox(puzzle))
            return;

        var items = GetRewards(puzzle);
        var inventory = DependencyProvider.Get<InventoryManager>();
        foreach (var item in items)
            inventory.AddToInventory(item, GameTrackingConstants.TRACK_JIGSAW);
        ScreenManager.OpenPopup<MysteryBoxGrantPopup>(new MysteryBoxGrantPopupData(box, "jigsaw_reward_box", items, 0)
        {
            TrackG = GameTrackingConstants.TRACK_JIGSAW,
        });
    }

    /// <summary>The pieces of one event are of no use in the next. They wait for their own: the clock may be ahead.</summary>
    protected override void StartEventTimer()
    {
        base.StartEventTimer();
        if (_file.DataModifier.LastPlayedEventIndex == CurrentEventIndex)
            return;

        ResetJigsawPieces(LevelMode.Relax);
        ResetJigsawPieces(LevelMode.Expert);
        _file.Change(record =>
        {
            if (GetTotalJigsawPiecesCollected() is > 0 and var left)
                record.PiecesOfOtherEvents[record.LastPlayedEventIndex] = left;
            record.PiecesOfOtherEvents.Remove(CurrentEventIndex, out var own);
            SetJigsawPiecesCollected(own);
            record.LastPlayedEventIndex = CurrentEventIndex;
        });
    }

    private void OnPuzzleCompleted(PuzzleCompletedSignal signal)
    {
        AddToJigsawPuzzlesCompleted(EventId, CurrentPuzzleIndex);
        EndPuzzle();
    }
}
