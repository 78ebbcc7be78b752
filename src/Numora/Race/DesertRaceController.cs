using Tolvane.Core;

namespace Numora.Race;

/// <summary>Starts and ends races. None for now.</summary>
internal sealed class DesertRaceController : BaseManager, IFeatureToCome
{
    public RaceStateEnum RaceCurrentState => RaceStateEnum.Locked;

    /// <summary>Races can be run now.</summary>
    public bool IsDesertRaceActive => false;
}
