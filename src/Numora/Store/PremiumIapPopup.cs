using Numora.Screens;
using Tolvane.Core;

namespace Numora.Store;

/// <summary>Offers the larger pack to those who have the first.</summary>
internal sealed class PremiumIapPopup : QuorrelPopup, IFeatureToCome;
