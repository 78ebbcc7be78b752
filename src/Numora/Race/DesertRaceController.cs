using Tolvane.Core;

namespace Numora.Race;

/// <summary>Starts and ends races. None for now.</summary>
internal sealed class DesertRaceController : BaseManager, IFeatureToCome;
