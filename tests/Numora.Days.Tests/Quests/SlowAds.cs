using Tolvane.Contracts;

namespace Numora.Tests.Quests;

/// <summary>A video that runs until the test ends it.</summary>
internal sealed class SlowAds : AdsManager
{
    public TaskCompletionSource<bool> End { get; } = new();

    public override bool CanShowRvAd(bool skipCommonRuntimes) => true;

    public override Task<bool> ShowRewardedVideo() => End.Task;
}
