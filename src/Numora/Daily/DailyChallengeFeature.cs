using Tolvane.Core;

namespace Numora.Daily;

/// <summary>The tab of the daily challenge. Locked for now.</summary>
internal sealed class DailyChallengeFeature : BaseManager, IFeatureToCome;
