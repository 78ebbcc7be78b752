using Numora.Board;

namespace Numora.Store.Multiplier;

/// <summary>The five fields of the meter: the nearer to its middle the pointer stops, the more there is.</summary>
internal static class RewardMultipliers
{
    public const int Fields = 5;

    /// <summary>Degrees from the middle at which a field ends.</summary>
    public const float PrizeAngle1 = 3;
    public const float PrizeAngle2 = 8;

    /// <param name="field">From the left, from 0.</param>
    public static float Of(KindOfPlay kind, int field) => kind.Multipliers[Math.Abs(field - Fields / 2)];

    /// <summary>The field that a pointer shows, from the left.</summary>
    /// <param name="degrees">Counter-clockwise from the middle.</param>
    public static int FieldAt(float degrees)
    {
        var steps = Math.Abs(degrees) switch { < PrizeAngle1 => 0, < PrizeAngle2 => 1, _ => 2 };
        return Fields / 2 - Math.Sign(degrees) * steps;
    }
}
