using Numora.Screens;
using Tolvane.Core;

namespace Numora.Store;

/// <summary>Offers a game without ads.</summary>
internal sealed class NoAdsPopup : QuorrelPopup, IFeatureToCome;
