using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Screens;

/// <summary>The telemetry rows of menus and popups.</summary>
internal static class DialogTrack
{
    /// <summary>Where in the game the player is.</summary>
    public static string World => DependencyProvider.Get<GameCallbacksHandler>().GetPhylumTrackingForWorld();

    /// <summary>A row that also tells where in the game the player is.</summary>
    public static void Add(string c = "", string o = "", string f = "", string g = "", string s = "") =>
        Track.AddTracking(TrackingConstants.TRACK_DIALOG, World, c, o, f, g, s);

    /// <summary>Something on the current screen was pressed.</summary>
    public static void AddClick(string what) => Add(ScreenManager.GetCurrentScreen(), what, TrackingConstants.TRACK_CLICK);

    /// <summary>A row without the place in the game.</summary>
    public static void AddPlain(string c = "", string o = "", string f = "", string g = "") =>
        Track.AddTracking(TrackingConstants.TRACK_DIALOG, c: c, o: o, f: f, g: g);
}
