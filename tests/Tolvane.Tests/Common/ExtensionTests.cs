/*
 * Checks layout helpers on a real scene node and the choice between tablet and phone. The
 * constructor puts one box into a scene of the run's stage, the tests change that box or the
 * screen, and Dispose ends the run.
 */
using System.Numerics;
using Engine.Hosting;
using Engine.Scene;
using Tolvane.Common;
using Tolvane.Common.Extensions;
using Tolvane.Common.Platform;

namespace Tolvane.Tests.Common;

public sealed class ExtensionTests : IDisposable
{
    private readonly GameRun _run = new();
    private readonly Node _node;

    public ExtensionTests() => _node = new Node("Box", _run.Host.Stage.AddScene("Boxes").Node);

    [Theory]
    [InlineData(RectAlignment.TopLeft, 0, 1)]
    [InlineData(RectAlignment.MiddleCenter, 0.5, 0.5)]
    [InlineData(RectAlignment.BottomRight, 1, 0)]
    public void An_aligned_box_lies_inside_its_parent(RectAlignment alignment, float x, float y)
    {
        _node.Rect.SetAlignment(alignment);
        // Anchor and pivot share one point, with y pointing up, so top left is (0, 1).
        Assert.Equal((new Vector2(x, y), new Vector2(x, y)), (_node.Rect.AnchorMax, _node.Rect.Pivot));
        Assert.True(_node.Rect.IsFullyVisibleInRect(_node.Parent!.Rect));

        _node.Rect.AnchoredPosition = new Vector2(-5000, 0);
        Assert.False(_node.Rect.IsVisibleFrom());
    }

    [Fact]
    public void Another_pivot_leaves_a_turned_and_stretched_box_in_place()
    {
        // Turn and scale must enter the shift that makes up for the new pivot, or the centre would
        // move.
        _node.Rect.AnchorMax = Vector2.One;
        (_node.Rect.RotationZ, _node.Rect.Scale) = (30, 2);
        var before = _node.Rect.WorldCentre;
        _node.Rect.SetPivotWithoutChangingPosition(new Vector2(0, 1));
        Assert.True(Vector3.Distance(before, _node.Rect.WorldCentre) < 0.01f);
    }

    [Theory]
    [InlineData(2048, 1536, 264, EnumDeviceType.Tablet)]
    [InlineData(2400, 1080, 100, EnumDeviceType.Phone)]
    [InlineData(1200, 800, 400, EnumDeviceType.Phone)]
    public void A_tablet_is_large_and_not_narrow(float width, float height, float dotsPerInch, EnumDeviceType expected)
    {
        // The first screen measures about 9.7 inches across at 4:3. The second is larger but too
        // narrow at 20:9, and the third is only 3.6 inches.
        _run.Host.Stage.PixelSize = new Vector2(width, height);
        _run.Host.Desktop = new NoDesktop { DotsPerInch = dotsPerInch };
        Assert.Equal(expected, TabletUtils.GetDeviceType());
    }

    public void Dispose() => _run.Dispose();
}
