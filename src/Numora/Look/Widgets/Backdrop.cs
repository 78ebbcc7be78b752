using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Numora.Landscapes;
using Numora.Look.Painters;

namespace Numora.Look.Widgets;

/// <summary>
/// A chapter's landscape behind a screen. It covers its node whatever the window's shape, and fades in once it is
/// painted; until then the hour's sky stands there.
/// </summary>
internal sealed class Backdrop : Component
{
    private const float FadeSeconds = 0.3f;

    private RectMask _frame = null!;
    private Image? _picture;

    /// <summary>What the next picture will cover and then replace.</summary>
    private Node? _behind;
    private int _wanted;
    private (Chapter Chapter, bool Soft)? _shown;

    /// <summary>False while only the sky stands there.</summary>
    public bool IsPainted => _picture != null;

    /// <param name="soft">Blurred and veiled, under a board or a list.</param>
    public static Backdrop Make(Node background, int chapter, bool soft = false) => Make(background, Theme.Chapter(chapter), soft);

    public static Backdrop Make(Node background, Chapter chapter, bool soft = false)
    {
        var node = new Node("Landscape", background);
        node.Rect.Fill();
        var frame = node.Add<RectMask>(mask => mask.Enabled = false);
        var backdrop = node.Add<Backdrop>(backdrop => backdrop._frame = frame);
        backdrop.Show(chapter, soft);
        return backdrop;
    }

    public void Show(int chapter, bool soft = false, float fadeSeconds = FadeSeconds) =>
        Show(Theme.Chapter(chapter), soft, fadeSeconds);

    /// <summary>Changes to another place; the one before stays until the new picture covers it.</summary>
    public async void Show(Chapter chapter, bool soft = false, float fadeSeconds = FadeSeconds)
    {
        if (_shown == (chapter, soft))
            return;

        _shown = (chapter, soft);
        var request = ++_wanted;
        var loading = Theme.Current.Landscapes.Find(chapter, soft);
        if (!loading.IsCompleted && _picture == null)
            ShowSky(chapter);
        var wasReady = loading.IsCompleted && _picture == null;
        try
        {
            var sprite = await loading;
            if (request == _wanted && this.Alive())
                Cover(sprite, wasReady ? 0 : fadeSeconds);
        }
        catch (Exception exception)
        {
            Engine.Hosting.GameHost.Report(exception, this);
        }
    }

    protected override void OnRectChanged() => Place();

    private void Cover(Sprite sprite, float seconds)
    {
        var former = _behind;
        _picture = new Node(sprite.Name, Node).Add<Image>(image =>
        {
            image.Sprite = sprite;
            image.RaycastTarget = false;
            image.CoversSides = true;
        });
        _behind = _picture.Node;
        Place();
        if (seconds <= 0 || !IsActiveAndEnabled)
        {
            former?.Destroy();
            return;
        }

        _picture.Alpha = 0;
        Tween.Alpha(_picture, 1, seconds).OnComplete(() => former?.Destroy());
    }

    private void ShowSky(Chapter chapter)
    {
        var sky = Theme.Style.Landscape.Hours[chapter.Hour].Sky;
        _behind = new Node("Sky", Node);
        _behind.Rect.Fill();
        Surfaces.On(_behind, new FlatPart(new(sky[1], sky[3]), 0)).CoversSides = true;
    }

    private void Place()
    {
        if (_picture == null)
            return;

        var room = Node.Rect.Size;
        var scale = Math.Max(room.X / Scenery.Width, room.Y / Scenery.Height);
        _picture.Node.Rect.Centre(0, 0, Scenery.Width * scale, Scenery.Height * scale);
        // Sliding screens must not show their pictures' margins; where there are none, the sides of the window may be filled.
        _frame.Enabled = room.X < Scenery.Width * scale - 1;
    }
}
