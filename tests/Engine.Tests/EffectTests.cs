/*
 * Checks a picture effect by its pixels and a particle burst by its count and its drawings, frame
 * by frame on a host without a window. Both tests use one node of 200 by 200 whose middle lies 500
 * below the top.
 */
using Engine.Drawing;
using Engine.Drawing.Effects;
using Engine.Drawing.Particles;
using Engine.Hosting;
using Engine.Scene;
using SkiaSharp;

namespace Engine.Tests;

public sealed class EffectTests : IDisposable
{
    private readonly GameHost _host = new(new HostOptions { Headless = true });
    private readonly Node _node;

    public EffectTests()
    {
        _node = new Node("Box", _host.Stage.AddScene("Test").Node);
        _node.Rect.Top(0, 500, 200, 200);
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void An_effect_changes_the_picture_only_while_it_is_on()
    {
        _node.Add<Image>(image => image.Colour = SKColors.Red);
        // At an angle of 0 the cut runs level through the middle and leaves the upper half.
        var cut = _node.Add<DiagonalCut>(effect => effect.Angle = 0);
        Assert.Equal((SKColors.Red, SKColors.Black), Look());

        cut.Inverted = true;
        Assert.Equal((SKColors.Black, SKColors.Red), Look());

        cut.Enabled = false;
        Assert.Equal((SKColors.Red, SKColors.Red), Look());
    }

    [Fact]
    public void A_burst_flies_for_its_life_and_then_costs_nothing()
    {
        var emitter = _node.Add<ParticleEmitter>(particles => (particles.Burst, particles.Life, particles.Duration) = (12, 0.5f, 0.1f));
        _host.Step(0.1);
        emitter.Play();
        // All twelve are there as soon as Play returns, before another frame runs.
        Assert.Equal(12, emitter.Count);

        // These 0.8 s outlast the 0.1 s of the burst and the 0.5 s of a particle's life. The frame
        // after them must draw nothing.
        for (var i = 0; i < 8; i++)
            _host.Step(0.1);
        var drawn = _host.Renderer.DrawCount;
        _host.Step(0.1);

        Assert.False(emitter.IsPlaying);
        Assert.Equal(drawn, _host.Renderer.DrawCount);
    }

    /// <summary>The upper and the lower half.</summary>
    private (SKColor Upper, SKColor Lower) Look()
    {
        _host.Step(0.02);
        using var picture = _host.Renderer.Capture();
        using var bitmap = SKBitmap.FromImage(picture);
        // The node covers 400 to 600 from the top, so 450 and 550 lie in the middle of its halves.
        return (bitmap.GetPixel(589, 450), bitmap.GetPixel(589, 550));
    }
}
