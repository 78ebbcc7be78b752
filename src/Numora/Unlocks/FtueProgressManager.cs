using Numora.Jigsaw;
using Tolvane.Core;

namespace Numora.Unlocks;

/// <summary>Which explanations the player has seen. None are given yet.</summary>
internal sealed class FtueProgressManager : BaseManager, IFeatureToCome, IJigsawTutorial
{
    public bool IsBonusPuzzleFtueSeen => false;

    public bool CanShowDcFtue() => false;

    public bool CanShowDuelsFtue() => false;

    public bool CanShowBonusPuzzleIntroFtue() => false;

    public bool CanShowJigsawFtue() => false;

    public void SetJigsawFtueLastSeenEventIndex(int eventIndex)
    {
    }

    public void SetBonusPuzzleFtueSeen(bool isSeen)
    {
    }

    public void SetBonusPuzzleIntroFtueSeen(bool isSeen)
    {
    }

    /// <param name="name">The explanation's sequence.</param>
    public void SetSeen(string name)
    {
    }
}
