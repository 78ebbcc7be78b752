using System.Collections;
using System.Numerics;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Engine.Timing;
using Tolvane.Core;
using Tolvane.Grants;
using Tolvane.Items;
using Tolvane.Localisation;
using Tolvane.UI.Widgets;

namespace Numora.Grants.Flights;

/// <summary>Granted coins pour into the counter, which begins to count when the first ones arrive.</summary>
internal sealed class CoinFlyCollectAnimation : ItemAnim
{
    private const int ParticleCount = 10;
    private const float Interval = 0.08f;
    private const float CounterDelay = 0.8f;
    private const float AmountDelay = 1;
    private const float FadeSeconds = 0.15f;

    public required Template<FlyCollectRewardParticle> Particle { get; init; }

    /// <summary>Below the amount, which stays in sight.</summary>
    public required Node Air { get; init; }

    public required VelkoText RewardCountText { get; init; }

    /// <summary>Pops the amount.</summary>
    public required FeedbackPlayer RewardCountTextAnim { get; init; }

    public override float AnimDuration => 1.2f;

    public override Task Initialize(InventoryGrantItem grantItem)
    {
        RewardCountText.Text = $"+{grantItem.Quantity}";
        return base.Initialize(grantItem);
    }

    /// <summary>Nobody is told of the end: the popup waits for <see cref="AnimDuration"/>.</summary>
    public override void Animate(Vector3 from, Vector3 to, Action? onComplete)
    {
        var group = Node.GetOrAdd<CanvasGroup>();
        group.Alpha = 0;
        Tween.Alpha(group, 1, FadeSeconds);
        StartRoutine(Pour(from, to));
        StartRoutine(StartCounters());
        RewardCountTextAnim.InitialDelay = AmountDelay;
        RewardCountTextAnim.Play();
    }

    private IEnumerator Pour(Vector3 from, Vector3 to)
    {
        // When the window changes its size the counter goes elsewhere.
        var stage = GameHost.Require().Stage;
        var size = stage.Size;
        for (var i = 0; i < ParticleCount && stage.Size == size; i++)
        {
            Particle.Create(Air).Initialize(from, to).PlayAnimation();
            yield return Wait.Seconds(Interval);
        }
    }

    private static IEnumerator StartCounters()
    {
        yield return Wait.Seconds(CounterDelay);
        DependencyProvider.Get<SignalBus>().Fire(new AnimationCurrencyElementTickerSignal());
    }
}
