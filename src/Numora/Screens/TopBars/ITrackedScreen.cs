using Tolvane.Tracking;

namespace Numora.Screens.TopBars;

/// <summary>A screen that tells in its own words when the player leaves it by the top bar.</summary>
internal interface ITrackedScreen
{
    /// <param name="action">"back" or "store".</param>
    TrackData GetTopBarRow(string action);
}
