using Tolvane.Screens;

namespace Numora.Tutorial.Ending;

/// <summary>For sequences that end with the way home.</summary>
internal sealed class FtueBackToHomeScreen : ZumScreen
{
    public void HomeButtonClicked() => ScreenManager.OpenHomeScreen(new ZumScreenData { StartSource = "ftue" });
}
