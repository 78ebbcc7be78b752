/*
 * Shows a message through the screen manager's toaster, without making the caller wait for it to
 * go.
 */
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Screens;

internal static class Notices
{
    public static void Show(string message, float staySeconds = 2) => DependencyProvider.Get<ScreenManager>()
        .ShowToaster(message, toasterStayDuration: staySeconds)
        .FireAndForgetSafeAsync(Dudodu.Instance);
}
