using Numora.Board;
using Numora.Constants;
using Numora.Daily;
using Numora.Duels;
using Numora.Jigsaw;
using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Players;

namespace Numora.Unlocks;

/// <summary>
/// Remembers which features were explained, and knows when an explanation is due. Whoever has found a feature by himself
/// needs none, and nothing is explained while nobody knows what was explained before. Seen is what stood there to be read.
/// </summary>
internal sealed class FtueProgressManager : BaseManager, IJigsawTutorial
{
    /// <summary>Seconds in which a few words are read.</summary>
    public const float ReadingTime = 1;

    private readonly FtueFileHandler _ftueFileHandler = new();
    private FtueRuntimes _ftueRuntimes = new();

    public bool IsDcUnlockFtueSeen => HasFailed || Seen.IsDcUnlockFtueSeen;

    public bool IsDuelsUnlockFtueSeen => HasFailed || Seen.IsDuelsUnlockFtueSeen;

    public bool IsBonusPuzzleFtueSeen => HasFailed || Seen.BonusPuzzleFtueSeen;

    public bool IsBonusPuzzleIntroFtueSeen => HasFailed || Seen.BonusPuzzleIntroFtueSeen;

    private FtueDataObject Seen => _ftueFileHandler.DataModifier;

    private static PlayerProgressManager Player => DependencyProvider.Get<PlayerProgressManager>();

    private int DcThreshold => IsDayOfInstallation ? _ftueRuntimes.DcFtueMinLevelD0 : _ftueRuntimes.DcFtueMinLevel;

    private static bool IsDayOfInstallation =>
        CommonUtil.ConvertTimestampToDateTime(DependencyProvider.Get<UserDataHandler>().CreatedTimestamp).Date
        == CommonUtil.GetCurrentTimeDateTime().Date;

    public override async Task Initialize()
    {
        await _ftueFileHandler.AsyncLoadDataAndRegisterHandler();
        _ftueRuntimes = DependencyProvider.Get<RemoteConfigManager>().GetRemoteConfigData<FtueRuntimes>();
    }

    public override void Dispose() => _ftueFileHandler.Dispose();

    /// <summary>Counts the levels of today.</summary>
    public bool CanShowDcFtue()
    {
        if (IsDcUnlockFtueSeen || Player.GetTotalExpertGamesPlayedToday() + Player.GetTotaRelaxGamesPlayedToday() < DcThreshold)
            return false;

        var months = DependencyProvider.Get<CalendarProgressManager>().GetCalendarYearData().Values.SelectMany(year => year);
        if (months.All(month => month.TotalChallengesCompleted == 0))
            return true;

        SetDcUnlockFtueSeen(true);
        return false;
    }

    /// <summary>Counts all levels. The duels may still be locked when enough of them are done.</summary>
    public bool CanShowDuelsFtue()
    {
        var duels = DependencyProvider.Get<BattleModeFeature>();
        if (IsDuelsUnlockFtueSeen || Player.TotalLevelsCompleted < _ftueRuntimes.DuelsFtueMinLevel || !duels.IsBattleModeUnlocked())
            return false;

        if (duels.GetTotalLevelsPlayed() == 0)
            return true;

        SetDuelsUnlockFtueSeen(true);
        return false;
    }

    public bool CanShowBonusPuzzleIntroFtue() => !IsBonusPuzzleIntroFtueSeen;

    /// <summary>There are enough pieces for the first picture of an event. The very first event passes without a word.</summary>
    public bool CanShowJigsawFtue()
    {
        var jigsaw = DependencyProvider.Get<QivJigsawController>();
        var isOurs = jigsaw.CurrentEventIndex == jigsaw.EventId;
        return !HasFailed
            && Seen.JigsawFtueLastSeenEventIndex < jigsaw.CurrentEventIndex
            && (!isOurs || jigsaw.CurrentPuzzleIndex == 0)
            && jigsaw.PuzzleShare >= 1;
    }

    public void SetDcUnlockFtueSeen(bool isSeen) => Remember(seen => seen.IsDcUnlockFtueSeen = isSeen);

    public void SetDuelsUnlockFtueSeen(bool isSeen) => Remember(seen => seen.IsDuelsUnlockFtueSeen = isSeen);

    public void SetBonusPuzzleFtueSeen(bool isSeen) => Remember(seen => seen.BonusPuzzleFtueSeen = isSeen);

    public void SetBonusPuzzleIntroFtueSeen(bool isSeen) => Remember(seen => seen.BonusPuzzleIntroFtueSeen = isSeen);

    public void SetJigsawFtueLastSeenEventIndex(int eventIndex) =>
        Remember(seen => seen.JigsawFtueLastSeenEventIndex = eventIndex);

    /// <param name="name">The explanation's sequence. The one of a run of the bonus puzzle shows the way there too, and goes on after it.</param>
    public void SetSeen(string name)
    {
        switch (name)
        {
            case GameTrackingConstants.TRACK_DC_FTUE:
                SetDcUnlockFtueSeen(true);
                break;
            case GameTrackingConstants.TRACK_DUELS_FTUE:
                SetDuelsUnlockFtueSeen(true);
                break;
            case GameTrackingConstants.TRACK_JIGSAW_FILL_FTUE:
                SetJigsawFtueLastSeenEventIndex(DependencyProvider.Get<QivJigsawController>().CurrentEventIndex);
                break;
            default:
                SetBonusPuzzleIntroFtueSeen(true);
                break;
        }
    }

    /// <summary>Saved at once: even if the game ends the next moment, nothing is explained twice.</summary>
    private void Remember(Action<FtueDataObject> change) => _ftueFileHandler.ChangeAtOnce(change);
}
