using Engine.Scene;
using Numora.Look.Widgets;

namespace Numora.Leaderboard;

/// <summary>In a wide window a list of ranks stands at the right, and what it is about on the middle of what the list leaves.</summary>
internal static class WideLeagues
{
    private const float WidestCard = 1080;

    /// <summary>Between the card and what stands beside it.</summary>
    public const float Gap = 60;

    /// <summary>The card is narrower than in a tall window.</summary>
    public static bool IsNarrow(float frame) => CardWidth(frame) < WidestCard;

    /// <summary>The middle of what stands beside the card.</summary>
    public static float BesideX(float frame) => -(CardWidth(frame) + Gap) / 2;

    /// <summary>Width of what the card leaves.</summary>
    public static float BesideWidth(float frame) => frame - CardWidth(frame) - Gap;

    /// <summary>Keeps its size, beside the card.</summary>
    public static void Beside(Rect2D rect, float frame, float y) => rect.Below(BesideX(frame), y);

    /// <summary>A text, as wide as there is room.</summary>
    public static void TextBeside(Rect2D rect, float frame, float y) => rect.Below(BesideX(frame), y, BesideWidth(frame), rect.SizeDelta.Y);

    /// <summary>A card of a fixed height.</summary>
    /// <param name="widest">Of both halves together: they stay one group.</param>
    public static void Card(Rect2D rect, float frame, float widest, float top, float height) =>
        rect.Below(CardX(frame, widest), top + height / 2, CardWidth(frame), height);

    /// <summary>A card that ends above the lower edge, wherever that is.</summary>
    public static void HighCard(Rect2D rect, float frame, float top, float bottom)
    {
        var (x, half) = (CardX(frame, frame), CardWidth(frame) / 2);
        (rect.AnchorMin, rect.AnchorMax) = (new(0.5f, 0), new(0.5f, 1));
        (rect.OffsetMin, rect.OffsetMax) = (new(x - half, bottom), new(x + half, -top));
    }

    private static float CardWidth(float frame) => Math.Min(frame / 2, WidestCard);

    private static float CardX(float frame, float widest) => (Math.Min(frame, widest) - CardWidth(frame)) / 2;
}
