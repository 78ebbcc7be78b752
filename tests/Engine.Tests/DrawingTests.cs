/*
 * Draws small stages without a window and checks single pixels, the number of drawings and the
 * area that changed. Each test builds its nodes below one scene, mostly with Box, and calls Draw,
 * which runs one frame and copies its picture. How many times Draw is called therefore matters:
 * some tests are about what the very next frame shows. In the stage's first size the middle column
 * is pixel 589, and the background is black. The longest test compares partial drawing with whole
 * drawing after random changes.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Hosting.Headless;
using Engine.Scene;
using SkiaSharp;

namespace Engine.Tests;

public sealed class DrawingTests : IDisposable
{
    private readonly GameHost _host = new(new HostOptions { Headless = true });
    private readonly Node _scene;

    public DrawingTests() => _scene = _host.Stage.AddScene("Test").Node;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Later_canvases_cover_earlier_ones_and_groups_fade_what_is_below_them()
    {
        var overlay = Box("Overlay", SKColors.Blue, 0, 100, 200, 200);
        // The overlay is made before the red box and would lie below it; only its canvas order
        // lifts it above.
        overlay.Add<Canvas>(canvas => canvas.SortingOrder = 5);
        Box("Red", SKColors.Red, 0, 100, 200, 200);
        var faded = Box("Faded", SKColors.White, 0, 500, 200, 200);
        faded.Add<CanvasGroup>(group => group.Alpha = 0.5f);

        var picture = Draw();

        Assert.Equal(SKColors.Blue, picture.GetPixel(589, 100));
        // White at half strength over black gives 255 / 2, about 128 in each channel; the last
        // argument allows 2 either way.
        Assert.Equal(128, picture.GetPixel(589, 500).Red, 2d);
        Assert.Equal(SKColors.Black, picture.GetPixel(589, 900));
    }

    [Fact]
    public void Only_what_changed_is_drawn_again()
    {
        Box("Ground", SKColors.Gray, 0, 1278, 1179, 2556);
        var moving = Box("Moving", SKColors.Red, 0, 300, 100, 100);
        // Brings everything onto the picture first, so that the count below tells of later frames
        // only.
        Draw();
        var count = _host.Renderer.DrawCount;

        // A frame in which nothing has changed must not draw at all.
        _host.Step(0.02);
        Assert.Equal(count, _host.Renderer.DrawCount);

        moving.Rect.AnchoredPosition += new Vector2(50, 0);
        var picture = Draw();

        var area = _host.Renderer.ChangedArea;
        // The box is 100 wide and moves by 50, so its old and its new place together are 150 wide
        // and 100 high. Up to 6 pixels more are allowed at the edges.
        Assert.InRange(area.Width, 150, 156);
        Assert.InRange(area.Height, 100, 106);
        // Pixel 545 lies about 44 left of the middle, where only the old place reached, so the
        // ground must show again. Pixel 685 lies about 96 to the right, where only the new place
        // reaches.
        Assert.Equal(SKColors.Gray, picture.GetPixel(545, 300));
        Assert.Equal(SKColors.Red, picture.GetPixel(685, 300));
    }

    [Fact]
    public void The_picture_before_stays_for_a_frame_while_much_that_is_new_is_made()
    {
        var former = Box("Former", SKColors.Blue, 0, 300, 100, 100);
        Draw();

        var ground = Node.Filling("Ground", _scene);
        // Puts the ground behind the blue box, which can then be seen in both frames.
        ground.SetFirst();
        ground.Add<Image>().Sprite = Sprite.Painted("Ground", new Vector2(10, 10), (canvas, _) => canvas.Clear(SKColors.Red));
        var waiting = Draw();
        // The ground's picture is not ready in this frame, so its place is still black, but the
        // older box must not vanish meanwhile.
        Assert.Equal((SKColors.Black, SKColors.Blue), (waiting.GetPixel(589, 1278), waiting.GetPixel(589, 300)));

        // The blue box would cover the second pixel; without it both show the ground.
        former.Destroy();
        var picture = Draw();
        Assert.Equal((SKColors.Red, SKColors.Red), (picture.GetPixel(589, 1278), picture.GetPixel(589, 300)));
    }

    [Fact]
    public void A_window_of_another_size_is_never_seen_empty()
    {
        Node.Filling("Ground", _scene).Add<Image>().Sprite = Sprite.Painted("Ground", new Vector2(10, 10), (canvas, _) => canvas.Clear(SKColors.Red));
        Draw();

        _host.Stage.PixelSize = new Vector2(900, 1950);

        // The ground needs a picture of another size now, yet the first frame after the change
        // must already be red in the middle.
        Assert.Equal(SKColors.Red, Draw().GetPixel(450, 975));
    }

    [Fact]
    public void A_tree_finds_its_pictures_made_when_it_comes_on_the_stage()
    {
        var painted = 0;
        var tree = Node.Filling("Coming");
        tree.Add<Image>().Sprite = Sprite.Painted("Ground", new Vector2(10, 10), (canvas, _) =>
        {
            painted++;
            canvas.Clear(SKColors.Red);
        });

        // The tree has no parent yet, so the stage it will come to is passed along.
        var ahead = _host.Renderer.MakeAhead(tree, _host.Stage);
        // No frame is run while waiting: the work must get done without one. The limit turns a
        // standstill into a failed test.
        Assert.True(SpinWait.SpinUntil(() => ahead.IsCompleted, TimeSpan.FromSeconds(10)));
        Assert.Equal(1, painted);

        tree.SetParent(_scene);
        Assert.Equal(SKColors.Red, Draw().GetPixel(589, 1278));
        // The count is still 1, so the frame used the picture made ahead and did not paint it
        // again.
        Assert.Equal(1, painted);
    }

    /// <summary>Changes of every kind leave the very picture that a fresh drawing of the same stage makes.</summary>
    [Fact]
    public void Partial_drawing_never_differs_from_a_whole_one()
    {
        _host.Stage.PixelSize = new Vector2(393, 852);
        // The fixed seed gives the same changes on each run, so a step that fails can be repeated.
        var random = new Random(7);
        // Each box lies 20 further right and 50 lower than the one before. At 300 by 260 they
        // overlap, so a change to one uncovers or covers others.
        var boxes = Enumerable.Range(0, 30).Select(i => Box($"{i}", RandomColour(random), i * 20 - 300, 400 + i * 50, 300, 260)).ToList();
        for (var step = 0; step < 80; step++)
        {
            Change(boxes[random.Next(boxes.Count)], random);
            var partial = Draw();
            // Disposing of the renderer drops what it has kept, and the next frame has to draw
            // everything. The request is needed because nothing on the stage has changed since the
            // frame before.
            _host.Renderer.Dispose();
            _host.RequestDraw();
            Assert.True(partial.GetPixelSpan().SequenceEqual(Draw().GetPixelSpan()), $"step {step}");
        }
    }

    [Fact]
    public void What_is_added_or_taken_away_shows_in_the_next_frame()
    {
        Draw();
        // The image sits on the scene's own node and so reaches the corner of the picture; without
        // a colour it is white.
        var image = _scene.Add<Image>();
        Assert.Equal(SKColors.White, Draw().GetPixel(5, 5));

        image.Destroy();
        Assert.Equal(SKColors.Black, Draw().GetPixel(5, 5));
    }

    [Fact]
    public void Masks_cut_holes_and_let_go_of_what_may_leave()
    {
        var frame = new Node("Frame", _scene);
        frame.Rect.Top(0, 300, 200, 200);
        // An endless radius makes the square of 200 a circle with a radius of 100.
        var mask = frame.Add<RectMask>(rect => rect.Radius = float.PositiveInfinity);
        var inside = new Node("Inside", frame);
        inside.Rect.Centre(0, 0, 400, 400);
        var image = inside.Add<Image>(box => box.Colour = SKColors.Red);
        Assert.Equal([SKColors.Red, SKColors.Black, SKColors.Black], Look());

        mask.Inverted = true;
        Assert.Equal([SKColors.Black, SKColors.Red, SKColors.Red], Look());

        mask.Inverted = false;
        // The picture is 400 wide and now ignores the mask around it, so all three points are red.
        image.Maskable = false;
        Assert.Equal([SKColors.Red, SKColors.Red, SKColors.Red], Look());

        // The middle, a corner of the circle's square, and beside it.
        SKColor[] Look()
        {
            var picture = Draw();
            // The second point is 94 left of and 94 above the middle: inside the square, but about
            // 133 away and so outside the circle. The third is 169 to the left, outside the mask
            // but still inside the picture.
            return [picture.GetPixel(589, 300), picture.GetPixel(495, 206), picture.GetPixel(420, 300)];
        }
    }

    [Fact]
    public void In_a_wide_window_backgrounds_fill_the_sides_and_what_moves_is_not_cut()
    {
        _host.Stage.PixelSize = new Vector2(1600, 900);
        var ground = new Node("Ground", _scene);
        ground.Rect.Fill();
        ground.Add<Image>(image => (image.Colour, image.CoversSides) = (SKColors.Blue, true));
        var moving = new Node("Moving", _scene);
        // Half the stage's width to the left of its middle is its left edge, so the box lies half
        // on the stage and half beside it.
        moving.Rect.Centre(-_host.Stage.Size.X / 2, 0, 200, 200);
        moving.Add<Image>(image => image.Colour = SKColors.Red);
        // The pixel column at which the stage begins; what is left of it is the side of the
        // window.
        var edge = (int)_host.Stage.ToPixel(Vector2.Zero).X;

        var picture = Draw();

        Assert.InRange(_host.Stage.Size.X, 1917, 1920);
        Assert.Equal(SKColors.Blue, picture.GetPixel(0, 450));
        Assert.Equal(SKColors.Blue, picture.GetPixel(1599, 450));
        // Red on both sides of the edge shows that the box is not cut off there, though it does
        // not cover the sides itself.
        Assert.Equal((SKColors.Red, SKColors.Red), (picture.GetPixel(edge - 20, 450), picture.GetPixel(edge + 20, 450)));
    }

    [Fact]
    public void A_background_reaches_the_sides_also_below_a_mask_that_does()
    {
        _host.Stage.PixelSize = new Vector2(1600, 900);
        var hole = new Node("Hole", _scene);
        // The mask reaches 5000 past the left edge and stops 100 short of the right one.
        hole.Rect.Fill(left: -5000, right: 100);
        hole.Add(new RectMask { CoversSides = true });
        var ground = new Node("Ground", hole);
        // These distances undo those of the mask, so the ground has the bounds of the stage again.
        // On the left it must spread into the side through the mask; on the right the mask cuts
        // it.
        ground.Rect.Fill(left: 5000, right: -100);
        ground.Add<Image>(image => (image.Colour, image.CoversSides) = (SKColors.Blue, true));

        var picture = Draw();

        Assert.Equal(SKColors.Blue, picture.GetPixel(2, 450));
        Assert.NotEqual(SKColors.Blue, picture.GetPixel(1599, 450));
    }

    [Theory]
    [InlineData(200, 200)]
    [InlineData(3840, 2160)]
    public void Any_window_shows_a_picture_whatever_fails_on_it(int width, int height)
    {
        var errors = new RecordedErrors();
        _host.Errors = errors;
        _host.Stage.PixelSize = new Vector2(width, height);
        Box("Ground", SKColors.Red, 0, 1278, 4000, 4000);
        var broken = new Node("Broken", _scene).Add<Painting>(painting => painting.Painter = _ => throw new InvalidOperationException());
        // A scale of 0 leaves the node without any area, a second hard case besides the painter
        // that throws.
        new Node("Hidden", broken.Node).Rect.Scale = 0;
        for (var i = 0; i < 3; i++)
        {
            // Each move changes the picture, so the faulty painter gets another chance to throw.
            broken.Node.Rect.AnchoredPosition += Vector2.One;
            Draw();
        }

        Assert.Equal(SKColors.Red, Draw().GetPixel(width / 2, height / 2));
        // Several frames with the same fault make one report, not one for each frame.
        Assert.Single(errors.Reports);
    }

    [Theory]
    [InlineData("")]
    [InlineData("no drawing")]
    [InlineData("<svg><rect")]
    public void A_broken_drawing_is_told_from_a_good_one(string source) =>
        Assert.Throws<InvalidDataException>(() => SvgSprite.Parse(source, "broken"));

    /// <summary>
    /// Sets the alpha to full, so the random part only decides the colour.
    /// </summary>
    private static SKColor RandomColour(Random random) => new((uint)random.Next() | 0xFF000000);

    private static void Change(Node box, Random random)
    {
        switch (random.Next(7))
        {
            case 0:
                box.Rect.AnchoredPosition += new Vector2(random.Next(-90, 90), random.Next(-90, 90));
                break;
            case 1:
                box.SetLast();
                break;
            case 2:
                box.SetFirst();
                break;
            case 3:
                // A hidden box stays in the list and can be shown again by a later step.
                box.SetActive(!box.ActiveSelf);
                break;
            case 4:
                box.Get<Image>()!.Colour = RandomColour(random);
                break;
            case 5:
                // Gives 0, 0.5, 1, 1.5 or 2, so a box may also shrink to nothing and come back.
                box.Rect.Scale = random.Next(5) / 2f;
                break;
            case 6:
                box.Rect.SizeDelta = new Vector2(random.Next(100, 2500), random.Next(100, 2500));
                break;
        }
    }

    /// <summary>
    /// The x counts from the middle of the stage, the y from its top to the middle of the box: a y
    /// of 100 and a height of 200 cover 0 to 200.
    /// </summary>
    private Node Box(string name, SKColor colour, float x, float y, float width, float height)
    {
        var node = new Node(name, _scene);
        node.Rect.Top(x, y, width, height);
        node.Add<Image>(image => image.Colour = colour);
        return node;
    }

    private SKBitmap Draw()
    {
        _host.Step(0.02);
        using var picture = _host.Renderer.Capture();
        // The bitmap has pixels of its own, so it can be compared after the captured image is gone
        // and further frames are drawn.
        return SKBitmap.FromImage(picture);
    }
}
