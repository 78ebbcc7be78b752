using Numora.Screens;
using Tolvane.Core;

namespace Numora.CrossPromotion;

/// <summary>Other games worth a look.</summary>
internal sealed class AdwallPopup : QuorrelPopup, IFeatureToCome;
