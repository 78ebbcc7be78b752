using Numora.Screens;
using Tolvane.Core;

namespace Numora.Race;

/// <summary>Hands out the prizes of the desert race.</summary>
internal sealed class DesertRaceRewardGrantPopup : QuorrelPopup, IFeatureToCome;
