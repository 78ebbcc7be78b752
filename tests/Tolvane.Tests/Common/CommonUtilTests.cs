/*
 * Holds the shared helpers for local dates, waits, prices and names to tables of inputs and
 * expected results. Tests that need a clock, a time zone or frames open a GameRun for their
 * duration, so the static helpers see the chosen moment; the others only compare return values.
 */
using Tolvane.Common;

namespace Tolvane.Tests.Common;

public sealed class CommonUtilTests
{
    // New York springs forward on 8 March 2026 and falls back on 1 November.
    [Theory]
    [InlineData("2026-03-05T23:59:59.500+00:00", "UTC", "2026-03-05T00:00:00+00:00", 0.5)]
    [InlineData("2026-03-08T12:00:00-04:00", "America/New_York", "2026-03-08T00:00:00-05:00", 43200)]
    [InlineData("2026-11-01T12:00:00-05:00", "America/New_York", "2026-11-01T00:00:00-04:00", 43200)]
    [InlineData("2026-06-30T20:00:00+00:00", "Asia/Kolkata", "2026-07-01T00:00:00+05:30", 81000)]
    public void The_local_day_begins_at_local_midnight(string now, string zone, string midnight, double secondsLeft)
    {
        // On 8 March noon comes 11 hours after midnight and on 1 November 13 hours after it, yet
        // 43200 seconds remain both times. Subtracting the elapsed time from 86400 would give
        // 46800 in March. In Kolkata 20:00 UTC is already 01:30 on 1 July, which leaves 22.5
        // hours.
        using var game = new GameRun(now, zone);
        Assert.Equal(DateTimeOffset.Parse(midnight).ToUnixTimeSeconds(), CommonUtil.GetStartOfDayTimestamp());
        Assert.Equal(secondsLeft, CommonUtil.GetSecondsUntilEndOfDay(), 3);
        var ts = CommonUtil.GetCurrentTimestamp();
        Assert.Equal(ts, CommonUtil.ConvertToTimestamp(CommonUtil.ConvertTimestampToDateTime(ts)));
    }

    [Theory]
    [InlineData("2026-03-07T23:59:00-05:00", "2026-03-08T00:01:00-05:00", 1)]
    [InlineData("2026-03-08T00:01:00-05:00", "2026-03-08T23:59:00-04:00", 0)]
    [InlineData("2026-03-01T12:00:00-05:00", "2026-03-31T01:00:00-04:00", 30)]
    public void Days_are_counted_by_local_dates(string first, string second, int days)
    {
        // Two minutes across midnight count as one day, and nearly 23 hours within one date as
        // none. The last row spans 29 days and 12 hours but 30 dates. Swapping the arguments must
        // not turn the sign.
        using var game = new GameRun(first, "America/New_York");
        var (a, b) = (DateTimeOffset.Parse(first).ToUnixTimeSeconds(), DateTimeOffset.Parse(second).ToUnixTimeSeconds());
        Assert.Equal(days, CommonUtil.GetDaysDiffBetweenTimestampsLocalTime(a, b));
        Assert.Equal(days, CommonUtil.GetDaysDiffBetweenTimestampsLocalTime(b, a));
    }

    [Theory]
    [InlineData(20, 5)]
    [InlineData(1, 1)]
    public void A_wait_asks_with_growing_pauses_and_gives_up(int limit, int looks)
    {
        using var game = new GameRun();
        var count = 0;
        // The condition counts its own calls and never holds, so only the limit can end the wait.
        var wait = CommonUtil.AwaitableWaitForCompletion(() => ++count < 0, limit);
        game.Finish(wait);
        Assert.Equal(looks, count);
    }

    /// <summary>
    /// Half off means dividing by 0.5: 4.99 becomes 9.98. A text without a number comes back as it
    /// is, and a discount of 100 must not divide by zero.
    /// </summary>
    [Theory]
    [InlineData("$4.99", 4.99, 50, "$9.98")]
    [InlineData("4,99 €", 4.99, 0, "4.99 €")]
    [InlineData("free", 0, 50, "free")]
    [InlineData("$0.00", 0, 100, "$0.00")]
    public void The_price_before_a_discount_keeps_its_currency(string text, double price, float discount, string expected) =>
        Assert.Equal(expected, CommonUtil.GetOriginalPriceText((decimal)price, text, discount));

    /// <summary>
    /// Only two zeros after the last separator go. Three digits there, as in 25.000, are a group of
    /// thousands and stay.
    /// </summary>
    [Theory]
    [InlineData("$4.99", "$4.99")]
    [InlineData("$5.00", "$5")]
    [InlineData("4,99 €", "4.99 €")]
    [InlineData("5,00 €", "5 €")]
    [InlineData("₹1,234.00", "₹1,234")]
    [InlineData("25.000 ₫", "25.000 ₫")]
    [InlineData("1.234,56 €", "1.234,56 €")]
    [InlineData(null, "")]
    public void A_price_shows_no_empty_decimals(string? text, string expected) =>
        Assert.Equal(expected, CommonUtil.LocalizedPriceStringWithoutTrail(text));

    /// <summary>
    /// The part after the last dot is read with the underscore as decimal point; without a number
    /// the price is 0.
    /// </summary>
    [Theory]
    [InlineData("com.game.coins.4_99", 4.99)]
    [InlineData("com.game.coins.12", 12)]
    [InlineData("com.game.free", 0)]
    [InlineData(null, 0)]
    public void A_product_identifier_ends_in_its_price(string? id, double price) =>
        Assert.Equal((decimal)price, CommonUtil.GetPriceInUSDFromPackageId(id));

    [Theory]
    [InlineData("__My Icon!__", "my_icon")]
    [InlineData("!!!", "image")]
    [InlineData(null, "image")]
    public void A_drawable_name_is_clean(string? name, string expected) =>
        Assert.Equal(expected, CommonUtil.SanitizeDrawableName(name));

    [Fact]
    public void Own_types_are_found_by_their_simple_name()
    {
        Assert.Equal(typeof(CommonUtil), CommonUtil.FindType(nameof(CommonUtil)));
        // Random is a runtime type, so null shows that the search stops short of the framework.
        Assert.Null(CommonUtil.FindType(nameof(Random)));
    }
}
