using Numora.Home;
using Tolvane.Screens;

namespace Numora.Tutorial.Ending;

/// <summary>For sequences that end with the way home.</summary>
internal sealed class FtueBackToHomeScreen : ZumScreen
{
    public void HomeButtonClicked() => ScreenManager.OpenScreen<HomeScreen>(new ZumScreenData { StartSource = "ftue" });
}
