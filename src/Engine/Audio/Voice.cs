namespace Engine.Audio;

/// <summary>One clip that sounds. The game's thread sets the wishes, the mixer's thread follows them.</summary>
internal sealed class Voice(AudioSource source, AudioClip clip, bool loop, float? ownVolume)
{
    private IClipReader? _reader;
    private long _place;
    private float _gain = -1;
    private volatile bool _stopping;

    /// <summary>One-shots keep the volume with which they began; the source's own clip follows its volume.</summary>
    public bool IsOneShot => ownVolume != null;

    public bool IsOver { get; private set; }

    public AudioSource Source => source;

    public AudioClip Clip => clip;

    /// <summary>Silent within the next few milliseconds.</summary>
    public void Stop() => _stopping = true;

    /// <summary>Adds the next samples to the mix.</summary>
    public void Mix(Span<float> mix, Span<float> buffer, float master)
    {
        if (IsOver)
            return;

        _reader ??= clip.Open();
        var frames = Fill(buffer);
        var target = _stopping || source.Mute ? 0 : Math.Clamp(ownVolume ?? source.Volume, 0, 1) * master;
        var from = _gain < 0 ? target : _gain;
        var step = (target - from) / (mix.Length / 2f);
        for (var i = 0; i < frames; i++)
        {
            var gain = from + step * i;
            mix[i * 2] += buffer[i * 2] * gain;
            mix[i * 2 + 1] += buffer[i * 2 + 1] * gain;
        }

        _gain = target;
        if (_stopping || frames < mix.Length / 2)
            End();
    }

    /// <summary>Lets time pass without sound.</summary>
    public void Skip(double seconds)
    {
        _place += (long)(seconds * AudioMixer.Rate);
        if (_stopping || (!loop && _place >= clip.FrameCount))
            End();
    }

    public void End()
    {
        IsOver = true;
        _reader?.Dispose();
        _reader = null;
    }

    /// <summary>A loop goes on with its first sample right after its last.</summary>
    private int Fill(Span<float> buffer)
    {
        var filled = _reader!.Read(buffer);
        while (loop && filled < buffer.Length / 2)
        {
            _reader.Rewind();
            var more = _reader.Read(buffer[(filled * 2)..]);
            if (more == 0)
                break;
            filled += more;
        }

        return filled;
    }
}
