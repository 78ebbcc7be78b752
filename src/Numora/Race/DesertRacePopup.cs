using Numora.Screens;
using Tolvane.Core;

namespace Numora.Race;

/// <summary>Invites to a desert race.</summary>
internal sealed class DesertRacePopup : QuorrelPopup, IFeatureToCome;
