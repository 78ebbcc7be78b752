using Tolvane.Core;

namespace Numora.Economy;

/// <summary>Videos for a reward. None for now.</summary>
internal sealed class W2EManager : BaseManager, IFeatureToCome;
