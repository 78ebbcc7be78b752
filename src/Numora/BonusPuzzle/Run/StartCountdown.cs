/*
 * Counts 3, 2, 1 before a run and completes when the last number has had its time. Each number
 * starts enlarged and transparent, settles within 0.3 s and stays until its 0.8 s are over, about
 * 2.4 s in all.
 */
using System.Globalization;
using Engine.Motion;
using Engine.Scene;
using Numora.Look;
using Tolvane.Localisation;

namespace Numora.BonusPuzzle.Run;

internal sealed class StartCountdown : Component
{
    private const int From = 3;
    private const float NumberSeconds = 0.8f;
    private const float ArriveSeconds = 0.3f;
    private const float FirstScale = 1.6f;

    public required VelkoText Number { get; init; }

    public async Task Play()
    {
        Node.SetActive(true);
        var rect = Number.Node.Rect;
        for (var number = From; number > 0; number--)
        {
            Number.Text = number.ToString(CultureInfo.InvariantCulture);
            (rect.Scale, Number.Alpha) = (FirstScale, 0);
            _ = Tween.Scale(rect, 1, ArriveSeconds, Theme.Style.Motion.Ease.Out);
            _ = Tween.Alpha(Number, 1, ArriveSeconds / 2);
            await Tween.Wait(Node, NumberSeconds);
            // The component may be gone after the wait. Play then ends quietly, and the caller has
            // to check whether to go on.
            if (!this.Alive())
                return;
        }

        Node.SetActive(false);
    }
}
