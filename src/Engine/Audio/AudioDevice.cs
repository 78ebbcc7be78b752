/*
 * Opens a stereo float stream on SDL's default playback device and feeds it from the mixer.
 * TryOpen starts the audio subsystem, makes a handle to the new object and opens the stream. From
 * then on SDL calls Fill, which finds the object again through the handle and lets Put mix the
 * samples and hand them over.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Running;
using SDL;
using static SDL.SDL3;

namespace Engine.Audio;

/// <summary>The system's sound output. It asks the mixer for samples on a thread of its own.</summary>
internal sealed unsafe class AudioDevice : IDisposable
{
    private readonly AudioMixer _mixer;
    /// <summary>
    /// A native callback carries a pointer but no managed reference; the handle stands in for one
    /// and keeps this object from being collected until Dispose frees it.
    /// </summary>
    private readonly GCHandle _self;
    private float[] _samples = new float[4096];
    private SDL_AudioStream* _stream;

    private AudioDevice(AudioMixer mixer)
    {
        _mixer = mixer;
        _self = GCHandle.Alloc(this);
    }

    public static AudioDevice? TryOpen(AudioMixer mixer, IErrorSink log)
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            log.Log($"No sound: {SDL_GetError()}");
            return null;
        }

        var device = new AudioDevice(mixer);
        if (device.Open())
            return device;

        // The error is read before Dispose, whose own SDL calls could replace it.
        log.Log($"No sound device: {SDL_GetError()}");
        device.Dispose();
        return null;
    }

    public void Dispose()
    {
        // The stream goes before the handle, as Fill may look up the handle for as long as the
        // stream lives.
        if (_stream != null)
            SDL_DestroyAudioStream(_stream);
        _stream = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        if (_self.IsAllocated)
            _self.Free();
    }

    private bool Open()
    {
        var format = new SDL_AudioSpec { channels = 2, format = SDL_AUDIO_F32, freq = AudioMixer.Rate };
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(_self));
        // SDL opens such a stream paused; without the resume Fill would not be asked for samples.
        return _stream != null && SDL_ResumeAudioStreamDevice(_stream);
    }

    /// <summary>Nothing may be thrown into the system's thread.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(IntPtr self, SDL_AudioStream* stream, int bytesWanted, int total)
    {
        try
        {
            // 8192 bytes are 2048 floats, which make 1024 pairs.
            if (bytesWanted > 0 && GCHandle.FromIntPtr(self).Target is AudioDevice device)
                device.Put(stream, bytesWanted / sizeof(float));
        }
        catch (Exception exception)
        {
            Guarded.Report(exception, null);
        }
    }

    private void Put(SDL_AudioStream* stream, int count)
    {
        if (_samples.Length < count)
            _samples = new float[count];

        _mixer.Mix(_samples.AsSpan(0, count));
        fixed (float* samples = _samples)
            SDL_PutAudioStreamData(stream, (IntPtr)samples, count * sizeof(float));
    }
}
