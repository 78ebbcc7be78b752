/*
 * Packs a fixed number of truth values into bytes. Get and Set check the index, then find the byte
 * by dividing by 8 and the bit by the remainder. BoolByteListConverter stores Data with Count and
 * rebuilds the list through the constructor that takes bytes.
 */
using Newtonsoft.Json;

namespace Tolvane.Containers;

/// <summary>Truth values, eight to a byte, the first in the lowest bit. Its JSON form is compressed.</summary>
[JsonConverter(typeof(BoolByteListConverter))]
public sealed class BoolByteList
{
    private readonly byte[] _data;

    public BoolByteList(int bitCount)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(bitCount);
        Count = bitCount;
        _data = new byte[BytesFor(bitCount)];
    }

    public BoolByteList(byte[] data, int bitCount)
    {
        ArgumentNullException.ThrowIfNull(data);
        ArgumentOutOfRangeException.ThrowIfNegative(bitCount);
        // A longer array is accepted, and Data then returns its surplus bytes too.
        if (data.Length < BytesFor(bitCount))
            throw new ArgumentException("Byte array too small for bit count");
        Count = bitCount;
        // A copy, so later changes to the caller's array do not reach the list.
        _data = [.. data];
    }

    public int Count { get; }

    internal ReadOnlySpan<byte> Data => _data;

    public bool this[int index]
    {
        get => Get(index);
        set => Set(index, value);
    }

    public bool Get(int index)
    {
        CheckIndex(index);
        return (_data[index / 8] & MaskOf(index)) != 0;
    }

    public void Set(int index, bool value)
    {
        CheckIndex(index);
        if (value)
            _data[index / 8] |= MaskOf(index);
        else
            _data[index / 8] &= (byte)~MaskOf(index);
    }

    /// <summary>
    /// Rounds up, so 9 bits take 2 bytes; the long sum cannot overflow near the largest integer.
    /// </summary>
    private static int BytesFor(int bits) => (int)((bits + 7L) / 8);

    /// <summary>
    /// Index 10 gives 4, the third bit of byte 1.
    /// </summary>
    private static byte MaskOf(int index) => (byte)(1 << (index % 8));

    private void CheckIndex(int index)
    {
        // The array's own bounds would not do: with 9 bits, index 15 still falls into byte 1.
        if (index < 0 || index >= Count)
            throw new ArgumentOutOfRangeException(nameof(index));
    }
}
