/*
 * Pins down the text of each timer layout with one table: a row gives a format and its texts for
 * more than a day, more than an hour, under a minute, and nothing.
 */
using Tolvane.Timing;

namespace Tolvane.Tests.Timing;

public sealed class TimeFormatTests
{
    [Theory]
    [InlineData(TimeFormatEnum.HM, "26h 03m", "01h 02m", "00h 00m", "00h 00m")]
    [InlineData(TimeFormatEnum.HMS, "26:03:04", "01:02:03", "00:00:45", "00:00:00")]
    [InlineData(TimeFormatEnum.DHMS, "01d 02h 03m 04s", "00d 01h 02m 03s", "00d 00h 00m 45s", "00d 00h 00m 00s")]
    [InlineData(TimeFormatEnum.DH, "01d 02h", "00d 01h", "00d 00h", "00d 00h")]
    [InlineData(TimeFormatEnum.MS, "03:04", "02:03", "00:45", "00:00")]
    [InlineData(TimeFormatEnum.DHM, "1d 02h 03m", "0d 01h 02m", "0d 00h 00m", "0d 00h 00m")]
    [InlineData(TimeFormatEnum.XDHMM, "1D 02:03", "1H 02:03", "00:45", "00:00")]
    [InlineData(TimeFormatEnum.XDHXMM, "01d 02h", "01h 02m", "00:45", "00:00")]
    [InlineData(TimeFormatEnum.SDHMS, "1d", "1h", "45s", "0s")]
    [InlineData(TimeFormatEnum.XDHXMS, "01d 02h", "01h 02m", "00m 45s", "00m 00s")]
    [InlineData(TimeFormatEnum.DEFAULT, "1d 02h 03m", "01:02:03", "00:00:45", "00:00:00")]
    public void Layouts(TimeFormatEnum format, string days, string hours, string seconds, string none)
    {
        // 93784 seconds are 1 day, 2 h, 3 min and 4 s; 3723 are 1 h, 2 min and 3 s. HM counts on
        // past a day (26h), while MS drops the hours, so 3723 reads 02:03. A negative count must
        // read like zero, hence none is expected twice.
        var texts = new long[] { 93784, 3723, 45, 0, -5 }.Select(count => TimeFormat.GetTimerStringWithFormat(count, format));
        Assert.Equal([days, hours, seconds, none, none], texts);
    }
}
