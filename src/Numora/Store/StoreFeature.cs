using Tolvane.Core;

namespace Numora.Store;

/// <summary>The tab of the store. Locked for now.</summary>
internal sealed class StoreFeature : BaseManager, IFeatureToCome;
