using Engine.Scene;

namespace Tolvane.Screens;

/// <summary>Plays popups out of sight without closing them. Each one hides in the frame in which its outro ends.</summary>
internal sealed class Minimising
{
    private readonly TaskCompletionSource _allAway = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly List<ZumScreen> _leaving;

    public Minimising(List<ZumScreen> popups)
    {
        _leaving = [.. popups];
        foreach (var popup in popups)
            popup.OutroAnimation(() => Hide(popup), popup.ScreenAnimationType);
    }

    public Task Task => _allAway.Task;

    /// <summary>Hides who is late. Its callback may still come, perhaps after the popup is back: then it does nothing.</summary>
    public void End() => _leaving.ToList().ForEach(Hide);

    private void Hide(ZumScreen popup)
    {
        if (!_leaving.Remove(popup))
            return;

        if (popup.Container.Alive())
            popup.Container.Node.SetActive(false);
        if (_leaving.Count == 0)
            _allAway.TrySetResult();
    }
}
