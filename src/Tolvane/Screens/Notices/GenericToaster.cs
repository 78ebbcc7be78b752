/*
 * Shows a notice by animating the alpha of a canvas group, while the node itself stays active.
 * Both ways of showing go through Begin, which sets the text and clears the former notice, and
 * then start a new movement in the one shared field. Hiding, a screen change and destruction end
 * the running movement first, so that two never drive the same alpha.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Tracking;

namespace Tolvane.Screens.Notices;

/// <summary>A notice of one line that comes, stays and goes. A change of the screen takes it away.</summary>
public sealed class GenericToaster : Component
{
    private Movement? _toasterAnimation;
    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();

    public required VelkoText ToasterText { get; init; }

    /// <summary>Its alpha is the toaster's visibility.</summary>
    public required CanvasGroup CanvasGroup { get; init; }

    /// <summary>A notice is about to come: time to choose its place, which it keeps.</summary>
    public Action? Coming { get; init; }

    /// <summary>Durations in seconds.</summary>
    public void ShowToaster(
        string message, float animInDuration, float toasterStayDuration, float animOutDuration, string featureName = "")
    {
        Begin(message, featureName);
        // The three spans add up: 0.2 in, 2 staying and 0.3 out leave the notice invisible after
        // 2.5 seconds, without a call to HideToaster.
        _toasterAnimation = new Sequence(this)
            .Chain(Tween.Alpha(CanvasGroup, 1, animInDuration))
            .Wait(toasterStayDuration)
            .Chain(Tween.Alpha(CanvasGroup, 0, animOutDuration));
        SendTracking("close", featureName);
    }

    /// <summary>Comes and stays until <see cref="HideToaster"/>.</summary>
    public void ShowToaster(string message, float animInDuration, string featureName = "")
    {
        Begin(message, featureName);
        _toasterAnimation = Tween.Alpha(CanvasGroup, 1, animInDuration);
    }

    public void HideToaster(float animOutDuration, string featureName = "")
    {
        EndAnimation();
        _toasterAnimation = Tween.Alpha(CanvasGroup, 0, animOutDuration);
        SendTracking("close", featureName);
    }

    public void SetToasterText(string text) => ToasterText.SetText(text);

    public void SendTracking(string trackF, string trackG) =>
        Track.AddTracking("dialog", o: "toaster", f: trackF, g: trackG, s: ToasterText.Text);

    public void DoOnScreenChange(ScreenChangedSignal signal) => Vanish();

    protected override void OnCreated()
    {
        CanvasGroup.Alpha = 0;
        _signalBus.Register<ScreenChangedSignal>(DoOnScreenChange);
    }

    protected override void OnDestroyed()
    {
        _signalBus.Unregister<ScreenChangedSignal>(DoOnScreenChange);
        Vanish();
    }

    private void Begin(string message, string featureName)
    {
        SetToasterText(message);
        Coming?.Invoke();
        EndAnimation();
        // The message is read back from the label, so the text must be set by now.
        SendTracking("view", featureName);
        // Must follow EndAnimation: completing a fade-in leaves the alpha at 1, and the new notice
        // would start fully visible instead of fading in.
        CanvasGroup.Alpha = 0;
    }

    private void EndAnimation()
    {
        // A movement that has already run out is only forgotten, not completed again.
        if (_toasterAnimation is { IsAlive: true } running)
            running.Complete();
        _toasterAnimation = null;
    }

    private void Vanish()
    {
        EndAnimation();
        CanvasGroup.Alpha = 0;
    }
}
