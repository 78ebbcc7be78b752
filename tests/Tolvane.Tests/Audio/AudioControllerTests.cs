/*
 * Plays sounds and music through a real AudioController on a headless host and checks what comes
 * out as voice counts, volumes and samples. The constructor starts the preferences, then the
 * controller, and waits for bg_music, so each test begins with one voice already sounding. The
 * tests move time on with Advance and look at the audio sources below the shared scene object.
 */
using Engine.Audio;
using Engine.Scene;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Preferences;

namespace Tolvane.Tests.Audio;

public sealed class AudioControllerTests : IDisposable
{
    private readonly AssetRun _run = new();
    private readonly CommonPrefsManager _preferences;
    private readonly AudioController _audio;

    public AudioControllerTests()
    {
        _preferences = _run.Start(new CommonPrefsManager());
        // The controller is started with the preferences as its dependency, so they have to be
        // running first.
        _audio = _run.Start(DependencyProvider.DpSceneObject.Add<AudioController>(), _preferences);
        // Without this wait the voice counts below, which include the music, would depend on how
        // far loading had come.
        _run.Game.Wait(() => _audio.IsBgMusicBeingPlayed("bg_music"));
    }

    private int Voices => _run.Game.Host.Audio.VoiceCount;

    /// <summary>
    /// Looked up anew at each access, so during a blend it moves to the new source as soon as the
    /// controller names that clip as playing. Single throws if no source or more than one fits.
    /// </summary>
    private AudioSource Music => Sources.Single(source => source.Clip is { } clip && _audio.IsBgMusicBeingPlayed(clip.Name));

    /// <summary>
    /// Relies on the order of the sources below the scene object: the one for effects has to come
    /// first.
    /// </summary>
    private AudioSource Effects => Sources[0];

    private static List<AudioSource> Sources => [.. DependencyProvider.DpSceneObject.GetAllInChildren<AudioSource>()];

    [Fact]
    public void Every_sound_that_the_game_names_is_there()
    {
        string[] names =
        [
            "select_cell", "release_cell", "correct", "incorrect", "level_open", "level_outro", "level_complete", "hint_powerup",
            "coin_spawn", "coin", "water_add", "chapter_reveal", "meter_sound", "confetti", "bm_player_lose", "bm_upgrade",
            "tick_short", "match_found", "leaderboard_place", "leaderboard_move", "leaderboard_league_upgrade",
            "jigsaw_puzzle_completed_sound", "bonus_puzzle_correct", "bonus_puzzle_incorrect", "bonus_puzzle_streak_fx", "button_tap",
        ];
        foreach (var name in names)
            _audio.PlaySound(name);

        // One voice for each of the 26 names and one for the music make 27. No time passes before
        // the count, so short sounds are still in it.
        Assert.Equal(names.Length + 1, Voices);
        Assert.Empty(_run.Game.Reports.Exceptions());
    }

    [Fact]
    public void Effects_have_their_volume_and_follow_the_switch()
    {
        _audio.PlaySound("correct", 0.7f);
        Assert.Equal(0.7f, Effects.Volume);
        _audio.PlaySound("correct");
        // A call without a volume goes back to 0.55 and does not keep the 0.7 of the call before.
        Assert.Equal(0.55f, Effects.Volume);

        _preferences.SfxEnabled = false;
        Assert.True(Effects.Mute);
        Assert.False(Music.Mute);
    }

    [Fact]
    public void Ten_coins_that_land_at_once_are_no_louder_than_one()
    {
        for (var coin = 0; coin < 10; coin++)
            _audio.PlaySound("coin");
        _run.Game.Advance(0.05);
        // The ten calls share one voice; with the music that makes 2, not 11.
        Assert.Equal(2, Voices);
    }

    [Fact]
    public void A_sound_that_is_still_to_come_goes_with_its_owner()
    {
        var (stays, leaves) = (new Node("Stays"), new Node("Leaves"));
        _audio.PlayOneShotWithDelay("coin", 1, 0.2f, stays.Add<AudioSource>());
        _audio.PlayOneShotWithDelay("coin_spawn", 1, 0.2f, leaves.Add<AudioSource>());
        // Destroyed before its delay of 0.2 seconds is over, so its sound must not start.
        leaves.Destroy();
        _run.Game.Advance(0.1);
        Assert.Equal(1, Voices);
        _run.Game.Advance(0.2);
        // After 0.3 seconds in all, the sound of the living node has joined the music; a third
        // voice would belong to the destroyed one.
        Assert.Equal(2, Voices);
    }

    [Fact]
    public void Music_fades_over_to_the_latest_choice()
    {
        _audio.PlayBgMusic("chapter_reveal_bgm", loop: true, blendMusic: true);
        _audio.PlayBgMusic("bp_bg_music", loop: true, blendMusic: true);
        // The first drop below 0.5 marks the start of the fade, and the times below count from
        // here: the new clip is silent at 0.6 and 1.4 seconds and at full volume by 2.1.
        _run.Game.Headless.AdvanceUntil(() => Music.Volume < 0.5f);
        _run.Game.Advance(0.6);
        Assert.Equal(("bp_bg_music", 0f), (Music.Clip!.Name, Music.Volume));
        _run.Game.Advance(0.8);
        Assert.Equal(0, Music.Volume);
        _run.Game.Advance(0.7);
        Assert.Equal(0.5f, Music.Volume);
    }

    [Fact]
    public void The_main_music_goes_on_after_another()
    {
        var heard = new List<float>();
        _run.Game.Host.Audio.Listener = samples => heard.AddRange(samples);
        _audio.StopBgMusic();
        var beginning = Hear("bg_music");
        Hear("bp_bg_music");
        // Different samples show that the main music went on from where it was left; after
        // StopBgMusic it starts from its beginning again.
        Assert.NotEqual(beginning, Hear("bg_music"));
        _audio.StopBgMusic();
        Assert.Equal(beginning, Hear("bg_music"));

        List<float> Hear(string music)
        {
            _run.Game.Finish(_audio.PlayBgMusicTask(music, loop: true, blendMusic: false));
            _run.Game.Advance(0.1);
            // Drops what was heard during loading and the first 0.1 seconds, so that each result
            // covers the same half second of playing.
            heard.Clear();
            _run.Game.Advance(0.5);
            return [.. heard];
        }
    }

    [Fact]
    public void Music_that_cannot_be_had_leaves_the_present_one()
    {
        _run.Game.Finish(_audio.PlayBgMusicTask("no_such_music", loop: true, blendMusic: false));
        Assert.True(_audio.IsBgMusicBeingPlayed("bg_music"));
        Assert.Equal(1, Voices);
    }

    [Fact]
    public void Nothing_sounds_after_the_end()
    {
        _audio.PlayBgMusic("bp_bg_music", loop: true, blendMusic: true);
        _audio.Dispose();
        // Longer than a whole blend, so music that was still waiting to fade in would be noticed.
        _run.Game.Advance(3);
        Assert.Equal(0, Voices);
    }

    public void Dispose() => _run.Dispose();
}
