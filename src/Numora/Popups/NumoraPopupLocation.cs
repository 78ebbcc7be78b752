/*
 * Gives each moment at which a popup can open by itself one shared PopupLocation, made of a number
 * and a name.
 */
using Tolvane.Popups;

namespace Numora.Popups;

/// <summary>The points of the game at which popups open by themselves.</summary>
internal static class NumoraPopupLocation
{
    public static readonly PopupLocation HomeScreenOpened = new(0, "HomeScreenOpened");
    /// <summary>
    /// The numbers go from 0 to 8 and 1 is not among them, so a number can't be taken from the
    /// place in this list.
    /// </summary>
    public static readonly PopupLocation OnInterstitialShown = new(2, "OnInterstitialShown");
    public static readonly PopupLocation OnLevelCompleted = new(3, "OnLevelCompleted");
    public static readonly PopupLocation BattleModeScreenOpened = new(4, "BattleModeScreenOpened");
    public static readonly PopupLocation LevelCompleteScreenSeen = new(5, "LevelCompleteScreenSeen");
    public static readonly PopupLocation DesertRaceRewardScreenClosed = new(6, "DesertRaceRewardScreenClosed");
    public static readonly PopupLocation JigsawEventStarted = new(7, "JigsawEventStarted");
    public static readonly PopupLocation LevelCompletePostCoinGrant = new(8, "LevelCompletePostCoinGrant");
}
