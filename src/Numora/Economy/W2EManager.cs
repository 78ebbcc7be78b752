using Tolvane.Core;

namespace Numora.Economy;

/// <summary>Videos for a reward. None for now.</summary>
internal sealed class W2EManager : BaseManager, IFeatureToCome
{
    /// <summary>The rewards of a level may be multiplied now.</summary>
    public bool CanShowGatchaPopup() => false;

    /// <summary>As <see cref="CanShowGatchaPopup"/>, after a daily challenge.</summary>
    public bool CanShowGatchaPopupDc() => false;

    public void SetGatchaLastSeenLvl(int totalLevelsCompleted)
    {
    }
}
