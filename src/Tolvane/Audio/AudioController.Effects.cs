using Engine.Audio;
using Engine.Scene;
using Tolvane.Common;

namespace Tolvane.Audio;

public sealed partial class AudioController
{
    private const string SfxLabel = "sfx";

    private Task? _sfxPreload;
    private bool _sfxSoundsLoaded;

    /// <summary>Plays a sound once, over what else sounds already.</summary>
    /// <param name="soundName">Its address: the file's name without extension.</param>
    /// <param name="volume">0 to 1; below 0 the usual volume of effects.</param>
    /// <param name="audioSource">Another source than that of the effects.</param>
    public void PlaySound(string soundName, float volume = -1, AudioSource? audioSource = null) =>
        Play(soundName, volume, audioSource, static (source, clip) => source.PlayOneShot(clip));

    /// <summary>As <see cref="PlaySound"/>, in place of what the source plays.</summary>
    public void PlaySoundNormal(string soundName, float volume = -1, AudioSource? audioSource = null) =>
        Play(soundName, volume, audioSource, static (source, clip) =>
        {
            source.Clip = clip;
            source.Play();
        });

    /// <summary>The delay is real time, whatever the game's time scale. Nothing sounds any more once the owner has gone.</summary>
    public void PlayOneShotWithDelay(string soundName, float volume, float delay, Component owner, AudioSource? audioSource = null) =>
        ThreadDispatcher.InvokeOnMainThread(
            () =>
            {
                if (owner.Alive())
                    PlaySound(soundName, volume, audioSource);
            },
            delay,
            unscaledTime: true);

    public void UpdateSfxVolume(float newVolume) => SfxVolume = newVolume;

    public void ToggleMuteOneShot(bool shouldMute)
    {
        if (_audioSource != null)
            _audioSource.Mute = shouldMute;
    }

    public void SfxToggled(bool enabled) => ToggleMuteOneShot(!enabled);

    /// <summary>Loads every effect, so that playing one needs no waiting. Calls while that runs share it.</summary>
    public Task PreloadSfx() => _sfxPreload is { IsFaulted: false } ? _sfxPreload : _sfxPreload = LoadSfx();

    private async Task LoadSfx()
    {
        await Assets.PreloadAssetsAsync<AudioClip>(SfxLabel);
        _sfxSoundsLoaded = true;
    }

    private void Play(string soundName, float volume, AudioSource? audioSource, Action<AudioSource, AudioClip> play)
    {
        if (!_sfxSoundsLoaded)
        {
            Dudodu.LogError("SFX Sounds Not Loaded");
            PreloadSfx().FireAndForgetSafeAsync(Dudodu.Instance);
            return;
        }

        try
        {
            if ((audioSource ?? _audioSource) is not { } source || Assets.LoadAsset<AudioClip>(soundName) is not { } clip)
                return;

            source.Volume = volume < 0 ? SfxVolume : volume;
            play(source, clip);
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
        }
    }
}
