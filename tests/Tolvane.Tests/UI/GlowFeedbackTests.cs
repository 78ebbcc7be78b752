/*
 * Tests the glow feedback through a FeedbackPlayer, with the player and a Glow on the same node. A
 * test plays the step, moves game time on and reads the values from the Glow. Only colour and
 * distance are enabled, so strength serves as the value that must not change.
 */
using Engine.Drawing.Effects;
using Engine.Motion.Feedbacks;
using SkiaSharp;
using Tolvane.UI.Feedbacks;

namespace Tolvane.Tests.UI;

public sealed class GlowFeedbackTests : IDisposable
{
    private readonly GameRun _run = new();
    private readonly Glow _glow;
    private readonly FeedbackPlayer _player;
    /// <summary>
    /// A duration of one second makes elapsed time equal to progress. The distance range of 0 to
    /// 128 is not set here and comes from the step's defaults.
    /// </summary>
    private readonly UIFXGlowFilterFeedback _step = new() { Duration = 1, ColorEnabled = true, ColorStart = SKColors.Black };

    public GlowFeedbackTests()
    {
        var node = _run.Host.Stage.AddScene("Glowing").Node;
        _glow = node.Add<Glow>();
        _player = node.Add<FeedbackPlayer>().With(_step);
        _step.MaxDistance.Enabled = true;
    }

    [Theory]
    [InlineData(FeedbackDirection.TopToBottom, 0, 128)]
    [InlineData(FeedbackDirection.BottomToTop, 128, 0)]
    public void Enabled_values_run_along_their_range_and_can_be_put_back(FeedbackDirection direction, float first, float last)
    {
        var (strength, distance) = (_glow.Strength, _glow.MaxDistance);
        _player.Direction = direction;

        _player.Play();
        Assert.Equal(first, _glow.MaxDistance);
        _run.Advance(0.5);
        // Halfway, both directions meet at a distance of 64. Red has climbed from 0 to 128, half
        // of 255 rounded.
        Assert.Equal((64f, 128), (MathF.Round(_glow.MaxDistance), _glow.Colour.Red));
        // 1.1 seconds have now passed, beyond the duration, so the end value must hold without
        // running past it.
        _run.Advance(0.6);
        Assert.Equal((last, strength), (_glow.MaxDistance, _glow.Strength));

        _player.RestoreInitialValues();
        Assert.Equal((distance, SKColors.White), (_glow.MaxDistance, _glow.Colour));
    }

    /// <summary>
    /// The first play waits 0.25 of the 0.75 seconds and so stands halfway, at 64. If additive
    /// plays are off, the second is ignored and the first reaches 128 half a second later. If they
    /// are on, the value starts again at 0 and is at 64 by then.
    /// </summary>
    [Theory]
    [InlineData(false, 64, 128)]
    [InlineData(true, 0, 64)]
    public void A_second_play_disturbs_the_first_only_if_allowed(bool isAdditive, float atOnce, float halfASecondLater)
    {
        _step.AllowAdditivePlays = isAdditive;
        _player.InitialDelay = 0.25f;
        _player.Play();
        _run.Advance(0.75);
        _player.InitialDelay = 0;
        _player.Play();
        Assert.Equal(atOnce, MathF.Round(_glow.MaxDistance));
        _run.Advance(0.5);
        Assert.Equal(halfASecondLater, MathF.Round(_glow.MaxDistance));
    }

    public void Dispose() => _run.Dispose();
}
