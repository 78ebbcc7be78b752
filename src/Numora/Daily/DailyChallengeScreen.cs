using Numora.Screens;
using Tolvane.Core;

namespace Numora.Daily;

/// <summary>The calendar of the daily challenge.</summary>
internal sealed class DailyChallengeScreen : TabScreen, IFeatureToCome;
