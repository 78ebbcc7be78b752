/*
 * Picks the tutorial for a feature that has opened and plays its sequence. TryStart and
 * TryIntroduceBonusPuzzle check their conditions, then Start finds the sequence by its name, lets
 * it run without waiting and calls Forbid. From then on TryStart answers false, as nothing here
 * allows tutorials again.
 */
using Numora.BonusPuzzle;
using Numora.Constants;
using Numora.Screens;
using Numora.Unlocks;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Sequences.Velko;
using Tolvane.Tracking;

namespace Numora.LevelComplete;

/// <summary>Explains features that have just opened, one between two levels.</summary>
internal sealed class LevelCompleteTutorials
{
    public const string BonusPuzzleIntroFtue = "bonus_puzzle_intro_ftue";
    public const string DcFtue = "dc_ftue";
    public const string DuelsFtue = "duels_ftue";

    private bool _canShowFtue = true;

    private static FtueProgressManager Progress => DependencyProvider.Get<FtueProgressManager>();

    public void Forbid() => _canShowFtue = false;

    public void TryIntroduceBonusPuzzle()
    {
        var bonusPuzzle = DependencyProvider.Get<BonusPuzzleHandler>();
        if (!bonusPuzzle.IsBonusPuzzleLocked() && bonusPuzzle.ShouldResurfaceBonusPuzzle() && Progress.CanShowBonusPuzzleIntroFtue())
            Start(BonusPuzzleIntroFtue, GameTrackingConstants.TRACK_BONUS_PUZZLE_FTUE_1);
    }

    /// <summary>Answers whether one is playing from now on.</summary>
    public bool TryStart()
    {
        if (!_canShowFtue || ScreenManager.IsAnyPopupOpen())
            return false;
        // Duels go first. If their sequence is not found the answer is false, and the other
        // tutorial is not tried in this call.
        if (Progress.CanShowDuelsFtue())
            return Start(DuelsFtue, GameTrackingConstants.TRACK_DUELS_FTUE);
        return Progress.CanShowDcFtue() && Start(DcFtue, GameTrackingConstants.TRACK_DC_HARD_FTUE);
    }

    private bool Start(string name, string row)
    {
        // Without a sequence nothing is forbidden or tracked, so a later call can still start one.
        if (DependencyProvider.Get<VelkoSequenceRunner>().GetVelkoSequencer(name) is not { } sequencer)
            return false;

        Forbid();
        Play(sequencer).FireAndForgetSafeAsync(Dudodu.Instance);
        DialogTrack.Add(o: row, f: TrackingConstants.TRACK_VIEW);
        return true;
    }

    private static async Task Play(VelkoSequencer sequencer)
    {
        // The sequence is played only when its preparation has ended.
        await sequencer.Initialization();
        await sequencer.PlaySequence();
    }
}
