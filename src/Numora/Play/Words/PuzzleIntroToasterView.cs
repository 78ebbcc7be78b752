using System.Globalization;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Input;
using Engine.Motion;
using Engine.Scene;
using Engine.Timing;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Localisation;

namespace Numora.Play.Words;

/// <summary>A card over a blurred picture of the board: a sentence, and a number that a sun climbs to.</summary>
internal sealed class PuzzleIntroToasterView : Component, IPointerClick
{
    public const float WholeNumberSize = 178;
    private const float DecimalSize = 140;
    private const float FadeInDuration = 0.5f;
    private const float DisplayDuration = 2.5f;
    private const float FadeOutDuration = 0.5f;
    private const float QuickFade = 0.2f;

    private SKImage? _blurredTexture;
    private Movement? _toasterAnimation;
    private TaskCompletionSource? _shown;

    public required VelkoText SentenceText { get; init; }

    public required VelkoText NumberText { get; init; }

    public required SunArc Sun { get; init; }

    public required CanvasGroup CanvasGroup { get; init; }

    public required RawImage BlurredBackground { get; init; }

    public bool WasDismissedByTap { get; private set; }

    /// <summary>Ends when it has faded out.</summary>
    /// <param name="message">The sentence, and the number with a sign of per cent in the next line.</param>
    public async Task ShowToaster(string message)
    {
        CanvasGroup.Alpha = 0;
        Node.SetActive(true);
        await Delay.Frame();
        if (!this.Alive())
            return;

        _shown = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        ShowBackground();
        Write(message);
        _toasterAnimation = new Sequence(this)
            .Chain(Tween.Alpha(CanvasGroup, 1, FadeInDuration))
            .Wait(DisplayDuration)
            .Chain(Tween.Alpha(CanvasGroup, 0, FadeOutDuration))
            .OnComplete(End);
        await _shown.Task;
    }

    public void OnPointerClick(PointerEvent e) => Leave();

    protected override void OnEnabled()
    {
        var host = GameHost.Require();
        host.Input.KeyHandlers.Add(OnKey);
        host.Stage.Resized += LeaveBackground;
    }

    protected override void OnDisabled()
    {
        if (GameHost.Current is not { } host)
            return;

        host.Input.KeyHandlers.Remove(OnKey);
        host.Stage.Resized -= LeaveBackground;
    }

    protected override void OnDestroyed() => End();

    /// <summary>Any key will do, Escape too: it must not leave the level.</summary>
    private bool OnKey(KeyPress press)
    {
        Leave();
        return true;
    }

    private void Leave()
    {
        if (WasDismissedByTap || _toasterAnimation is not { IsAlive: true } running)
            return;

        WasDismissedByTap = true;
        running.Stop();
        _toasterAnimation = Tween.Alpha(CanvasGroup, 0, QuickFade).OnComplete(End);
    }

    private void End()
    {
        _shown?.TrySetResult();
        BlurredBackground.Texture = null;
        _blurredTexture?.Dispose();
        _blurredTexture = null;
        Node.SetActive(false);
    }

    /// <summary>It shows a window of another size: the board itself is the better picture.</summary>
    private void LeaveBackground() => BlurredBackground.Node.SetActive(false);

    private void ShowBackground()
    {
        _blurredTexture = ScreenCapture.TakeBlurred();
        BlurredBackground.Texture = _blurredTexture;
        BlurredBackground.TextureArea = ScreenCapture.AreaOf(BlurredBackground.Node.Rect);
    }

    private void Write(string message)
    {
        var lines = message.Split('\n');
        SentenceText.SetText(lines[0]);
        var number = float.Parse(lines[^1].TrimEnd('%'), CultureInfo.InvariantCulture);
        var isWhole = number == MathF.Truncate(number);
        var format = isWhole ? "0" : "0.0";
        NumberText.FontSize = isWhole ? WholeNumberSize : DecimalSize;
        Sun.Climb(number / 100, share => NumberText.Text =
            LocalizationManager.LocalizePercentage((share * 100).ToString(format, CultureInfo.InvariantCulture)));
    }
}
