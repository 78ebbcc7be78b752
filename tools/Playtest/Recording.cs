/*
 * Writes stereo sound to a 16-bit WAV file while tracking its peak and clipping. The constructor
 * reserves room for the header, Add appends samples, and Dispose fills in the header, since the
 * sizes are known only then, and prints a summary.
 */
using System.Text;
using Engine.Audio;

namespace Playtest;

/// <summary>What the game sounds like, as a file, with its loudest moment.</summary>
internal sealed class Recording : IDisposable
{
    private const int HeaderBytes = 44;
    private const int BytesEachFrame = 4;

    private readonly string _path;
    private readonly BinaryWriter _file;
    private float _peak;
    /// <summary>
    /// Counted in single samples, left and right both, like _samples.
    /// </summary>
    private long _peakAt;
    private long _samples;
    private int _clipped;

    public Recording(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        _path = path;
        _file = new BinaryWriter(File.Create(path));
        // Zeros hold the place, so that the sound begins at byte 44.
        _file.Write(new byte[HeaderBytes]);
    }

    /// <param name="stereo">Left and right in turn.</param>
    public void Add(ReadOnlySpan<float> stereo)
    {
        foreach (var sample in stereo)
        {
            var height = Math.Abs(sample);
            if (height > _peak)
                (_peak, _peakAt) = (height, _samples);
            if (height >= 1)
                _clipped++;
            _file.Write((short)(sample * short.MaxValue));
            _samples++;
        }
    }

    public void Dispose()
    {
        WriteHeader();
        _file.Dispose();
        // The floor of 1e-6 makes silence read -120 dB instead of minus infinity.
        Console.WriteLine(
            $"{Path.GetFileName(_path)}: {Seconds(_samples):0.0} s, peak {20 * Math.Log10(Math.Max(_peak, 1e-6)):0.0} dB at {Seconds(_peakAt):0.0} s, {_clipped} samples clipped");
    }

    /// <summary>
    /// Each frame holds two samples: at a rate of 48000, 96000 samples are one second.
    /// </summary>
    private static double Seconds(long samples) => samples / 2.0 / AudioMixer.Rate;

    private void WriteHeader()
    {
        var bytes = (int)(_file.BaseStream.Length - HeaderBytes);
        _file.Seek(0, SeekOrigin.Begin);
        _file.Write(Encoding.ASCII.GetBytes("RIFF"));
        // RIFF counts what follows its first 8 bytes: 1000 bytes of sound give 1036.
        _file.Write(bytes + HeaderBytes - 8);
        _file.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        _file.Write(16);
        _file.Write((short)1);
        _file.Write((short)2);
        _file.Write(AudioMixer.Rate);
        _file.Write(AudioMixer.Rate * BytesEachFrame);
        _file.Write((short)BytesEachFrame);
        _file.Write((short)16);
        _file.Write(Encoding.ASCII.GetBytes("data"));
        _file.Write(bytes);
    }
}
