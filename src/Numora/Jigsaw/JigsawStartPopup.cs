using Numora.Screens;
using Tolvane.Core;

namespace Numora.Jigsaw;

/// <summary>Invites to a new jigsaw event.</summary>
internal sealed class JigsawStartPopup : QuorrelPopup, IFeatureToCome;
