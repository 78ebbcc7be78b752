using Tolvane.Screens;

namespace Numora.Store;

/// <summary>The way into the store from any screen.</summary>
internal static class StoreDoor
{
    /// <param name="startSource">What led there, for telemetry.</param>
    public static void Open(string startSource) =>
        ScreenManager.OpenPopup<StorePopup>(new StorePopupData(showBackButton: true, startSource));
}
