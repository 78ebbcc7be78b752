using Tolvane.Screens;

namespace Numora.Rewards;

/// <summary>Named by the configuration of screens; nothing opens it.</summary>
internal sealed class RewardCollectPopup : ZumScreen;

internal sealed class RewardCollectionScreenData : ZumScreenData;
