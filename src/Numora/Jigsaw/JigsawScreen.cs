using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Jigsaw;

/// <summary>The pictures of the jigsaw event.</summary>
internal sealed class JigsawScreen : ZumScreen, IFeatureToCome;
