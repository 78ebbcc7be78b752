/*
 * Plays the sequence for a jigsaw that has enough pieces. It returns without effect if the
 * tutorial may not show, another sequence is running or the runner has none by this name;
 * otherwise it waits for the word after the level and then fades the bar in.
 */
using Numora.Constants;
using Tolvane.Core;
using Tolvane.Sequences.Velko;
using Tolvane.Tracking;

namespace Numora.Jigsaw.Levels;

/// <summary>Shows once an event that there are enough pieces for the first picture.</summary>
internal sealed partial class JigsawGameplayManager
{
    public async Task CheckAndShowJigsawFtue()
    {
        var runner = DependencyProvider.Get<VelkoSequenceRunner>();
        if (!DependencyProvider.Get<IJigsawTutorial>().CanShowJigsawFtue()
            || runner.IsAnyVelkoSequenceRunning()
            || runner.GetVelkoSequencer(GameTrackingConstants.TRACK_JIGSAW_FILL_FTUE) is not { } sequence)
            return;

        await _wordGone;
        bar.Fade(isIn: true);
        await sequence.Initialization();
        var playing = sequence.PlaySequence();
        Track.AddTracking(k: TrackingConstants.TRACK_DIALOG, o: GameTrackingConstants.TRACK_JIGSAW_FILL_FTUE, f: TrackingConstants.TRACK_VIEW);
        // Called once the sequence has begun; the method then ends together with the sequence, so
        // a caller can wait for it.
        endOffers();
        await playing;
    }
}
