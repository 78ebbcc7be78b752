using Tolvane.Core;

namespace Numora.Economy;

/// <summary>Videos that can be watched again after a while. None for now.</summary>
internal sealed class QivRefillingW2EManager : BaseManager, IFeatureToCome;
