/*
 * Opens StorePopup as a tab, with data that asks for no back button.
 */
using Numora.Footer;
using Tolvane.Screens;

namespace Numora.Store;

internal sealed class StoreFeatureHandler() : TabHandler<StorePopup>("STORE")
{
    protected override ZumScreenData MakeData(string startSource) => new StorePopupData(showBackButton: false, startSource);
}
