using System.Numerics;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;
using Numora.Landscapes;
using Numora.Look.Painters;

namespace Numora.Look.Widgets;

/// <summary>
/// A chapter's landscape behind a screen. It covers its node whatever the window's shape, and fades in once it is
/// painted; until then the hour's sky stands there. When the window has changed, the picture is painted anew for it.
/// </summary>
internal sealed class Backdrop : Component, IPaintedAhead
{
    private const float FadeSeconds = 0.3f;
    private const float RestSeconds = 0.25f;

    /// <summary>Sides are painted in steps, so that not every width asks for a picture of its own.</summary>
    private const int SideStep = 242;

    private Chapter? _chapter;
    private bool _soft;
    private LandscapeOrder? _order;
    private Section _shown;
    private Node? _behind;
    private Vector2 _window;
    private float _windowAge;

    /// <summary>False while only the sky stands there.</summary>
    public bool IsPainted { get; private set; }

    /// <param name="soft">Blurred and veiled, under a board or a list.</param>
    public static Backdrop Make(Node background, int chapter, bool soft = false) => Make(background, Theme.Chapter(chapter), soft);

    /// <param name="chapter">Null where only the screen's data will tell it.</param>
    public static Backdrop Make(Node background, Chapter? chapter = null, bool soft = false)
    {
        var node = Node.Filling("Landscape", background);
        return node.Add<Backdrop>(backdrop => (backdrop._chapter, backdrop._soft) = (chapter, soft));
    }

    /// <summary>The same picture once more, for what is to look like a part of it.</summary>
    public void CopyTo(Node background) => Make(background, _chapter, _soft);

    public void Show(int chapter, bool soft = false, float fadeSeconds = FadeSeconds) =>
        Show(Theme.Chapter(chapter), soft, fadeSeconds);

    /// <summary>Changes to another place; the one before stays until the new picture covers it.</summary>
    public void Show(Chapter chapter, bool soft = false, float fadeSeconds = FadeSeconds)
    {
        (_chapter, _soft) = (chapter, soft);
        if (IsActiveAndEnabled)
            Request(fadeSeconds);
    }

    /// <summary>Has a place painted that will soon fill the whole canvas of a screen.</summary>
    public static void PaintAhead(int chapter, bool soft = false) =>
        _ = Theme.Current.Landscapes.Find(Order(Theme.Chapter(chapter), soft, GameHost.Require().Stage.Size));

    /// <summary>Has a place painted that will be shown soon.</summary>
    public void Prepare(int chapter, bool soft = false) => Prepare(Theme.Chapter(chapter), soft);

    /// <inheritdoc cref="Prepare(int, bool)"/>
    public void Prepare(Chapter place, bool soft = false) =>
        _ = Theme.Current.Landscapes.Find(Order(place, soft, Node.Rect.Size));

    Task IPaintedAhead.PaintAhead() => _chapter == null
        ? Task.CompletedTask
        : Theme.Current.Landscapes.Find(Order(_chapter, _soft, Node.Rect.Size)).ContinueWith(_ => { }, TaskScheduler.Default);

    protected override void OnEnabled() => Request(FadeSeconds);

    protected override double NextUpdate => _windowAge < 2 * RestSeconds ? base.NextUpdate : double.PositiveInfinity;

    protected override void OnUpdate()
    {
        var stage = GameHost.Require().Stage;
        _windowAge = stage.PixelSize == _window ? _windowAge + GameHost.Require().Clock.UnscaledDelta : 0;
        _window = stage.PixelSize;
        if (_windowAge is > RestSeconds and < 2 * RestSeconds)
            Request(FadeSeconds);
    }

    private async void Request(float fadeSeconds)
    {
        if (_chapter == null)
            return;
        var order = Order(_chapter, _soft, Node.Rect.Size);
        if (_order == order)
            return;

        _order = order;
        var painting = Theme.Current.Landscapes.Find(order);
        if (!painting.IsCompleted && _behind == null)
            ShowSky(order);
        // Fading from one shape of the window to the other would draw everything again and again, and look no better.
        var fade = (painting.IsCompleted && !IsPainted) || order.Section != _shown ? 0 : fadeSeconds;
        try
        {
            var picture = await painting;
            if (_order != order || !this.Alive())
                return;
            _shown = order.Section;
            Cover(picture, fade);
        }
        catch (Exception exception)
        {
            GameHost.Report(exception, this);
        }
    }

    private static LandscapeOrder Order(Chapter place, bool soft, Vector2 room)
    {
        var stage = GameHost.Require().Stage;
        var (cover, section) = LandscapeView.Fit(room);
        // Only what fills the whole canvas also fills the sides of the window.
        var width = room.X >= stage.Size.X - 1 ? room.X + 2 * stage.Sides : room.X;
        var steps = (int)MathF.Ceiling((width / cover - Scenery.Width) / 2 / SideStep);
        return new LandscapeOrder(place, soft, steps * SideStep, cover * stage.PixelScale, section);
    }

    private void Cover(LandscapePicture picture, float seconds)
    {
        var former = _behind;
        _behind = new Node("Picture", Node);
        _behind.Rect.Fill();
        var view = _behind.Add(new LandscapeView { Picture = picture });
        IsPainted = true;
        if (seconds <= 0 || !IsActiveAndEnabled)
        {
            former?.Destroy();
            return;
        }

        view.Alpha = 0;
        Tween.Alpha(view, 1, seconds).OnComplete(() => former?.Destroy());
    }

    private void ShowSky(LandscapeOrder order)
    {
        var (place, palette) = (order.Chapter, Theme.Style.Landscape);
        _behind = new Node("Sky", Node);
        _behind.Rect.Fill();
        var horizon = new HorizonPart(palette.Hours[place.Hour], palette.Lands[place.Land], order.Section);
        _behind.Add(new WideLight { Light = horizon, FillsSides = true, RaycastTarget = false });
    }
}
