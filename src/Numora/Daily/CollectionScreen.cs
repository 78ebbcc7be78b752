using Numora.Screens;
using Tolvane.Core;

namespace Numora.Daily;

/// <summary>The room of trophies and badges.</summary>
internal sealed class CollectionScreen : QuorrelPopup, IFeatureToCome;
