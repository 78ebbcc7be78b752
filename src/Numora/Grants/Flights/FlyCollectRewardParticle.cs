/*
 * Carries one small reward to its counter: Initialize aims the player's motion, SetDelay may put
 * it off, and PlayAnimation starts it. On landing it tells of the arrival, calls back and destroys
 * its node, so each one flies once.
 */
using System.Numerics;
using Engine.Motion.Feedbacks;
using Engine.Scene;

namespace Numora.Grants.Flights;

/// <summary>One of many small rewards: bursts out of its start, then flies to the counter.</summary>
internal sealed class FlyCollectRewardParticle : Component
{
    private const float BurstRadius = 100;

    public required FeedbackPlayer Player { get; init; }

    public bool IsCoin { get; init; }

    public FlyCollectRewardParticle Initialize(Vector3 startPosition, Vector3 endPosition)
    {
        RewardFlight.Aim(Player, startPosition, endPosition, BurstRadius);
        return this;
    }

    public FlyCollectRewardParticle SetDelay(float seconds)
    {
        Player.InitialDelay = seconds;
        return this;
    }

    public void PlayAnimation(Action? onComplete = null)
    {
        // Otherwise a repeated call would tell of the arrival twice.
        Player.RemoveCompletionListeners();
        Player.Completed += () =>
        {
            Arrival.Tell(IsCoin);
            onComplete?.Invoke();
            Node.Destroy();
        };
        Player.Play();
    }

    public void SkipToEnd()
    {
        // The player goes with the node after landing.
        if (Player.Alive())
            Player.SkipToEnd();
    }
}
