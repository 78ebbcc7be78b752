using Numora.Board;
using Numora.Constants;
using Tolvane.Core;
using Tolvane.Footer;
using Tolvane.Preferences;
using Tolvane.Tracking;

namespace Numora.Boot;

/// <summary>What the player meets when the game has started.</summary>
internal static class FirstScreen
{
    public static Task Open()
    {
        UseLargeFontOnce();
        Track.AddTracking(
            TrackingConstants.TRACK_DIALOG,
            o: TrackingConstants.TRACK_TOTAL_LEVEL_COMPLETES,
            f: $"{DependencyProvider.TryGetInstance<PlayerProgressManager>()?.TotalLevelsCompleted ?? 0}");
        return DependencyProvider.TryGetInstance<FooterManager>()?.DoAfterFooterInitialization() ?? Task.CompletedTask;
    }

    /// <summary>New players begin with large numbers. Who switches them off keeps them off.</summary>
    private static void UseLargeFontOnce()
    {
        var progress = DependencyProvider.TryGetInstance<PlayerProgressManager>();
        var preferences = DependencyProvider.TryGetInstance<CommonPrefsManager>();
        var isWanted = DependencyProvider.TryGetInstance<CellFontSizeManager>()?.IsExperimentEnabled == true;
        if (progress == null || preferences == null || !isWanted || progress.GetHasSetLargeFont()) return;

        preferences.LargeFontEnabled = true;
        progress.SetHasSetLargeFont(true);
    }
}
