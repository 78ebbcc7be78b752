using Tolvane.Screens;

namespace Numora.Screens;

/// <summary>The way home from any screen. The home screen knows all features, so none of them may name it.</summary>
internal static class HomeDoor
{
    public static void Open() => ScreenManager.OpenHomeScreen(new ZumScreenData { StartSource = ScreenManager.GetCurrentScreen() });
}
