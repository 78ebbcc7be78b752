using System.Numerics;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;
using Engine.Widgets;
using Numora.Home;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.Boot;
using Tolvane.Localisation;
using Tolvane.Screens.Host;

namespace Numora.Boot;

/// <summary>
/// What the player sees until the first screen stands: the first landscape, the name of the game and how far the start
/// has come. Where the start fails, it offers a way on.
/// </summary>
internal sealed class SplashScreen : Component
{
    /// <summary>Over every screen; only what cannot wait lies above.</summary>
    private const int Layer = ImportantPopupSceneBehaviour.SortingOrder - 1;
    private const float GlideSeconds = 0.22f;
    private const float FadeSeconds = 0.2f;
    private const float WordmarkWidth = 900;

    /// <summary>Per cent a second, as fast as any start: nobody waits for the bar.</summary>
    private const float BarRate = 800;

    private const float ChipY = 1964;
    private const float BarY = 2068;
    private const float BarWidth = 800;
    private const float BarHeight = 76;

    private const float FailureTop = 1920;
    private const float FailureWidth = 900;
    private const float FailureHeight = 456;

    private const float WideChipY = 1074;
    private const float WideBarY = 1178;
    private const float WideFailureTop = 860;

    private Node _progress = null!;
    private CanvasGroup _group = null!;
    private Node _wordmark = null!;

    public LoadingBar LoadingBar { get; private set; } = null!;

    public static SplashScreen Make(Node scene)
    {
        var node = Node.Filling("Splash");
        node.Add<Canvas>(canvas => canvas.SortingOrder = Layer);
        var group = node.Add<CanvasGroup>();
        node.Add<InputBlocker>();
        Backdrop.Make(node, Places.Start);
        var wordmark = Surfaces.Art(node, "wordmark", 0, 640, WordmarkWidth, 330).Node;
        wordmark.Rect.Wide(0, HomeLayout.WideWordmarkY, HomeLayout.WideWordmarkWidth, HomeLayout.WideWordmarkHeight);
        var progress = Node.Filling("Progress", node);
        var splash = node.Add<SplashScreen>(splash => (splash._progress, splash._group, splash._wordmark) = (progress, group, wordmark));
        splash.LoadingBar = MakeBar(progress);
        node.SetParent(scene);
        return splash;
    }

    /// <summary>
    /// The name of the game goes where the first screen has it, so that it is never seen twice. That screen takes clicks from now
    /// on.
    /// </summary>
    /// <param name="y">Of its middle there.</param>
    /// <param name="width">It has there.</param>
    /// <param name="wide">Its middle in a wide window; there it has the place of the home screen otherwise.</param>
    public void Hide(float y, float width, Vector2? wide = null)
    {
        _group.BlocksRaycasts = false;
        var ease = Theme.Style.Motion.Ease.InOut;
        Tween.Alpha(_progress.Add<CanvasGroup>(), 0, GlideSeconds);
        if (!GameHost.Require().Stage.IsWide)
        {
            Tween.AnchoredY(_wordmark.Rect, -y, GlideSeconds, ease);
            Tween.Scale(_wordmark.Rect, width / WordmarkWidth, GlideSeconds, ease);
        }
        else if (wide is { } place)
        {
            var way = new Vector2(place.X, HomeLayout.WideWordmarkY - place.Y);
            Tween.Anchored(_wordmark.Rect, _wordmark.Rect.AnchoredPosition + way, GlideSeconds, ease);
            Tween.Scale(_wordmark.Rect, width / HomeLayout.WideWordmarkWidth, GlideSeconds, ease);
        }

        Tween.To(this, () => _group.Alpha, alpha => _group.Alpha = alpha, 0, FadeSeconds, delay: GlideSeconds - 0.1f)
            .OnComplete(() => Node.SetActive(false));
    }

    /// <summary>The start has failed: the bar makes way for a choice.</summary>
    public void ShowFailure(Action tryAgain, Action quit)
    {
        _progress.SetActive(false);
        var panel = Surfaces.Part(Node, Parts.Notice, 0, FailureTop + FailureHeight / 2, FailureWidth, FailureHeight)
            .Wide(0, WideFailureTop + FailureHeight / 2).Node;
        Surfaces.Art(panel, "mended-tile", -298, 140, 190);
        Texts.FromLeft(panel, "Something went wrong", Lettering.Display(50, Theme.Style.Colour.Porcelain), 275, 114, 580);
        Texts.FromLeft(panel, "Let’s try that once more.", Lettering.Text(42, Theme.Style.Tint.PlumOnLight), 275, 176, 580);
        var again = Buttons.Primary(panel, "Try again", -140, 334, 520, 144);
        again.IsDefault = true;
        again.DoOnClick += tryAgain;
        var leave = Buttons.Second(panel, "Quit", 272, 334, 256, 144);
        leave.Label().FontSize = Theme.Style.Type.Size.Button;
        leave.DoOnClick += quit;
    }

    private static LoadingBar MakeBar(Node parent)
    {
        var slider = Bars.Make(parent, Theme.Style.Progress.Gold, 0, BarY, BarWidth, BarHeight);
        slider.Node.Rect.Wide(0, WideBarY);
        return parent.Add(new LoadingBar
        {
            Slider = slider,
            ProgressText = MakeChip(parent, "Loading", ChipY),
            PercentageText = Texts.FromRight(slider.Node, "", Lettering.Count(40), 34, BarHeight / 2, 160).Raw(),
            RateOfChange = BarRate,
        });
    }

    private static VelkoText MakeChip(Node parent, string text, float y)
    {
        var chip = Surfaces.Part(parent, Parts.Chip, 0, y, BarWidth, BarHeight).Wide(0, WideChipY).Node;
        var label = Texts.Centred(chip, text, Lettering.Label(42, Theme.Style.Colour.Porcelain), 0, BarHeight / 2, BarWidth);
        chip.Add(new HugText { Label = label, Padding = 40 });
        return label;
    }
}
