/*
 * Starts the subclass's PlayAndLeadOn without making the caller wait, and gives it Life, a token
 * that ends its waits.
 */
using Engine.Scene;
using Numora.Quests;
using Numora.Screens.Scenes;
using Tolvane.Common;
using Tolvane.Screens;

namespace Numora.Rewards.AfterLevel;

/// <summary>What follows a solved board: one awaited chain, run once, that ends when the player leaves its screen.</summary>
internal abstract class RewardChain : Component
{
    /// <summary>
    /// Linked when the component is constructed, so whichever screen is on top at that moment ends
    /// the chain; with no screen, only OnDestroyed cancels it.
    /// </summary>
    private readonly CancellationTokenSource _life =
        CancellationTokenSource.CreateLinkedTokenSource(ScreenManager.GetTopScreen()?.Life ?? CancellationToken.None);

    private bool _isPlaying;

    protected CancellationToken Life => _life.Token;

    public void PlayRewardAnimation()
    {
        if (_isPlaying)
            return;

        // Not reset afterwards, so a second call on this instance does nothing.
        _isPlaying = true;
        PlayAndLeadOn().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }

    protected abstract Task PlayAndLeadOn();

    protected static Task ShowStreak() =>
        Step.Show<DailyQuestStreakPopup>(new ZumScreenData { HostScreen = ScreenManager.GetCurrentScreen() });

    protected override void OnDestroyed()
    {
        _life.Cancel();
        base.OnDestroyed();
    }
}
