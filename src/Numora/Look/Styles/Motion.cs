/*
 * Holds the easing curves and durations that the style sheet sets for movements, with no logic of
 * its own.
 */
using Engine.Motion;

namespace Numora.Look.Styles;

/// <summary>
/// Each curve is read by EaseConverter from four numbers, and the parser fails if one is missing.
/// </summary>
internal sealed record Curves(Ease Out, Ease InOut, Ease Spring, Ease Fall);

/// <summary>Durations of all movements, in seconds.</summary>
internal sealed record Motion(
    Curves Ease,
    float Press,
    float Release,
    float Hover,
    float PopupIn,
    float PopupOut,
    float ScreenIn,
    float TileAppear,
    float TileStagger,
    float TileReflow,
    float TileLift,
    float TileDrop,
    float CorrectPulse,
    float WrongShake,
    float SelectedPulse,
    float HintFlight,
    float HintGlow,
    float FadeCell,
    float CoinFlight,
    float RingFill,
    float CountUp,
    float TabBounce,
    float Toggle,
    float PlayPulse);
