using System.Numerics;
using Engine.Drawing;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Tolvane.Localisation;

namespace Numora.Grants.Flights;

/// <summary>One coin, drop or bundle of stars on its way from the board to a counter.</summary>
internal sealed class GameplayFlyingReward : Component
{
    private const float BurstRadius = 320;

    public required FeedbackPlayer Player { get; init; }

    public required Image Image { get; init; }

    public bool ShouldDestroy { get; init; } = true;

    public bool IsCoin { get; init; }

    public VelkoText? CountText { get; init; }

    /// <param name="startPosition">Place on the stage.</param>
    /// <param name="endPosition">Place on the stage.</param>
    /// <param name="useRandomPosition">Bursts out of the start first.</param>
    public void Initialize(Vector3 startPosition, Vector3 endPosition, bool useRandomPosition)
    {
        RewardFlight.KeepInside(Player, startPosition.X);
        RewardFlight.Aim(Player, startPosition, endPosition, useRandomPosition ? BurstRadius : 0);
    }

    public void PlayAnimation(Action? onComplete = null)
    {
        Player.RemoveCompletionListeners();
        Player.Completed += () =>
        {
            onComplete?.Invoke();
            if (ShouldDestroy)
                Node.Destroy();
            Arrival.Tell(IsCoin);
        };
        Player.Play();
    }

    public void SkipToEnd()
    {
        if (Player.Alive())
            Player.SkipToEnd();
    }

    public void SetText(string text)
    {
        if (CountText != null)
            CountText.Text = text;
    }
}
