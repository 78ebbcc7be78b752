using Numora.Screens;
using Tolvane.Core;

namespace Numora.Duels;

/// <summary>How duels are played.</summary>
internal sealed class BattleModeInfoPopup : QuorrelPopup, IFeatureToCome;
