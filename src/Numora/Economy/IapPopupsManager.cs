using Tolvane.Core;

namespace Numora.Economy;

/// <summary>Offers that open by themselves. None for now.</summary>
internal sealed class IapPopupsManager : BaseManager, IFeatureToCome;
