namespace Tolvane.Ads.Requests;

/// <summary>One film for a reward.</summary>
internal interface IRvHandler : IDisposable
{
    /// <summary>Shows it; answers whether the reward is earned.</summary>
    Task<bool> RequestRvWithReward();
}
