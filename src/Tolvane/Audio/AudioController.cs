using Engine.Audio;
using Tolvane.Assets;
using Tolvane.Core;
using Tolvane.Preferences;

namespace Tolvane.Audio;

/// <summary>
/// The one place that plays sound: effects by name on one source, the main music and what takes its place on two others. All
/// follow the player's switches.
/// </summary>
public sealed partial class AudioController : ComponentBaseManager
{
    private AudioSource? _audioSource;
    private AudioSource? _mainSource;
    private AudioSource? _otherSource;

    /// <summary>The one of both that is heard.</summary>
    private AudioSource? _bgmSource;

    public override List<Type> Dependencies { get; } = [typeof(AssetProvider), typeof(CommonPrefsManager)];

    /// <summary>Volume of effects that ask for none of their own.</summary>
    public float SfxVolume { get; private set; } = 0.55f;

    private AssetProvider Assets => Needed<AssetProvider>();

    private CommonPrefsManager Preferences => Needed<CommonPrefsManager>();

    public override async Task Initialize()
    {
        _audioSource = Node.Add<AudioSource>(source => source.Volume = SfxVolume);
        _bgmSource = _mainSource = Node.Add<AudioSource>(source => source.Volume = _bgmVolume);
        _otherSource = Node.Add<AudioSource>(source => source.Volume = 0);
        FollowPreferences();
        await PreloadSfx();
        PlayBgMusic(MainMusic, loop: true, blendMusic: false);
    }

    /// <summary>The voices go too: after a restart a second music would sound beside the new one.</summary>
    public override void Dispose()
    {
        _latestMusic++;
        Preferences.MusicToggled -= MusicToggled;
        Preferences.SfxToggled -= SfxToggled;
        _audioSource?.Destroy();
        _mainSource?.Destroy();
        _otherSource?.Destroy();
    }

    private void FollowPreferences()
    {
        Preferences.MusicToggled += MusicToggled;
        Preferences.SfxToggled += SfxToggled;
        MusicToggled(Preferences.MusicEnabled);
        SfxToggled(Preferences.SfxEnabled);
    }
}
