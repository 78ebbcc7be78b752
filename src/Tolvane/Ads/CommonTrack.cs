using System.Globalization;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Tolvane.Ads;

/// <summary>Rows that several features write in the same way.</summary>
public static class CommonTrack
{
    /// <summary>One step of an offer for a rewarded video.</summary>
    /// <param name="c">The offer.</param>
    /// <param name="f">"click", then "unavailable" or "view".</param>
    /// <param name="g">What the feature adds.</param>
    public static void SendRvTracking(string c, string f, string g = "") => Track.AddTracking(
        TrackingConstants.TRACK_DIALOG,
        ScreenManager.GetTopScreenOrPopupType()?.Name ?? "",
        c,
        TrackingConstants.TRACK_W2E,
        f,
        g,
        DependencyProvider.Get<GameCallbacksHandler>().GetWalletBalance().ToString(CultureInfo.InvariantCulture));
}
