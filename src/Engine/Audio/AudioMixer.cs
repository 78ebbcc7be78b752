using Engine.Running;

namespace Engine.Audio;

/// <summary>Mixes all voices for one device; without a device it only keeps time.</summary>
public sealed class AudioMixer : IDisposable
{
    /// <summary>Samples a second, of each side.</summary>
    public const int Rate = 44100;

    private const int MostVoices = 32;
    private const int LongestBlock = 2048;
    private const float FadeSeconds = 0.4f;

    /// <summary>Milliseconds until a device asks for more; one that hangs is not waited for.</summary>
    private const int LongestGoodbye = 100;

    private readonly Lock _lock = new();
    private readonly List<Voice> _voices = [];
    private readonly float[] _buffer = new float[LongestBlock];
    private AudioDevice? _device;
    private double _unheard;
    private float _heardVolume = 1;
    private volatile bool _isSilent;

    /// <summary>Hears every frame where there is no device: left and right in turn.</summary>
    public Action<ReadOnlySpan<float>>? Listener { get; set; }

    /// <summary>0 to 1, over everything. What sounds gets there by fading.</summary>
    public float MasterVolume { get; set; } = 1;

    public int VoiceCount
    {
        get
        {
            lock (_lock)
                return _voices.Count;
        }
    }

    /// <summary>Silent within the next few milliseconds, as a sudden end would click; then every voice waits where it is.</summary>
    internal bool IsPaused { get; set; }

    public void Dispose()
    {
        IsPaused = true;
        if (_device != null)
            SpinWait.SpinUntil(() => _isSilent, LongestGoodbye);
        _device?.Dispose();
        _device = null;
        foreach (var voice in _voices)
            voice.End();
        _voices.Clear();
    }

    /// <summary>Looks for a sound device; a machine without one plays in silence.</summary>
    internal void OpenDevice(IErrorSink log) => _device ??= AudioDevice.TryOpen(this, log);

    /// <summary>The next samples of everything that sounds, left and right in turn.</summary>
    internal void Mix(Span<float> stereo)
    {
        stereo.Clear();
        if (IsPaused && _isSilent)
            return;

        lock (_lock)
        {
            for (var at = 0; at < stereo.Length; at += LongestBlock)
                MixBlock(stereo[at..Math.Min(stereo.Length, at + LongestBlock)]);
        }
    }

    /// <summary>Without a device the sounds' time goes on with the frames.</summary>
    internal void Step(float seconds)
    {
        if (_device != null)
            return;

        if (Listener != null)
            LetListen(Listener, seconds);
        else if (VoiceCount > 0)
            Skip(seconds);
    }

    internal Voice Play(AudioSource source, AudioClip clip, bool loop, float? ownVolume)
    {
        if (ownVolume != null)
            StopAll(voice => voice.IsOneShot && voice.Source == source && voice.Clip == clip);
        var voice = new Voice(source, clip, loop, ownVolume);
        lock (_lock)
        {
            if (_voices.Count >= MostVoices)
                _voices.Find(static other => other.IsOneShot)?.Stop();
            _voices.Add(voice);
        }

        return voice;
    }

    internal void StopAll(Predicate<Voice> which)
    {
        lock (_lock)
            _voices.FindAll(which).ForEach(static voice => voice.Stop());
    }

    private void Skip(float seconds)
    {
        lock (_lock)
        {
            foreach (var voice in _voices)
                voice.Skip(seconds);
            _voices.RemoveAll(static voice => voice.IsOver);
        }
    }

    private void LetListen(Action<ReadOnlySpan<float>> listener, float seconds)
    {
        _unheard += seconds * Rate;
        var samples = new float[2 * (int)_unheard];
        _unheard -= samples.Length / 2;
        Mix(samples);
        listener(samples);
    }

    private void MixBlock(Span<float> block)
    {
        var step = block.Length / 2f / (Rate * FadeSeconds);
        _heardVolume = Math.Clamp(MasterVolume, _heardVolume - step, _heardVolume + step);
        _isSilent = IsPaused;
        foreach (var voice in _voices)
            MixVoice(voice, block, _isSilent ? 0 : _heardVolume);
        _voices.RemoveAll(static voice => voice.IsOver);
        for (var i = 0; i < block.Length; i++)
            block[i] = Math.Clamp(block[i], -1, 1);
    }

    private void MixVoice(Voice voice, Span<float> block, float volume)
    {
        try
        {
            voice.Mix(block, _buffer.AsSpan(0, block.Length), volume);
        }
        catch (Exception exception)
        {
            voice.End();
            Guarded.Report(exception, voice.Source);
        }
    }
}
