using Tolvane.Core;

namespace Numora.Race;

/// <summary>Starts and ends races. None for now.</summary>
internal sealed class DesertRaceController : BaseManager, IFeatureToCome
{
    public RaceStateEnum RaceCurrentState => RaceStateEnum.Locked;

    /// <summary>Races can be run now.</summary>
    public bool IsDesertRaceActive => false;

    /// <summary>The score that wins.</summary>
    public int Target => 0;

    /// <summary>Seconds.</summary>
    public long EventRemainingTime => 0;

    /// <summary>Null while there are no races.</summary>
    public DesertRaceLeaderboardManager? DesertRaceLeaderboardManager => null;

    /// <summary>Told the seconds left, every second.</summary>
    public Action<long>? OnEventTimerChangedAction { get; set; }
}
