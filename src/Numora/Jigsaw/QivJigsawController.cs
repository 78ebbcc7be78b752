using Tolvane.Core;

namespace Numora.Jigsaw;

/// <summary>Pictures that are won piece by piece. None for now.</summary>
internal sealed class QivJigsawController : BaseManager, IFeatureToCome
{
    /// <summary>Told the seconds left, every second.</summary>
    public Action<long>? OnEventTimerChangedAction { get; set; }

    /// <summary>The pause between two events is over.</summary>
    public Action? OnCooldownTimerEndedAction { get; set; }

    public bool IsEventTimerActive => false;

    /// <summary>Seconds.</summary>
    public long EventRemainingTime => 0;

    public bool IsEventStartedByPlayer => false;

    public bool IsEventEndedByPlayer => false;

    public int CurrentEventIndex => 0;

    /// <summary>Pictures of completed puzzles that are loaded.</summary>
    public int LoadedPictureCount => 0;

    /// <summary>The pictures of the current event are here.</summary>
    public bool IsCurrentEventOnDevice => false;

    public bool IsFeatureUnlocked() => false;

    /// <summary>An event is over in which the player has completed a picture, and has not been told.</summary>
    public bool CanShowEventEndPopup() => false;

    public bool GetStartPopupSeenForEvent(int eventIndex) => false;

    public int GetTotalJigsawPiecesCollected() => 0;

    /// <summary>By event, the puzzles that the player has completed.</summary>
    public IReadOnlyDictionary<int, List<int>> GetJigsawPuzzlesCompleted() => new Dictionary<int, List<int>>();

    public Task<bool> IsCurrentJigsawEventDownloaded() => IsJigsawEventDownloaded(CurrentEventIndex);

    public Task<bool> IsJigsawEventDownloaded(int eventIndex) => Task.FromResult(false);

    public Task DownloadJigsawEvent() => DownloadJigsawEvent(CurrentEventIndex);

    public Task DownloadJigsawEvent(int eventIndex) => Task.CompletedTask;

    public Task LoadPuzzleCompletedSprites() => Task.CompletedTask;

    public Task LoadJigsawLevel() => Task.CompletedTask;
}
