using Numora.Screens;
using Tolvane.Core;

namespace Numora.Duels;

/// <summary>How the last season of duels ended.</summary>
internal sealed class BattleModeSeasonEndPopup : QuorrelPopup, IFeatureToCome;
