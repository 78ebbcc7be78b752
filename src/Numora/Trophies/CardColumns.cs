using Engine.Scene;
using Numora.Look.Widgets;

namespace Numora.Trophies;

/// <summary>Cards one below the other; in a wide window in two columns, each new one in the shorter.</summary>
internal sealed class CardColumns(Node list) : Component
{
    private const float AboveCards = 48;
    private const float BetweenCards = 40;
    private const float BelowCards = 120;
    private const float WideAbove = 36;
    private const float WideGap = 28;
    private const float WideBelow = 60;

    /// <summary>A card that stands alone is seen in the middle of the window.</summary>
    private const float LoneCardTop = 260;

    private readonly List<Entry> _cards = [];
    private Entry? _empty;

    /// <param name="wideHeight">In a wide window.</param>
    public void Add(Node card, float height, float wideHeight)
    {
        _cards.Add(new Entry(card, height, wideHeight));
        Arrange();
    }

    /// <summary>Shows after all others how the first thing here is earned, or no longer.</summary>
    public void ShowEmpty(Node card, bool isEmpty)
    {
        card.SetActive(isEmpty);
        card.SetLast();
        _empty = isEmpty ? new Entry(card, card.Rect.SizeDelta.Y, card.Rect.SizeDelta.Y) : null;
        Arrange();
    }

    private void Arrange()
    {
        var cards = _empty is { } empty ? [.. _cards, empty] : _cards;
        var top = AboveCards;
        var ends = new[] { WideAbove, WideAbove };
        foreach (var card in cards)
        {
            card.Node.Rect.Top(0, top + card.Height / 2, TrophyCards.Width, card.Height);
            top += card.Height + BetweenCards;
            var column = ends[0] <= ends[1] ? 0 : 1;
            if (_cards.Count == 0)
                PlaceWide(card, null, LoneCardTop);
            else
                PlaceWide(card, column, ends[column]);
            ends[column] += card.WideHeight + WideGap;
        }

        var end = ends.Max();
        list.Rect.TopStrip(-list.Rect.AnchoredPosition.Y, top - BetweenCards + BelowCards)
            .Wide((rect, frame) => rect.SizeDelta = rect.SizeDelta with { Y = end * WideRoom.ListScale(frame) + WideBelow });
    }

    private static void PlaceWide(Entry card, int? column, float top) => card.Node.Rect.Wide((rect, frame) =>
    {
        var width = (Math.Max(WideRoom.ListWidth, frame) - WideGap) / 2;
        var x = column is { } number ? (number - 0.5f) * (width + WideGap) : 0;
        var scale = WideRoom.ListScale(frame);
        rect.Top(x * scale, (top + card.WideHeight / 2) * scale, width, card.WideHeight);
        rect.Scale = scale;
    });

    private sealed record Entry(Node Node, float Height, float WideHeight);
}
