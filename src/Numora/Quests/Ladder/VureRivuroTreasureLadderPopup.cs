using Numora.Screens;
using Tolvane.Core;

namespace Numora.Quests;

/// <summary>The rewards of the ladder.</summary>
internal sealed class VureRivuroTreasureLadderPopup : QuorrelPopup, IFeatureToCome;
