/*
 * Computes a checksum byte by byte: a table, filled once with the remainder of each of the 256
 * byte values, spares Of the eight shifts per byte.
 */
namespace Tolvane.CloudSave;

/// <summary>The CRC-32 of zip archives.</summary>
internal static class Checksum
{
    private const uint Polynomial = 0xEDB88320;

    private static readonly uint[] OfByte = [.. Enumerable.Range(0, 256).Select(value => Divide((uint)value))];

    public static uint Of(ReadOnlySpan<byte> content)
    {
        var sum = uint.MaxValue;
        foreach (var value in content)
            sum = OfByte[(byte)(sum ^ value)] ^ (sum >> 8);
        // Empty content gives 0, the start value inverted.
        return ~sum;
    }

    private static uint Divide(uint rest)
    {
        for (var bit = 0; bit < 8; bit++)
            rest = (rest & 1) == 0 ? rest >> 1 : (rest >> 1) ^ Polynomial;
        return rest;
    }
}
