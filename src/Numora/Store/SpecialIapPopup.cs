using Numora.Screens;
using Tolvane.Core;

namespace Numora.Store;

/// <summary>Offers the first pack.</summary>
internal sealed class SpecialIapPopup : QuorrelPopup, IFeatureToCome;
