/*
 * Decodes a whole Vorbis file once, on the first Prepare or Open, and converts it to stereo at the
 * mixer's rate. The readers share that one array and keep just their own place in it, so several
 * voices can play the clip at once.
 */
using NVorbis;

namespace Engine.Audio;

/// <summary>A short sound in memory, as pairs of samples at the mixer's rate.</summary>
internal sealed class DecodedClip(string path, long frameCount) : AudioClip
{
    private readonly Lazy<float[]> _samples = new(() => Decode(path));

    internal override long FrameCount => frameCount;

    public override void Prepare() => _ = _samples.Value;

    internal override IClipReader Open() => new Reader(_samples.Value);

    private static float[] Decode(string path)
    {
        using var reader = new VorbisReader(path);
        var channels = reader.Channels;
        var samples = new float[reader.TotalSamples * channels];
        var length = 0;
        // One read may give fewer samples than asked for, so it goes on until the array is full or
        // nothing more comes.
        for (int read; length < samples.Length && (read = reader.ReadSamples(samples.AsSpan(length))) > 0;)
            length += read;

        return Convert(samples.AsSpan(0, length), channels, reader.SampleRate);
    }

    private static float[] Convert(ReadOnlySpan<float> samples, int channels, int rate)
    {
        var frames = samples.Length / channels;
        // Counted as long, since frames times 44100 leaves the int range from 48,696 frames on. At
        // 22050 Hz, 100 frames become 200, held in 400 floats.
        var stereo = new float[(long)frames * AudioMixer.Rate / rate * 2];
        for (var i = 0; i < stereo.Length / 2; i++)
        {
            // At 22050 Hz, new frame 3 lies at place 1.5, halfway between old frames 1 and 2.
            var place = i * (double)rate / AudioMixer.Rate;
            var (first, share) = ((int)place, (float)(place % 1));
            var second = Math.Min(first + 1, frames - 1);
            for (var side = 0; side < 2; side++)
            {
                // Mono has channel 0 alone, which then goes to both sides.
                var channel = Math.Min(side, channels - 1);
                stereo[i * 2 + side] = float.Lerp(samples[first * channels + channel], samples[second * channels + channel], share);
            }
        }

        return stereo;
    }

    private sealed class Reader(float[] samples) : IClipReader
    {
        private int _place;

        public int Read(Span<float> stereo)
        {
            var count = Math.Min(stereo.Length, samples.Length - _place);
            samples.AsSpan(_place, count).CopyTo(stereo);
            _place += count;
            return count / 2;
        }

        public void Rewind() => _place = 0;

        public void Dispose()
        {
        }
    }
}
