using Numora.Look;
using SkiaSharp;

namespace Numora.Quests;

/// <summary>The flame of the streak grows with its days.</summary>
internal static class StreakTiers
{
    public const int Low = 3;
    public const int High = 5;

    private static readonly SKColor[] Colours = [new(0x5F, 0x56, 0x73), new(0xA8, 0x43, 0x1F), new(0x96, 0x20, 0x3F), new(0x3B, 0x2A, 0x7A)];

    /// <summary>The light in the middle of each flame.</summary>
    private static readonly SKColor[] Cores = [new(0xE6, 0xDF, 0xEE), new(0xFF, 0xE3, 0x8C), new(0xFF, 0xD9, 0x8A), new(0xFF, 0xF3, 0xC4)];

    public static int Of(int streak) => streak switch
    {
        <= 0 => 0,
        < Low => 1,
        < High => 2,
        _ => 3,
    };

    public static Engine.Drawing.Sprite Flame(int streak) => Theme.Art($"streak-{Of(streak)}");

    /// <summary>A flame whose middle leaves room for a number.</summary>
    public static Engine.Drawing.Sprite FlameBehindNumber(int streak) =>
        Theme.Art($"streak-{Of(streak)}", new Dictionary<SKColor, SKColor> { [Cores[Of(streak)]] = ColourOf(streak) });

    public static SKColor ColourOf(int streak) => Colours[Of(streak)];
}
