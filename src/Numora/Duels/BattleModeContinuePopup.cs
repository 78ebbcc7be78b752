using Numora.Screens;
using Tolvane.Core;

namespace Numora.Duels;

/// <summary>Reminds of a season that waits.</summary>
internal sealed class BattleModeContinuePopup : QuorrelPopup, IFeatureToCome;
