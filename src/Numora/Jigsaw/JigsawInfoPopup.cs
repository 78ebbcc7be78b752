using Numora.Screens;
using Tolvane.Core;

namespace Numora.Jigsaw;

/// <summary>How jigsaw pieces are found.</summary>
internal sealed class JigsawInfoPopup : QuorrelPopup, IFeatureToCome;
