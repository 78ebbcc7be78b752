using NVorbis;

namespace Engine.Audio;

/// <summary>A sound: effects are held decoded, music is read while it plays.</summary>
public abstract class AudioClip
{
    /// <summary>Seconds. A longer sound is read from its file while it plays, instead of being held in memory.</summary>
    private const double LongestEffect = 10;

    /// <summary>File name without extension.</summary>
    public string Name { get; private init; } = "";

    /// <summary>Seconds.</summary>
    public float Length => FrameCount / (float)AudioMixer.Rate;

    /// <summary>Pairs of samples at the mixer's rate.</summary>
    internal abstract long FrameCount { get; }

    /// <summary>Opens an Ogg Vorbis file; fails with <see cref="InvalidDataException"/> on any other. May run on any thread.</summary>
    public static AudioClip Load(string path)
    {
        try
        {
            var head = VorbisHead.Read(path) ?? ReadWhole(path);
            var name = Path.GetFileNameWithoutExtension(path);
            return head.Seconds > LongestEffect && head.Rate == AudioMixer.Rate
                ? new StreamedClip(path, head.Samples) { Name = name }
                : new DecodedClip(path, head.Samples * AudioMixer.Rate / head.Rate) { Name = name };
        }
        catch (Exception exception) when (exception is not FileNotFoundException and not UnauthorizedAccessException)
        {
            throw new InvalidDataException($"'{path}' is no sound that can be read.", exception);
        }
    }

    /// <summary>Does ahead what the first play would have to wait for. May run on any thread.</summary>
    public virtual void Prepare()
    {
    }

    internal abstract IClipReader Open();

    private static VorbisHead ReadWhole(string path)
    {
        using var reader = new VorbisReader(path);
        return new VorbisHead(reader.SampleRate, reader.TotalSamples);
    }
}

/// <summary>One voice's place in a clip.</summary>
internal interface IClipReader : IDisposable
{
    /// <summary>Fills pairs of left and right samples from the place on; answers how many pairs there were.</summary>
    int Read(Span<float> stereo);

    void Rewind();
}
