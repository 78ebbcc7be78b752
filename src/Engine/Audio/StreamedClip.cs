/*
 * Opens a decoder of its own for each Reader, so that voices of one clip keep separate places in
 * the file, and doubles mono samples into pairs as they are read.
 */
using NVorbis;

namespace Engine.Audio;

/// <summary>Music, read from its file while it plays.</summary>
internal sealed class StreamedClip(string path, long frameCount) : AudioClip
{
    internal override long FrameCount => frameCount;

    internal override IClipReader Open() => new Reader(new VorbisReader(path));

    private sealed class Reader(VorbisReader file) : IClipReader
    {
        private float[] _mono = [];

        public int Read(Span<float> stereo)
        {
            if (file.Channels == 2)
                return ReadAll(stereo) / 2;

            Array.Resize(ref _mono, Math.Max(_mono.Length, stereo.Length / 2));
            var frames = ReadAll(_mono.AsSpan(0, stereo.Length / 2));
            for (var i = 0; i < frames; i++)
                stereo[i * 2] = stereo[i * 2 + 1] = _mono[i];
            return frames;
        }

        public void Rewind() => file.SeekTo(0);

        public void Dispose() => file.Dispose();

        private int ReadAll(Span<float> samples)
        {
            var length = 0;
            // The decoder may return less than asked for before the file ends. The block is filled
            // up all the same, as Voice takes a short one for the end of the clip, or for a loop's
            // cue to rewind.
            for (int read; length < samples.Length && (read = file.ReadSamples(samples[length..])) > 0;)
                length += read;
            return length;
        }
    }
}
