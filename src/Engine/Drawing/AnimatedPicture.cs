using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A film without sound from an animated WebP file. Its pictures come one after the other, and after the last the first.</summary>
public sealed class AnimatedPicture : IDisposable
{
    private const int ShortestMs = 20;

    private readonly SKData _data;
    private readonly SKCodec _codec;
    private readonly SKCodecFrameInfo[] _frames;
    private readonly SKBitmap _picture;
    private int _index = -1;

    private AnimatedPicture(SKData data, SKCodec codec)
    {
        (_data, _codec, _frames) = (data, codec, codec.FrameInfo);
        _picture = new SKBitmap(new SKImageInfo(codec.Info.Width, codec.Info.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
    }

    /// <summary>How long the present picture is to be seen.</summary>
    public float Seconds => Math.Max(ShortestMs, _frames[_index].Duration) / 1000f;

    /// <summary>0 at the first picture, 1 at the last.</summary>
    public float Progress => _index / (_frames.Length - 1f);

    /// <summary>May run on any thread.</summary>
    /// <exception cref="InvalidDataException">This is no film, or one of a size that nobody shows.</exception>
    public static AnimatedPicture Read(byte[] bytes)
    {
        var data = SKData.CreateCopy(bytes);
        var codec = Picture.Open(data);
        if (codec is { EncodedFormat: SKEncodedImageFormat.Webp, FrameCount: > 1 })
            return new AnimatedPicture(data, codec);

        codec.Dispose();
        data.Dispose();
        throw new InvalidDataException("This is no film that can be shown.");
    }

    public void Rewind() => _index = -1;

    /// <summary>The next picture; it belongs to the caller.</summary>
    /// <exception cref="InvalidDataException">The file is damaged there.</exception>
    public SKImage Next()
    {
        var next = (_index + 1) % _frames.Length;
        // What a picture leaves as it was is still in the memory.
        var former = _frames[next].RequiredFrame < 0 ? -1 : next - 1;
        if (_codec.GetPixels(_picture.Info, _picture.GetPixels(), new SKCodecOptions(next, former)) != SKCodecResult.Success)
            throw new InvalidDataException("The film is damaged.");

        _index = next;
        return SKImage.FromPixelCopy(_picture.Info, _picture.GetPixels(), _picture.RowBytes);
    }

    public void Dispose()
    {
        _picture.Dispose();
        _codec.Dispose();
        _data.Dispose();
    }
}
