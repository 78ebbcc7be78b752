/*
 * Builds the race button on the common FeatureButton and gives its picture a swing that stays off
 * until Show finds a prize to claim.
 */
using Engine.Scene;
using Numora.Look.Widgets;
using Numora.Screens.Features;

namespace Numora.Race;

internal sealed partial class DesertRaceButton
{
    private const float ShakeEvery = 2.4f;
    private const float ShakeTurn = 9;

    /// <summary>Share of the time in which it swings twice, ever weaker; then it is still.</summary>
    private const float ShakeShare = 0.33f;

    public static DesertRaceButton Make(Node parent, float x = 0, float y = 0) =>
        FeatureButton.Make(parent, "race", x, y, look => new DesertRaceButton
        {
            Look = look,
            LevelCompletedText = EventButtons.Rank(look),
            Shake = look.Picture.Node.Add(
                new Breath { Every = ShakeEvery, Move = time => look.Picture.Node.Rect.RotationZ = Swing(time / ShakeShare) },
                breath => breath.Enabled = false),
        });

    /// <summary>
    /// A time of 1 is the end of the shaking share. At 0.125 the turn is 9 * 0.875 * 1, about 7.9;
    /// it fades to 0 at 1, so the picture stops without a jump.
    /// </summary>
    private static float Swing(float time) => time < 1 ? ShakeTurn * (1 - time) * MathF.Sin(2 * MathF.Tau * time) : 0;
}
