using Engine.Timing;
using Numora.Board;
using Numora.Constants;
using Numora.Tutorial;
using Tolvane.Core;
using Tolvane.Footer;
using Tolvane.Preferences;
using Tolvane.Sequences.Actions;
using Tolvane.Tracking;

namespace Numora.Boot;

/// <summary>What the player meets when the game has started: the first steps, and ever after the home screen.</summary>
internal static class FirstScreen
{
    /// <summary>Desktops scale whole windows, not their letters.</summary>
    private const string DesktopFontScale = "1";

    public static async Task Open()
    {
        UseLargeFontOnce();
        var sequences = DependencyProvider.Get<ActionSequenceManager>();
        await sequences.Initialize();
        var progress = DependencyProvider.Get<PlayerProgressManager>();
        if (!progress.GetFtueSeenStatus())
            await OpenFirstSteps(sequences);
        else
            await OpenHome(progress.TotalLevelsCompleted);
    }

    private static async Task OpenHome(int completedLevels)
    {
        await DependencyProvider.Get<FooterManager>().DoAfterFooterInitialization();
        Track.AddTracking(TrackingConstants.TRACK_DIALOG, o: TrackingConstants.TRACK_TOTAL_LEVEL_COMPLETES, f: $"{completedLevels}");
    }

    /// <summary>Ends when they show, so that the splash has something to make way for.</summary>
    private static Task OpenFirstSteps(ActionSequenceManager sequences)
    {
        sequences.ExecuteSequence(QuorrelFtueSequence.Name, new SequenceTrackData());
        Track.AddTracking(TrackingConstants.TRACK_LOCAL, GameTrackingConstants.TRACK_DEVICE_FONT, DesktopFontScale);
        return Delay.Until(() => sequences.CurrentlyActiveScreen != null || !sequences.IsPlaying);
    }

    /// <summary>New players begin with large numbers. Who switches them off keeps them off.</summary>
    private static void UseLargeFontOnce()
    {
        var progress = DependencyProvider.Get<PlayerProgressManager>();
        if (!DependencyProvider.Get<CellFontSizeManager>().IsExperimentEnabled || progress.GetHasSetLargeFont())
            return;

        DependencyProvider.Get<CommonPrefsManager>().LargeFontEnabled = true;
        progress.SetHasSetLargeFont(true);
    }
}
