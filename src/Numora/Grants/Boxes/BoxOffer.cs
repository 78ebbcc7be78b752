using System.Globalization;

namespace Numora.Grants.Boxes;

/// <summary>How many times its coins a box gives for a video. Small boxes are multiplied more.</summary>
/// <param name="Quantity">Coins in the box.</param>
/// <param name="Increment">Further coins for each of them.</param>
internal readonly record struct BoxOffer(int Quantity, float Increment)
{
    /// <summary>The more coins a box holds, the less it is multiplied by: the added ones come to about this many.</summary>
    private const float MaxReward = 50;

    public int ExtraCoins => (int)(Increment * Quantity);

    /// <summary>"6", "2.7".</summary>
    public string Factor => Write(Increment + 1);

    public string TrackG => $"{Write(Increment * Quantity)}_{Factor}x";

    public static BoxOffer For(int quantity, float? increment) =>
        new(quantity, increment ?? MathF.Round(MaxReward / quantity, 1, MidpointRounding.AwayFromZero));

    private static string Write(float number) => number.ToString("0.##", CultureInfo.InvariantCulture);
}
