using Tolvane.Core;

namespace Numora.Tutorial;

/// <summary>Which explanations the player has seen. None are given yet.</summary>
internal sealed class FtueProgressManager : BaseManager, IFeatureToCome;
