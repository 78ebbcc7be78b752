using Engine.Hosting;
using Engine.Scene;
using Engine.Timing;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens.Host;
using Tolvane.Tracking;

namespace Tolvane.Screens;

public sealed partial class ScreenManager
{
    /// <summary>Open popups have this long to make way for another one.</summary>
    private const float MinimiseDeadline = 0.5f;

    private readonly Dictionary<Type, ZumScreen> _screensInMemory = [];
    private Opening? _latestOpen;

    internal Task<ZumScreen> OpenScreenInternal(Type type, ZumScreenData? screenData)
    {
        var frame = GameHost.Require().Clock.FrameCount;
        if (_latestOpen?.Type == type && (!_latestOpen.Task.IsCompleted || _latestOpen.Frame == frame))
            return _latestOpen.Task;

        Track.AddTracking("screen", _currentZumScreen.Alive() ? _currentZumScreen.GetType().Name : "", "view", type.Name);
        var former = _latestOpen?.Task ?? Task.CompletedTask;
        var opened = new TaskCompletionSource<ZumScreen>(TaskCreationOptions.RunContinuationsAsynchronously);
        // Known as under way before it starts: what the new screen opens in turn comes after it.
        _latestOpen = new Opening(type, opened.Task, frame);
        OpenAfter(former, opened, type, screenData).FireAndForgetSafeAsync(Dudodu.Instance);
        return opened.Task;
    }

    internal async Task<ZumScreen> OpenPopupInternal(Type type, ZumScreenData? screenData, bool minimizeRest, ZumScreen? over = null)
    {
        var life = over?.Life ?? CancellationToken.None;
        var isImportant = IsImportantPopup(type);
        if (!isImportant && _currentZumScreen is { TakesPopupsAlong: true })
            throw new TaskCanceledException();

        if (!isImportant)
            await WaitForNextScreen();
        var popup = await GetInstance(type);
        // The screen may have gone while the popup was loading.
        if (!isImportant)
            await WaitForNextScreen();
        if (life.IsCancellationRequested)
            throw Discard(popup);

        if (isImportant || !HasScreenForPopups())
            ShowImportant(popup, screenData);
        else
            await ShowPopup(popup, screenData, minimizeRest);
        Count(type);
        return popup;
    }

    /// <summary>The screen could not be set up: a popup goes, a screen makes way for the home screen.</summary>
    internal void GiveUp(ZumScreen screen)
    {
        if (screen != _currentZumScreen)
            screen.Close();
        else if (_asset.HomeScreen is { } home && home != screen.GetType())
            OpenScreenInternal(home, null).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private async Task OpenAfter(Task former, TaskCompletionSource<ZumScreen> opened, Type type, ZumScreenData? data)
    {
        await former.EndOrDeadline();
        try
        {
            var screen = await GetInstance(type);
            // Building and showing are a frame's work each.
            await Delay.Frame();
            ReplaceCurrent(screen, data);
            opened.SetResult(screen);
        }
        catch (Exception exception)
        {
            opened.TrySetException(exception);
        }
    }

    private void ReplaceCurrent(ZumScreen screen, ZumScreenData? data)
    {
        var type = screen.GetType();
        var previous = _currentZumScreen.Alive() && _currentZumScreen != screen ? _currentZumScreen : null;
        previous?.Close(Footer?.GetScreenCloseAnimationType(previous.GetType(), type) ?? ScreenAnimationType.None);
        ShowScreen(screen, data, previous?.GetType());
        Count(type);
    }

    /// <summary>A parked instance, once its last showing is over, or a new one.</summary>
    private async Task<ZumScreen> GetInstance(Type type)
    {
        if (_screensInMemory.GetValueOrDefault(type) is { } kept && kept.Alive())
        {
            if (!kept.IsOpen)
                return kept;

            kept.Close();
            await kept.AwaitableZumScreenClose();
            if (kept.Alive())
                return kept;
        }

        var screen = Create(await LoadTemplate(type));
        await PaintAhead(screen);
        return screen;
    }

    /// <summary>Painting all of it when it first shows would take several frames' time.</summary>
    private static Task PaintAhead(ZumScreen screen)
    {
        // As large as it will be beside the banner.
        var content = screen.ContentToReParent?.Rect;
        content?.MakeRoomForBanner(BannerLayout.Now.State);
        var painting = GameHost.Require().Renderer.MakeAhead(screen.Node, GameHost.Require().Stage);
        content?.MakeRoomForBanner(false);
        return painting;
    }

    private ZumScreen Create(ITemplate template)
    {
        var screen = (ZumScreen)template.Create(null, active: false);
        if (ShouldKeepInMemory(screen))
            _screensInMemory[screen.GetType()] = screen;
        return screen;
    }

    private void ShowScreen(ZumScreen screen, ZumScreenData? data, Type? previous)
    {
        var type = screen.GetType();
        Host.ContainerizeScreen(screen);
        _currentZumScreen = screen;
        if (Footer?.IsFooterScreen(type) == true)
        {
            ShowFooter(Footer, screen).FireAndForgetSafeAsync(Dudodu.Instance);
            Host.SetFooterAsLastChild();
        }

        var transition = Footer?.GetScreenOpenAnimationType(type, previous) ?? ScreenAnimationType.None;
        if (transition == ScreenAnimationType.None && previous != null)
            Host.FadeFormerScreen();
        screen.Show(data, transition);
        Guard.Run(() => Needed<SignalBus>().Fire(new ScreenChangedSignal(type, screen.BannerPositionEnum)));
    }

    /// <summary>Nobody waits for the popup any more.</summary>
    private static TaskCanceledException Discard(ZumScreen popup)
    {
        if (!ShouldKeepInMemory(popup))
            popup.Node.Destroy();
        return new TaskCanceledException();
    }

    private async Task ShowPopup(ZumScreen popup, ZumScreenData? data, bool minimizeRest)
    {
        Host.ContainerizeScreen(popup);
        if (minimizeRest)
            await MinimiseRest(popup);

        var screen = _currentZumScreen!;
        Track.AddTracking("screen", screen.GetType().Name, "view", popup.GetType().Name, "popup");
        popup.Parent = screen;
        screen.Popups.Add(popup);
        popup.Show(data);
    }

    private void ShowImportant(ZumScreen popup, ZumScreenData? data)
    {
        _importantPopupSceneBehaviour!.Containerize(popup);
        popup.Show(data);
    }

    private async Task MinimiseRest(ZumScreen popup)
    {
        var rest = _currentZumScreen!.Popups.Where(open => !open.IsClosing && open.IsVisible).ToList();
        if (rest.Count == 0)
            return;

        popup.Container!.Node.Rect.Scale = 0;
        var minimising = new Minimising(rest);
        await minimising.Task.EndOrDeadline(MinimiseDeadline);
        minimising.End();
        popup.Container.Node.Rect.Scale = 1;
        popup.Container.Node.SetLast();
    }

    private async Task ShowFooter(IScreenFooter footer, ZumScreen screen)
    {
        if (footer.ShouldInstantiateFooter)
            await (_footerCreation ??= CreateFooter(footer));
        footer.SetFooterState(true);
        Host.OnBannerToggled(BannerLayout.Now);
        footer.ToggleFeatureByScreen(screen);
    }

    private async Task CreateFooter(IScreenFooter footer)
    {
        try
        {
            await footer.CreateFooter(Host);
        }
        catch
        {
            _footerCreation = null;
            throw;
        }
    }

    /// <summary>A popup needs a living screen below it that is not about to go.</summary>
    private bool HasScreenForPopups() => _currentZumScreen is { IsClosing: false } && _currentZumScreen.Alive();

    /// <summary>Between two screens a popup has no place yet. Goes on at once where one is there, or none will come.</summary>
    private async Task WaitForNextScreen()
    {
        while (!HasScreenForPopups() && IsChangingScreens())
            await Delay.Frame();
    }

    private bool IsChangingScreens() =>
        _latestOpen is { Task.IsCompleted: false } || _currentZumScreen is { IsClosing: true, IsOpen: true };

    private void Count(Type type) => _screenManagerFileHandler.IncrementScreenCount(type);

    /// <param name="Type">The screen that opens.</param>
    /// <param name="Task">Ends when it is placed.</param>
    /// <param name="Frame">The frame of the call.</param>
    private sealed record Opening(Type Type, Task<ZumScreen> Task, long Frame);
}
