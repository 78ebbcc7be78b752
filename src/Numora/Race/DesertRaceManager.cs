using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Timing;

namespace Numora.Race;

/// <summary>Keeps what the desert race remembers of its bots and its invitations.</summary>
internal sealed class DesertRaceManager : BaseManager
{
    private const int StartPopupPause = 30 * CommonConstants.SECONDS_IN_MINUTES;

    private readonly DesertRaceFileHandler _desertRaceFileHandler = new();

    public DesertRaceDataObject Data => _desertRaceFileHandler.DataModifier;

    public override Task Initialize() => _desertRaceFileHandler.AsyncLoadDataAndRegisterHandler();

    public override void Dispose() => _desertRaceFileHandler.Dispose();

    public void Change(Action<DesertRaceDataObject> change) => _desertRaceFileHandler.Change(change);

    /// <summary>The last invitation lies long enough behind for another one.</summary>
    public bool IsDesertRaceStartPopupCoolDownOver() =>
        !SavedTime.IsRunning(Data.DesertRaceStartPopupLastSeenTime, StartPopupPause);
}
