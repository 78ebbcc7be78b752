using System.Globalization;
using Engine.Drawing;
using Engine.Input;
using Engine.Motion;
using Engine.Scene;
using Numora.Look.Widgets;
using Tolvane.Localisation;

namespace Numora.Play.Words;

/// <summary>A strip with a sentence, and a number that a sun climbs to. The board is played meanwhile.</summary>
internal sealed class PuzzleIntroToasterView : Component, IPointerClick
{
    public const float WholeNumberSize = 66;
    private const float DecimalSize = 58;
    private const float FadeInDuration = 0.5f;
    private const float DisplayDuration = 2.5f;
    private const float FadeOutDuration = 0.5f;

    private Movement? _toasterAnimation;

    public required VelkoText SentenceText { get; init; }

    public required VelkoText NumberText { get; init; }

    public required SunArc Sun { get; init; }

    public required CanvasGroup CanvasGroup { get; init; }

    public bool WasDismissedByTap { get; private set; }

    /// <summary>Ends when it has faded out.</summary>
    /// <param name="message">The sentence, and the number with a sign of per cent in the next line.</param>
    public async Task ShowToaster(string message)
    {
        CanvasGroup.Alpha = 0;
        Node.SetActive(true);
        Write(message);
        _toasterAnimation = new Sequence(this).Chain(Tween.Alpha(CanvasGroup, 1, FadeInDuration)).Wait(DisplayDuration);
        await _toasterAnimation;
        await Tween.Alpha(CanvasGroup, 0, FadeOutDuration).OnComplete(() => Node.SetActive(false));
    }

    public void OnPointerClick(PointerEvent e)
    {
        WasDismissedByTap |= _toasterAnimation!.IsAlive;
        _toasterAnimation.Stop();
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
