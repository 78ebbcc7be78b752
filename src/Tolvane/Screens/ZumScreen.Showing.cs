using Engine.Scene;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens.Host;
using Tolvane.Tracking;

namespace Tolvane.Screens;

public abstract partial class ZumScreen
{
    /// <summary>After this time a close is finished, whether the outro has called back or not.</summary>
    private const float CloseDeadline = 0.5f;

    /// <summary>An outro that has not called back by then never will.</summary>
    private const float LongestOutro = 2;

    private CancellationTokenSource _life = new();
    private ScreenManager? _screenManager;

    /// <summary>True from the start of a close until the next showing.</summary>
    public bool IsClosing { get; private set; }

    /// <summary>Ends when this showing starts to close: nothing that waits here goes on then.</summary>
    public CancellationToken Life => _life.Token;

    /// <summary>False for a popup that has made way for another one.</summary>
    internal bool IsVisible => Container.Alive() && Container.Node.ActiveSelf;

    /// <summary>Its popups go with it: nothing that they lead on to follows the player.</summary>
    internal bool TakesPopupsAlong { get; private set; }

    /// <summary>Shown, and not yet completely closed.</summary>
    internal bool IsOpen => Tcs is { Task.IsCompleted: false };

    public void Show(ZumScreenData? screenData, ScreenAnimationType anim = ScreenAnimationType.None)
    {
        IsClosing = false;
        _life = new CancellationTokenSource();
        Tcs = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        _screenManager = DependencyProvider.TryGetInstance<ScreenManager>();
        ScreenData = screenData;
        try
        {
            Initialize(screenData);
            IntroAnimation(OnIntroEnded, anim);
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
            // Half a screen would hold the input, and whoever waits for its end, for ever.
            _screenManager?.GiveUp(this);
        }
    }

    /// <summary>Starts to close; a second call does nothing until the next showing.</summary>
    public void Close(ScreenAnimationType anim = ScreenAnimationType.None)
    {
        if (IsClosing)
            return;

        IsClosing = true;
        Container?.StopInput();
        _life.Cancel();
        Guard.Run(ClosePopups);
        Guard.Run(DoBeforeClose);
        Guard.Run(() => ScreenData?.OnCloseCallback?.Invoke());
        PlayOutro(anim);
    }

    /// <summary>Ends when the present showing has closed.</summary>
    public Task AwaitableZumScreenClose()
    {
        if (Tcs != null)
            return Tcs.Task;

        Dudodu.LogException($"tcs was null: {GetType().Name}");
        return Task.CompletedTask;
    }

    /// <summary>Waits for the outro, at most 500 ms, then finishes the close.</summary>
    public virtual async Task AwaitableDoAfterClose(TaskCompletionSource<bool> tcs)
    {
        await tcs.Task.EndOrDeadline(CloseDeadline);
        DoAfterClose();
    }

    /// <summary>Finishes a close: the parent's list, tracking and signals; then those who wait go on.</summary>
    public virtual void DoAfterClose()
    {
        try
        {
            if (Parent.Alive())
                LeaveParent(Parent);
            else
                LeaveAlone();
        }
        finally
        {
            if (Tcs?.TrySetResult(true) == false)
            {
                Dudodu.Log($"{GetType()}");
                Dudodu.LogException("Unable to set result in ZumScreen.DoAfterClose");
            }
        }
    }

    private void OnIntroEnded()
    {
        if (IsClosing)
            return;

        PostShow();
        IsIntroCompleted = true;
    }

    private void ClosePopups()
    {
        TakesPopupsAlong = true;
        for (var i = Popups.Count - 1; i >= 0; i--)
            if (i < Popups.Count && Popups[i].Alive())
                Popups[i].Close();
        TakesPopupsAlong = false;
    }

    private void PlayOutro(ScreenAnimationType anim)
    {
        try
        {
            var (outro, holder) = (new TaskCompletionSource<bool>(), Container);
            OutroAnimation(() => OnOutroEnded(outro, holder), anim);
            AwaitableDoAfterClose(outro).FireAndForgetSafeAsync(Dudodu.Instance);
            EndLostOutro(outro, holder).FireAndForgetSafeAsync(Dudodu.Instance);
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
            Container.DestroyNode();
            DoAfterClose();
        }
    }

    /// <summary>Ends an outro that never calls back: its picture would stay on the screen for ever.</summary>
    private async Task EndLostOutro(TaskCompletionSource<bool> outro, ZumScreenContainer? holder)
    {
        await outro.Task.EndOrDeadline(LongestOutro);
        OnOutroEnded(outro, holder);
    }

    /// <summary>A kept screen may be shown again by then, in another holder: there it stays.</summary>
    private void OnOutroEnded(TaskCompletionSource<bool> outro, ZumScreenContainer? holder)
    {
        if (outro.Task.IsCompleted)
            return;

        if (holder == Container && !IsImportantPopup && ScreenManager.ShouldKeepInMemory(this))
            _screenManager?.Park(this);
        holder.DestroyNode();
        outro.SetResult(true);
    }

    private void LeaveParent(ZumScreen parent)
    {
        parent.Popups.Remove(this);
        if (!parent.IsClosing)
            BringBackMinimised(parent);
        Track.AddTracking("screen", parent.GetType().Name, "close", GetType().Name, "popup");
        if (parent.Node.ActiveInHierarchy)
            DependencyProvider.Get<SignalBus>().Fire(new PopupClosedSignal(GetType(), parent.GetType()));
    }

    private void LeaveAlone()
    {
        _screenManager?.ForgetImportant(this);
        Track.AddTracking("screen", c: "close", o: GetType().Name);
        DependencyProvider.Get<SignalBus>().Fire(new ScreenClosedSignal(GetType()));
    }

    /// <summary>The popup that is uppermost now comes back, if it had made way.</summary>
    private static void BringBackMinimised(ZumScreen parent)
    {
        var top = parent.Popups.FindLast(popup => popup.Container.Alive());
        if (top is not { IsVisible: false, IsClosing: false })
            return;

        top.Container!.Node.SetActive(true);
        top.IntroAnimation(null, top.ScreenAnimationType);
    }
}
