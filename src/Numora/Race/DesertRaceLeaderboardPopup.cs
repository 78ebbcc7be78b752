using Numora.Screens;
using Tolvane.Core;

namespace Numora.Race;

/// <summary>How the desert race stands.</summary>
internal sealed class DesertRaceLeaderboardPopup : QuorrelPopup, IFeatureToCome;
