using Tolvane.Core;

namespace Numora.Home;

/// <summary>The tab of the home screen.</summary>
internal sealed class HomeFeature : BaseManager, IFeatureToCome;
