using System.Buffers.Binary;

namespace Engine.Audio;

/// <summary>What an Ogg Vorbis file says of itself at its two ends. A decoder would read all of it for that.</summary>
internal readonly record struct VorbisHead(int Rate, long Samples)
{
    /// <summary>The first page holds the same 30 bytes in every file, after a header of 28.</summary>
    private const int FirstPage = 58;
    private const int RatePlace = 40;

    /// <summary>A page is never longer, so the last one begins within it.</summary>
    private const int LongestPage = 65307;
    private const int PageHeader = 27;
    private const int PositionPlace = 6;

    public double Seconds => (double)Samples / Rate;

    /// <summary>Null where the file is not built as usual.</summary>
    public static VorbisHead? Read(string path)
    {
        using var file = File.OpenHandle(path);
        Span<byte> first = stackalloc byte[FirstPage];
        if (RandomAccess.Read(file, first, 0) < FirstPage || !first.StartsWith("OggS"u8) || !first[28..].StartsWith("\u0001vorbis"u8))
            return null;

        var end = new byte[LongestPage];
        var length = RandomAccess.Read(file, end, Math.Max(0, RandomAccess.GetLength(file) - LongestPage));
        var last = end.AsSpan(0, length).LastIndexOf("OggS"u8);
        var rate = BinaryPrimitives.ReadInt32LittleEndian(first[RatePlace..]);
        if (last < 0 || last + PageHeader > length || rate <= 0)
            return null;

        var samples = BinaryPrimitives.ReadInt64LittleEndian(end.AsSpan(last + PositionPlace));
        return samples > 0 ? new VorbisHead(rate, samples) : null;
    }
}
