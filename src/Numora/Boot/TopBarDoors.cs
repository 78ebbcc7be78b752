/*
 * Opens what the top bar leads to, so that the bar needs to know only the interface and not the
 * screens behind it.
 */
using Numora.Daily;
using Numora.DeveloperTools;
using Numora.Profile;
using Numora.Screens.TopBars;
using Numora.Settings;
using Numora.Store;
using Numora.Trophies;
using Tolvane.Screens;

namespace Numora.Boot;

internal sealed class TopBarDoors : ITopBarDoors
{
    public void OpenSettings() => ScreenManager.OpenPopup<SettingsPopup>();

    public void OpenProfile() => ScreenManager.OpenPopup<ProfileScreen>();

    public void OpenTrophies() => ScreenManager.OpenPopup<CollectionScreen>();

    /// <summary>
    /// The host is read before the popup opens, so that it names the screen the player came from.
    /// </summary>
    public void OpenNoAds() => ScreenManager.OpenPopup<NoAdsPopup>(new ZumScreenData { HostScreen = ScreenManager.GetCurrentScreen() });

    public void OpenStore(string startSource) => StoreDoor.Open(startSource);

    public void OpenCheats(ZumScreenData? level) => ScreenManager.OpenPopup<CheatsPopup>(level);

    public void AskBeforeLeaving() => ScreenManager.OpenPopup<ExitPopup>();
}
