/*
 * Checks how the canvas and the rects on it follow the window from tall to wide and back. Each
 * test sets the stage's PixelSize and expects rects with a second place, given by Wide or
 * WideRight, to stand there at once, with no frame stepped. WhereIs turns a rect's world corners
 * into text, so that whole places can be compared as strings.
 */
using System.Numerics;
using Engine.Hosting;
using Engine.Hosting.Headless;
using Engine.Scene;

namespace Engine.Tests;

public sealed class WideWindowTests : IDisposable
{
    private static readonly Vector2 Tall = new(1179, 2556);
    private static readonly Vector2 Wide = new(1600, 1000);

    private readonly RecordedErrors _errors = new();
    private readonly GameHost _host;
    private readonly Node _scene;

    public WideWindowTests()
    {
        _host = new GameHost(new HostOptions { Headless = true, Errors = _errors });
        _host.Stage.WideReference = new Vector2(1728, 1440);
        _scene = _host.Stage.AddScene("Test").Node;
    }

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Wide starts where the width is 1.2 times the height, which is the shape of 1728 by 1440:
    /// 1200x1000 is wide, 1190x1000 is not. The canvas height is 2556 when tall and 1440 when wide,
    /// and its width follows the window up to a limit. At 4000x1000 the full width would be 1440 *
    /// 4 = 5760, of which 3442 are canvas and 1159 are left on each side.
    /// </summary>
    [Theory]
    [InlineData(1179, 2556, false, 1179, 2556, 0)]
    [InlineData(1190, 1000, false, 1922, 2556, 560)]
    [InlineData(1200, 1000, true, 1728, 1440, 0)]
    [InlineData(1600, 1000, true, 2304, 1440, 0)]
    [InlineData(4000, 1000, true, 3442, 1440, 1159)]
    public void The_canvas_follows_the_window(float width, float height, bool isWide, float canvasWidth, float canvasHeight, float sides)
    {
        _host.Stage.PixelSize = new Vector2(width, height);

        Assert.Equal(isWide, _host.Stage.IsWide);
        Assert.Equal((canvasWidth, canvasHeight, sides), (MathF.Round(_host.Stage.Size.X), _host.Stage.Size.Y, MathF.Round(_host.Stage.Sides)));
    }

    /// <summary>Each part is looked at tall, wide, and tall again; in between it is moved by 10 and grows by 20.</summary>
    [Fact]
    public void A_second_place_bears_all_that_happens_to_the_first()
    {
        var right = Part().Top(0, 100, 50, 50).WideRight(-52, 84);
        var strip = Part().TopStrip(200, 300).Wide((rect, frame) => rect.Bottom(0, 40, frame, 60));
        var half = Part().Top(0, 300, 80, 80).Wide((rect, _) => rect.Scale = 0.5f);
        Rect2D[] parts = [right, strip, half];
        var first = Array.ConvertAll(parts, WhereIs);

        _host.Stage.PixelSize = Wide;
        // The wide canvas is 2304x1440 and the frame handed to Wide is 2184, so 60 stay free on
        // each side. The first part stands 52 inside the frame's right edge: 2304 - 60 - 52 =
        // 2192, and 1440 - 84 = 1356.
        Assert.Equal(["2192,1356 50x50", "1152,40 2184x60", "1152,1140 40x40"], parts.Select(WhereIs));

        right.AnchoredPosition += new Vector2(10, 0);
        strip.SizeDelta += new Vector2(0, 20);
        half.Position += new Vector3(10, 0, 0);
        // The strip grows downwards: its top edge stays at 70, so its centre sinks from 40 to 30.
        Assert.Equal(["2202,1356 50x50", "1152,30 2184x80", "1162,1140 40x40"], parts.Select(WhereIs));

        // Placing a part anew while wide brings it back to its wide place: the shift of 10 is
        // gone, and the 7 does not show.
        right.Top(7, 100, 50, 50);
        Assert.Equal("2192,1356 50x50", WhereIs(right));

        _host.Stage.PixelSize = Tall;
        right.Top(0, 100, 50, 50);
        strip.TopStrip(200, 300);
        // This part is not placed anew, only moved back, so the comparison holds only if the shift
        // made while wide reached its tall place too.
        half.AnchoredPosition -= new Vector2(10, 0);
        Assert.Equal(first, parts.Select(WhereIs));
    }

    [Fact]
    public void Trees_that_hung_nowhere_and_followers_learn_of_the_window()
    {
        var seen = new List<bool>();
        var card = new Node("Card", _scene);
        card.Rect.Top(0, 300, 400, 400);
        var button = new Node("Button", card);
        button.Rect.Top(0, 100, 50, 50).Wide(20, 200);
        button.Add(new ShapeFollower { Follow = stage => seen.Add(stage.IsWide) });
        Assert.Equal("589,2356 50x50", WhereIs(button.Rect));

        // The card hangs nowhere while the window changes, so it must catch up on its return. The
        // follower is to hear of it exactly once.
        card.SetParent(null);
        _host.Stage.PixelSize = Wide;
        card.SetParent(_scene);

        Assert.Equal("1172,1140 50x50", WhereIs(button.Rect));
        Assert.Equal([false, true], seen);

        // Under another parent it flies by that parent's measures.
        button.SetParent(_scene, keepWorld: true);
        Assert.Equal("1172,1140 50x50", WhereIs(button.Rect));
        Assert.Empty(_errors.Reports);
    }

    private Rect2D Part() => new Node("Part", _scene).Rect;

    private static string WhereIs(Rect2D rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        var (centre, size) = (rect.WorldCentre, corners[2] - corners[0]);
        // The added hundredth keeps a float just under a whole number, such as 2191.999, from
        // being floored to 2191. A true half still goes down: 589.5 is written as 589.
        return FormattableString.Invariant($"{MathF.Floor(centre.X + 0.01f)},{MathF.Floor(centre.Y + 0.01f)} {MathF.Round(size.X)}x{MathF.Round(size.Y)}");
    }
}
