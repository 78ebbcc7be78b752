using Tolvane.Screens;

namespace Numora.Store;

internal sealed class StorePopupData : ZumScreenData
{
    public StorePopupData(bool showBackButton, string startSource) => (ShowBackButton, StartSource) = (showBackButton, startSource);

    /// <summary>Off where the store is a tab.</summary>
    public bool ShowBackButton { get; }
}
