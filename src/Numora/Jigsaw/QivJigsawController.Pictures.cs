using Engine.Drawing;
using Numora.Jigsaw.Pictures;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Downloads;

namespace Numora.Jigsaw;

/// <summary>The pictures of the events: those on the device, and those held ready.</summary>
internal sealed partial class QivJigsawController
{
    private const int ShownAtStart = 3;

    /// <summary>Pictures that nobody shows yet would be forgotten otherwise.</summary>
    private IReadOnlyList<Sprite> _heldReady = [];

    /// <summary>The pictures of the current event are here, as far as somebody has asked.</summary>
    public bool IsCurrentEventOnDevice { get; private set; }

    private static AddressablesDownloadManager Downloads => DependencyProvider.Get<AddressablesDownloadManager>();

    private int ShownEventIndex => IsEventTimerActive ? CurrentEventIndex : NextEventIndex;

    public async Task<bool> IsCurrentJigsawEventDownloaded() =>
        ShownEventIndex < EventCount && await IsJigsawEventDownloaded(ShownEventIndex);

    public async Task<bool> IsJigsawEventDownloaded(int eventIndex) =>
        IsCurrentEventOnDevice = await Downloads.GetDownloadSize(JigsawPictures.Label(eventIndex)) == 0;

    /// <summary>Of the current event, or of the next one if it begins soon.</summary>
    public async Task DownloadJigsawEvent()
    {
        if (!IsEventTimerActive && !CanDownloadNextEvent)
            return;

        if (!await IsCurrentJigsawEventDownloaded())
            await DownloadJigsawEvent(ShownEventIndex);
    }

    public async Task DownloadJigsawEvent(int eventIndex)
    {
        var label = JigsawPictures.Label(eventIndex);
        if (await Downloads.GetDownloadSize(label) != 0)
            Downloads.DownloadLabel(new AddressableDownloadableObject(label, null, null)).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    /// <summary>Has the pictures drawn that the player will see first.</summary>
    public async Task LoadJigsawLevel()
    {
        if (!IsEventStartedByPlayer)
            _heldReady = await Task.WhenAll(Enumerable.Range(0, ShownAtStart).Select(puzzle => JigsawPictures.LoadSmall(CurrentEventIndex, puzzle)));
        else if (!IsEventEndedByPlayer)
            _heldReady = [await JigsawPictures.Load(EventId, CurrentPuzzleIndex)];
    }
}
