/*
 * Counts 3, 2, 1 and GO! at one figure a second, then hides its own node and calls the action
 * given to Begin. Count sets each text and waits on the value that ShowFigure returns after
 * starting the tick and the tweens. Figure and group are reused, so ShowFigure puts scale and
 * alpha back each time.
 */
using System.Collections;
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Engine.Timing;
using Numora.Constants;
using Numora.Look;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Localisation;

namespace Numora.Duels.Match;

/// <summary>3, 2, 1, GO! over a board that cannot be touched yet.</summary>
internal sealed class DuelCountdown : Component
{
    private const int From = 3;
    private const float SecondsIn = 0.35f;
    private const float SecondsOut = 0.2f;
    private const float FirstScale = 1.4f;

    public required VelkoText Figure { get; init; }

    public required CanvasGroup FigureGroup { get; init; }

    public required CanvasGroup Veil { get; init; }

    public void Begin(Action ended)
    {
        Node.SetActive(true);
        StartRoutine(Count(ended));
    }

    private IEnumerator Count(Action ended)
    {
        for (var second = From; second > 0; second--)
        {
            Figure.Text = $"{second}";
            yield return ShowFigure();
        }

        Figure.SetText("GO!");
        // Waits 0.8 s and fades for 0.2 s, so the veil is gone just as GO! ends and the action
        // runs.
        Tween.Alpha(Veil, 0, SecondsOut, delay: 1 - SecondsOut);
        yield return ShowFigure();
        Node.SetActive(false);
        ended();
    }

    private Wait ShowFigure()
    {
        var ease = Theme.Style.Motion.Ease;
        DependencyProvider.TryGetInstance<AudioController>()?.PlaySound(AudioConstants.BattleModeTickAudioClipName);
        Figure.Node.Rect.Scale = FirstScale;
        FigureGroup.Alpha = 0;
        Tween.Scale(Figure.Node.Rect, 1, SecondsIn, ease.Spring);
        // 0.2 s in, 0.6 s of rest and 0.2 s out fill the second before the next figure.
        Tween.Alpha(FigureGroup, 1, SecondsOut).OnComplete(() => Tween.Alpha(FigureGroup, 0, SecondsOut, delay: 1 - 2 * SecondsOut));
        return Wait.Seconds(1);
    }
}
