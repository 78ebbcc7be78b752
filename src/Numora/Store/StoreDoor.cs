using Numora.Constants;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Store;

/// <summary>The way into the store from any screen. It is closed for now, and says so.</summary>
internal static class StoreDoor
{
    /// <param name="startSource">What led there, for telemetry.</param>
    public static void Open(string startSource)
    {
        Dudodu.Log($"The store was asked for by {startSource}");
        DependencyProvider.TryGetInstance<ScreenManager>()?
            .ShowToaster(GameConstants.COMING_SOON_TEXT, toasterStayDuration: 2)
            .FireAndForgetSafeAsync(Dudodu.Instance);
    }
}
