/*
 * Shows the remaining seconds as a figure and a ring, and switches to an alarm near the end. Show
 * derives text, colour and rings from the value it is given; only the glow pulse is carried from
 * call to call, in _pulse. That pulse loops without end, so Rest has to be called when the run is
 * over.
 */
using System.Globalization;
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Numora.Constants;
using Numora.Look;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.UI.Widgets;

namespace Numora.BonusPuzzle.Run;

/// <summary>The seconds that are left. The last ten are heard, and beat.</summary>
internal sealed class RunClock : Component
{
    private const int LastSeconds = 10;
    private const float Volume = 0.7f;
    private const float PulseSeconds = 0.5f;
    private const float BeatSeconds = 0.3f;
    private const float Beat = 0.1f;

    private Movement? _pulse;

    public required VelkoText TimerText { get; init; }

    /// <summary>Empties until the last seconds.</summary>
    public required CircularSlider Ring { get; init; }

    /// <summary>For the last seconds.</summary>
    public required CircularSlider LastRing { get; init; }

    /// <summary>Red light behind the clock.</summary>
    public required Graphic TimerGlow { get; init; }

    public void Show(int seconds)
    {
        TimerText.Text = seconds.ToString(CultureInfo.InvariantCulture);
        // Both 10 and 0 count as last, so the tick is also heard when the clock reaches 0.
        var isLast = seconds <= LastSeconds;
        Ring.Node.SetActive(!isLast);
        LastRing.Node.SetActive(isLast);
        TimerText.Colour = isLast ? Theme.Style.Colour.CoralLight : Theme.Style.Colour.Porcelain;
        Turn(isLast ? LastRing : Ring, seconds);
        if (!isLast)
            return;

        DependencyProvider.Get<AudioController>().PlaySound(AudioConstants.BattleModeTickAudioClipName, Volume);
        // Half a sine wave: the scale rises from 1 to 1.1 and returns to 1, so beats do not add
        // up.
        Tween.Run(Node, BeatSeconds, share => Node.Rect.Scale = 1 + Beat * MathF.Sin(share * MathF.PI), Ease.OutQuad);
        // Started at the first of the last seconds; later calls keep the running pulse instead of
        // stacking another on it.
        _pulse ??= Tween.Alpha(TimerGlow, 1, PulseSeconds).Loop(-1, yoyo: true);
    }

    public void Rest()
    {
        _pulse?.Stop();
        // Lets a later Show start a new pulse.
        _pulse = null;
        TimerGlow.Alpha = 0;
    }

    /// <summary>The ring reaches the next second when that has come.</summary>
    private static void Turn(CircularSlider ring, int seconds)
    {
        // Both rings measure against the whole minute: 30 s give 0.5, and at 10 s the last ring
        // takes over at 10 / 60, about 0.17.
        const float Step = 1f / BonusPuzzleGameBoardHandler.BonusPuzzleGameTimeLimit;
        ring.SetValue(seconds * Step);
        // The full value stands still, as it is also shown before the timer starts; at 0 there is
        // nothing left to empty.
        if (seconds is > 0 and < BonusPuzzleGameBoardHandler.BonusPuzzleGameTimeLimit)
            ring.AnimateToValue(-Step);
    }
}
