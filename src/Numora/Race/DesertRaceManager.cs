using Tolvane.Core;

namespace Numora.Race;

/// <summary>The race against others. Closed for now.</summary>
internal sealed class DesertRaceManager : BaseManager, IFeatureToCome;
