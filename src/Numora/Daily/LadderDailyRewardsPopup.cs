using Numora.Screens;
using Tolvane.Core;

namespace Numora.Daily;

/// <summary>The rewards for coming back each day.</summary>
internal sealed class LadderDailyRewardsPopup : QuorrelPopup, IFeatureToCome;
