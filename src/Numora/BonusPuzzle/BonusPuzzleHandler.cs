using Tolvane.Core;

namespace Numora.BonusPuzzle;

/// <summary>The quiz against the clock. Closed for now.</summary>
internal sealed class BonusPuzzleHandler : BaseManager, IFeatureToCome
{
    public bool IsBonusPuzzleLocked() => true;

    public bool IsRewardGrantPending() => false;
}
