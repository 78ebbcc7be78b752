using Engine.Scene;
using Numora.Footer;
using Numora.Look.Widgets;
using Tolvane.Store;

namespace Numora.Store;

/// <summary>
/// The same rows in a wide window: six columns, in which each section has its cards side by side below its heading.
/// </summary>
internal sealed class WideShelf(IReadOnlyList<StoreConfigBehaviour> rows)
{
    public const float RowHeight = 186;
    private const int Columns = 6;
    private const int Half = Columns / 2;
    private const float Gap = 24;
    private const float HeadingHeight = 74;
    private const float PackHeight = 440;
    private const float LowRowHeight = 170;
    private const float BetweenRows = PackHeight - HeadingHeight - RowHeight - LowRowHeight;
    private const float CardHeight = 372;
    private const float End = FooterLayout.WideHeight + 52;

    private readonly Dictionary<StoreSection, List<StoreConfigBehaviour>> _sections = Divide(rows);

    private float _top;

    public void Arrange(Node shelf)
    {
        // What is offered once a day moves up where a game without ads is sold no more.
        var isDealAbove = !_sections.ContainsKey(StoreSection.NoAds);
        PutOffers(isDealAbove ? StoreSection.DailyDeal : StoreSection.NoAds);
        PutLine(CardHeight, (StoreSection.Coins, Columns));
        if (isDealAbove)
            PutLine(CardHeight, (StoreSection.PowerUps, Columns));
        else
            PutLine(CardHeight, (StoreSection.DailyDeal, 2), (StoreSection.PowerUps, Columns - 2));

        var height = _top;
        shelf.Rect.Wide((rect, frame) => rect.SizeDelta = rect.SizeDelta with { Y = height * WideRoom.ListScale(frame) + End });
    }

    /// <summary>For small signs on the cards, which could not be read in a smaller list.</summary>
    /// <param name="growth">The most that a sign needs.</param>
    public static void KeepSize(Node sign, float growth) =>
        sign.Rect.Wide((rect, frame) => rect.Scale = Math.Min(growth, 1 / WideRoom.ListScale(frame)));

    private static Dictionary<StoreSection, List<StoreConfigBehaviour>> Divide(IReadOnlyList<StoreConfigBehaviour> rows)
    {
        var sections = new Dictionary<StoreSection, List<StoreConfigBehaviour>>();
        List<StoreConfigBehaviour> section = [];
        foreach (var row in rows)
        {
            if (row.Config is SectionConfig heading)
                sections[heading.Section] = section = [];
            section.Add(row);
        }

        return sections;
    }

    /// <summary>The pack with two rows beside it; without a pack those stand side by side.</summary>
    private void PutOffers(StoreSection first)
    {
        if (!_sections.ContainsKey(StoreSection.SpecialOffer))
        {
            PutLine(RowHeight, (first, Half), (StoreSection.Free, Half));
            return;
        }

        Put(StoreSection.SpecialOffer, 0, Half, _top, PackHeight);
        var second = _top;
        if (Put(first, Half, Half, _top, RowHeight))
            second += HeadingHeight + RowHeight + BetweenRows;
        Put(StoreSection.Free, Half, Half, second, LowRowHeight);
        _top += HeadingHeight + PackHeight;
    }

    /// <summary>Sections side by side, each over so many columns.</summary>
    private void PutLine(float height, params (StoreSection Section, int Columns)[] sections)
    {
        var column = 0;
        foreach (var (section, columns) in sections)
            if (Put(section, column, columns, _top, height))
                column += columns;
        if (column > 0)
            _top += HeadingHeight + height;
    }

    /// <summary>Answers whether there is such a section.</summary>
    private bool Put(StoreSection section, int column, int columns, float top, float height)
    {
        if (!_sections.TryGetValue(section, out var found))
            return false;

        var cards = found.Count - 1;
        Put(found[0], column, columns, 0, 1, top, HeadingHeight);
        for (var i = 0; i < cards; i++)
            Put(found[i + 1], column, columns, i, cards, top + HeadingHeight, height);
        return true;
    }

    private static void Put(StoreConfigBehaviour row, int column, int columns, int index, int count, float top, float height) =>
        row.Node.Rect.Wide((rect, frame) =>
        {
            var list = Math.Max(WideRoom.ListWidth, frame);
            var step = (list + Gap) / Columns;
            var width = (columns * step - count * Gap) / count;
            var left = column * step + index * (width + Gap);
            var scale = WideRoom.ListScale(frame);
            rect.Top((left + (width - list) / 2) * scale, (top + height / 2) * scale, width, height);
            rect.Scale = scale;
        });
}
