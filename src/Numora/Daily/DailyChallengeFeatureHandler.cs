/*
 * Opens the calendar from its tab, without a back button, handing on startSource for tracking.
 */
using Numora.Footer;
using Tolvane.Screens;

namespace Numora.Daily;

internal sealed class DailyChallengeFeatureHandler() : TabHandler<DailyChallengeScreen>("DAILY")
{
    protected override ZumScreenData MakeData(string startSource) => new DailyChallengeScreenData(showBackButton: false, startSource);
}
