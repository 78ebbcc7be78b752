using Tolvane.Core;

namespace Numora.Quests;

/// <summary>The ladder of equation quests. Closed for now.</summary>
internal sealed class VureRivuroFeatureController : BaseManager, IFeatureToCome;
