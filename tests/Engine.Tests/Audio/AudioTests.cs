/*
 * Tests the sound by pulling samples out of the mixer by hand: Mix asks it for a number of frames,
 * and Loudness finds the highest peak among them. Each Mix goes on where the one before it
 * stopped, so the order and the length of these calls are the clock of a test. Loops, pauses,
 * fades and the end of voices are judged from the samples. One test lets the game's time run with
 * Advance instead, and the last two only read files.
 */
using Engine.Audio;
using Engine.Motion;
using Engine.Scene;
using Tests.Shared;

namespace Engine.Tests.Audio;

public sealed class AudioTests : GameTest
{
    private readonly AudioSource _source;

    public AudioTests() => _source = new Node("Speaker", Scene).Add<AudioSource>();

    [Fact]
    public void Music_goes_on_with_its_first_sample_right_after_its_last()
    {
        var music = Clip("bgm/chapter_reveal_bgm");
        (_source.Clip, _source.Loop) = (music, true);
        _source.Play();
        // Takes exactly one length of the clip, so the next Mix begins at the seam of the loop.
        var whole = Mix((int)music.FrameCount);
        var again = Mix(20000);

        Assert.Equal(40, music.Length, 0.001);
        // 20000 frames hold 40000 samples, which must be the same as the first 40000 of the first
        // round.
        Assert.Equal(whole.AsSpan(0, 40000), again.AsSpan());
        // With two samples to a frame, whole[^2] is the last one of the channel that again[0]
        // belongs to. A large step between them would be a click.
        Assert.True(Math.Abs(again[0] - whole[^2]) < 0.05f);
        Assert.True(Loudness(whole) > 0.01f);
    }

    [Fact]
    public void Sixteen_voices_sound_together_and_end_by_themselves()
    {
        var clip = Clip("sfx/coin");
        _source.PlayOneShot(clip, 0.05f);
        var one = Loudness(Mix(2000));
        // Lets the first voice run out, as it would otherwise add to the sixteen.
        Mix(AudioMixer.Rate);
        for (var i = 0; i < 16; i++)
            new Node("Speaker", Scene).Add<AudioSource>().PlayOneShot(clip, 0.05f);

        // Equal clips that start together have their peaks at the same moment, so the peaks add
        // up. At a volume of 0.05 the sixteen reach 0.8 of the clip's own peak, which leaves the
        // sum below full scale.
        Assert.Equal(16 * one, Loudness(Mix(2000)), 0.001);
        Mix(AudioMixer.Rate);
        Assert.Equal(0, Game.Host.Audio.VoiceCount);
    }

    /// <summary>This tone swings in time with the pace: what still rings would add up to a whistle.</summary>
    [Fact]
    public void Ten_coins_in_a_row_are_hardly_louder_than_one()
    {
        var clip = Clip("sfx/coin");
        _source.PlayOneShot(clip, 0.1f);
        var one = Loudness(Mix(AudioMixer.Rate));
        var loudest = 0f;
        for (var i = 0; i < 10; i++)
        {
            _source.PlayOneShot(clip, 0.1f);
            // A twentieth of a second passes between two coins, so all ten start within half a
            // second and overlap.
            loudest = Math.Max(loudest, Loudness(Mix(AudioMixer.Rate / 20)));
        }

        Assert.InRange(loudest, one, 1.6f * one);
    }

    [Fact]
    public void A_pause_and_its_end_are_no_click()
    {
        (_source.Clip, _source.Loop) = (Clip("bgm/chapter_reveal_bgm"), true);
        _source.Play();
        Mix(4 * AudioMixer.Rate);
        Game.Host.Audio.IsPaused = true;
        var end = Mix(4096);
        Game.Host.Audio.IsPaused = false;
        var begin = Mix(512);

        // The pause fades out: the first 50 frames are still heard, and from frame 1024 on there
        // is exact silence.
        Assert.True(Loudness(end[..100]) > 0.01f);
        Assert.Equal(0, Loudness(end[2048..]));
        // The return fades in as well: the first 10 frames are nearly silent, the last 50 of the
        // 512 are not.
        Assert.InRange(Loudness(begin[..20]), 0, 0.005f);
        Assert.True(Loudness(begin[^100..]) > 0.01f);
    }

    [Fact]
    public void Mute_pause_and_a_disabled_node_are_silent()
    {
        (_source.Clip, _source.Loop, _source.Mute) = (Clip("sfx/confetti"), true, true);
        _source.Play();
        Assert.Equal(0, Loudness(Mix(4096)));

        _source.Mute = false;
        // Play is not called again: the source went on behind the mute.
        Assert.True(Loudness(Mix(8192)) > 0);
        Game.Host.Audio.IsPaused = true;
        // This part is thrown away, since the fade into the pause may still be heard in it.
        Mix(4096);
        Assert.Equal(0, Loudness(Mix(4096)));
        Game.Host.Audio.IsPaused = false;
        _source.Node.SetActive(false);
        Mix(4096);
        Assert.Equal(0, Game.Host.Audio.VoiceCount);
        Assert.False(_source.IsPlaying);
    }

    [Fact]
    public void Without_a_device_a_clip_still_takes_its_time_and_the_volume_can_cross_over()
    {
        (_source.Clip, _source.Volume) = (Clip("sfx/correct"), 0.5f);
        _source.Play();
        // The volume falls to 0 by 0.5 s and rises again from 1.5 s to 2 s. The checks come at 0.9
        // s, 1.1 s and 2.1 s, so the clip has to end between the first two, though it is silent by
        // then.
        Tween.Volume(_source, 0, 0.5f);
        Tween.Volume(_source, 0.5f, 0.5f, delay: 1.5f);
        Advance(0.9);
        Assert.Equal((true, 0f), (_source.IsPlaying, _source.Volume));
        Advance(0.2);
        Assert.False(_source.IsPlaying);
        Advance(1);
        Assert.Equal(0.5f, _source.Volume);
    }

    [Fact]
    public void Everything_fades_out_and_in_again()
    {
        (_source.Clip, _source.Loop) = (Clip("bgm/chapter_reveal_bgm"), true);
        _source.Play();
        Mix(2 * AudioMixer.Rate);
        Game.Host.Audio.MasterVolume = 0;
        Assert.True(Loudness(Mix(AudioMixer.Rate / 5)) > 0.01f);
        // Together with the fifth of a second above, the fade has had 0.45 s when silence is
        // expected.
        Mix(AudioMixer.Rate / 4);
        Assert.Equal(0, Loudness(Mix(AudioMixer.Rate / 10)));
        Game.Host.Audio.MasterVolume = 1;
        Assert.InRange(Loudness(Mix(AudioMixer.Rate / 100)), 0, 0.02f);
    }

    [Fact]
    public void A_broken_file_is_named()
    {
        // The file exists but holds no sound, so it is its content that fails.
        var error = Assert.Throws<InvalidDataException>(() => AudioClip.Load(Path.Combine(Game.Host.ContentFolder, "style", "tokens.json")));

        Assert.Contains("tokens.json", error.Message);
    }

    [Fact]
    public void The_ends_of_a_file_tell_what_its_decoder_finds()
    {
        foreach (var path in Directory.EnumerateFiles(Path.Combine(Game.Host.ContentFolder, "sound"), "*.ogg", SearchOption.AllDirectories))
        {
            using var decoder = new NVorbis.VorbisReader(path);
            // VorbisHead has to find the same rate and number of samples as the full decoder, for
            // every sound of the game.
            Assert.Equal(new VorbisHead(decoder.SampleRate, decoder.TotalSamples), VorbisHead.Read(path));
        }
    }

    private AudioClip Clip(string name) => AudioClip.Load(Path.Combine(Game.Host.ContentFolder, "sound", name + ".ogg"));

    private float[] Mix(int frames)
    {
        var samples = new float[frames * 2];
        Game.Host.Audio.Mix(samples);
        return samples;
    }

    /// <summary>
    /// The highest peak of either channel, not an average, so a single loud sample counts.
    /// </summary>
    private static float Loudness(float[] samples) => samples.Max(Math.Abs);
}
