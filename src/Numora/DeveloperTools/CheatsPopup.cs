using Numora.Screens;
using Tolvane.Core;

namespace Numora.DeveloperTools;

/// <summary>The makers' tools.</summary>
internal sealed class CheatsPopup : QuorrelPopup, IFeatureToCome;
