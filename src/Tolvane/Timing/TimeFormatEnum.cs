namespace Tolvane.Timing;

/// <summary>Layouts of <see cref="TimeFormat"/>. An X or S layout shows only the larger parts that are not zero.</summary>
public enum TimeFormatEnum
{
    DEFAULT = 0,
    HM = 1,
    HMS = 2,
    DHMS = 3,
    DH = 4,
    MS = 5,
    DHM = 6,
    XDHMM = 7,
    XDHXMM = 8,
    SDHMS = 9,
    XDHXMS = 10,
}
