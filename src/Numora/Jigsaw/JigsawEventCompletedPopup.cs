using Numora.Screens;
using Tolvane.Core;

namespace Numora.Jigsaw;

/// <summary>Looks back on a jigsaw event that is over.</summary>
internal sealed class JigsawEventCompletedPopup : QuorrelPopup, IFeatureToCome;
