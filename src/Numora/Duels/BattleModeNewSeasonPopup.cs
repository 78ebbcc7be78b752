using Numora.Screens;
using Tolvane.Core;

namespace Numora.Duels;

/// <summary>Tells a newcomer that duels are open.</summary>
internal sealed class BattleModeNewSeasonPopup : QuorrelPopup, IFeatureToCome;
