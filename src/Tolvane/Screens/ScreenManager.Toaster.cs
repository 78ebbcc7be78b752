using Engine.Timing;
using Tolvane.Screens.Notices;

namespace Tolvane.Screens;

public sealed partial class ScreenManager
{
    private Task<GenericToaster>? _genericToaster;

    /// <summary>How much of a notice is seen; 0 without one.</summary>
    public float NoticeAlpha => Host.ToasterContainer.GetInChildren<GenericToaster>()?.CanvasGroup.Alpha ?? 0;

    /// <summary>Ends when the notice has had its time, also where another one took its place. Durations in seconds.</summary>
    public async Task ShowToaster(
        string message,
        float animInDuration = 0.2f,
        float toasterStayDuration = 5,
        float animOutDuration = 0.2f,
        string featureName = "")
    {
        // The next screen would take it away at once.
        while (IsChangingScreens())
            await Delay.Frame();
        var toaster = await GetToaster();
        toaster.ShowToaster(message, animInDuration, toasterStayDuration, animOutDuration, featureName);
        await Delay.Real(animInDuration + toasterStayDuration + animOutDuration);
    }

    /// <summary>Two notices at once share the one toaster that is on its way.</summary>
    private Task<GenericToaster> GetToaster()
    {
        if (_genericToaster is null or { IsFaulted: true } or { IsCanceled: true })
            _genericToaster = CreateToaster();
        return _genericToaster;
    }

    private async Task<GenericToaster> CreateToaster()
    {
        var node = await Assets.InstantiateAsync(ScreenManagerConstants.GenericToaster, Host.ToasterContainer);
        return node?.Get<GenericToaster>() ?? throw new InvalidOperationException("There is no toaster to show notices with");
    }
}
