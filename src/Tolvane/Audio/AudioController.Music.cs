using Engine.Audio;
using Engine.Motion;
using Tolvane.Common;

namespace Tolvane.Audio;

public sealed partial class AudioController
{
    private const string BgmLabel = "bgm";
    private const string MainMusic = "bg_music";
    private const float FadeDuration = 0.5f;

    /// <summary>The new music plays unheard until then.</summary>
    private const float FadeInDelay = 1;

    private Task? _bgmPreload;
    private float _bgmVolume = 0.5f;
    private int _latestMusic;

    public void PlayBgMusic(string soundName, bool loop, bool blendMusic) =>
        PlayBgMusicTask(soundName, loop, blendMusic).FireAndForgetSafeAsync(Dudodu.Instance);

    /// <summary>
    /// Changes the music, with or without a fade. Of several calls the latest holds, whichever clip loads first; a clip
    /// that cannot be had leaves the present one playing.
    /// </summary>
    public async Task PlayBgMusicTask(string soundName, bool loop, bool blendMusic)
    {
        var request = ++_latestMusic;
        await PreloadBgm();
        var clip = await Assets.LoadAssetAsync<AudioClip>(soundName);
        if (_bgmSource == null || clip == null || request != _latestMusic)
            return;

        if (blendMusic)
            BlendTo(clip, loop, request);
        else
            SwitchTo(clip, loop);
    }

    public void PlayMainBgMusic(bool blendMusic) => PlayBgMusic(MainMusic, loop: true, blendMusic);

    public void StopBgMusic()
    {
        _latestMusic++;
        _bgmSource?.Stop();
    }

    public bool IsBgMusicBeingPlayed(string soundName) => _bgmSource?.Clip?.Name == soundName;

    public void UpdateMusicBgVolume(float newVolume)
    {
        _bgmVolume = newVolume;
        if (_bgmSource != null)
            _bgmSource.Volume = newVolume;
    }

    public void MusicToggled(bool enabled)
    {
        if (_mainSource != null && _otherSource != null)
            _mainSource.Mute = _otherSource.Mute = !enabled;
    }

    private Task PreloadBgm() =>
        _bgmPreload is { IsFaulted: false } ? _bgmPreload : _bgmPreload = Assets.PreloadAssetsAsync<AudioClip>(BgmLabel);

    private void SwitchTo(AudioClip clip, bool loop)
    {
        Tween.StopAll(_bgmSource!);
        _bgmSource!.Volume = 0;
        Begin(clip, loop);
        _bgmSource.Volume = _bgmVolume;
    }

    private void BlendTo(AudioClip clip, bool loop, int request)
    {
        Tween.StopAll(_bgmSource!);
        Fade(0).OnComplete(() =>
        {
            if (request == _latestMusic)
                Begin(clip, loop);
            Fade(_bgmVolume, FadeInDelay);
        });
    }

    /// <summary>The main music goes on unheard while another plays: begun anew each time, it would seldom come to its end.</summary>
    private void Begin(AudioClip clip, bool loop)
    {
        _otherSource!.Stop();
        _bgmSource = clip.Name == MainMusic ? _mainSource! : _otherSource;
        if (_bgmSource.IsPlaying)
            return;

        _bgmSource.Clip = clip;
        _bgmSource.Loop = loop;
        _bgmSource.Play();
    }

    private Movement Fade(float volume, float delay = 0) => Tween.Volume(_bgmSource!, volume, FadeDuration, delay: delay);
}
