using Numora.Screens;
using Tolvane.Core;

namespace Numora.Duels;

/// <summary>Where duels begin.</summary>
internal sealed class BattleModeScreen : TabScreen, IFeatureToCome;
