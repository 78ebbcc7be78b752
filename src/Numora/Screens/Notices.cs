using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Screens;

internal static class Notices
{
    private const float StaySeconds = 2;

    public static void Show(string message) => DependencyProvider.Get<ScreenManager>()
        .ShowToaster(message, toasterStayDuration: StaySeconds)
        .FireAndForgetSafeAsync(Dudodu.Instance);
}
