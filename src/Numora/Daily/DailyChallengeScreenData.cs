/*
 * Tells the calendar whether to show its back button and which source its tracking rows name.
 */
using Tolvane.Screens;

namespace Numora.Daily;

internal sealed class DailyChallengeScreenData : ZumScreenData
{
    public DailyChallengeScreenData(bool showBackButton, string startSource) =>
        (ShowBackButton, StartSource) = (showBackButton, startSource);

    public bool ShowBackButton { get; }
}
