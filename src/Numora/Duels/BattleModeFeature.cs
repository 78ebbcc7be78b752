using Tolvane.Core;

namespace Numora.Duels;

/// <summary>The tab of the duels. Locked for now.</summary>
internal sealed class BattleModeFeature : BaseManager, IFeatureToCome;
