using Tolvane.Core;

namespace Numora.Tutorial;

/// <summary>Leads through the first level. Not yet.</summary>
internal sealed class QuorrelFtueManager : BaseManager, IFeatureToCome;
