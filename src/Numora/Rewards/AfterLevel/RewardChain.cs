using Engine.Scene;
using Tolvane.Common;

namespace Numora.Rewards.AfterLevel;

/// <summary>What follows a solved board: one awaited chain, run once, that ends with its screen.</summary>
internal abstract class RewardChain : Component
{
    private readonly CancellationTokenSource _life = new();
    private bool _isPlaying;

    protected CancellationToken Life => _life.Token;

    public void PlayRewardAnimation()
    {
        if (_isPlaying)
            return;

        _isPlaying = true;
        PlayAndLeadOn().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }

    protected abstract Task PlayAndLeadOn();

    protected override void OnDestroyed()
    {
        _life.Cancel();
        base.OnDestroyed();
    }
}
