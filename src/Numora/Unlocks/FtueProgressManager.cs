using Tolvane.Core;

namespace Numora.Unlocks;

/// <summary>Which explanations the player has seen. None are given yet.</summary>
internal sealed class FtueProgressManager : BaseManager, IFeatureToCome
{
    public bool CanShowDcFtue() => false;

    public bool CanShowDuelsFtue() => false;

    public bool CanShowBonusPuzzleIntroFtue() => false;

    /// <param name="name">The explanation's sequence.</param>
    public void SetSeen(string name)
    {
    }
}
