using Engine.Audio;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Preferences;

namespace Tolvane.Audio;

/// <summary>
/// The one place that plays sound: effects by name on one source, the music on another. Both follow the player's
/// switches.
/// </summary>
public sealed partial class AudioController : ComponentBaseManager
{
    private AssetProvider? _assetProvider;
    private CommonPrefsManager? _commonPrefsManager;
    private AudioSource? _audioSource;
    private AudioSource? _bgmSource;

    public override List<Type> Dependencies { get; } = [typeof(AssetProvider), typeof(CommonPrefsManager)];

    /// <summary>Volume of effects that ask for none of their own.</summary>
    public float SfxVolume { get; private set; } = 0.5f;

    public override void SetDependencies(Dictionary<Type, IManager> dependencies)
    {
        _assetProvider = dependencies.Get<AssetProvider>();
        _commonPrefsManager = dependencies.Get<CommonPrefsManager>();
    }

    public override async Task Initialize()
    {
        try
        {
            _audioSource = Node.Add<AudioSource>(source => source.Volume = SfxVolume);
            _bgmSource = Node.Add<AudioSource>(source => source.Volume = _bgmVolume);
            FollowPreferences(_commonPrefsManager ?? throw new ArgumentNullException(nameof(CommonPrefsManager)));
            await PreloadSfx();
            PlayBgMusic(MainMusic, loop: true, blendMusic: false);
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
        }
    }

    /// <summary>The voices go too: after a restart a second music would sound beside the new one.</summary>
    public override void Dispose()
    {
        _latestMusic++;
        if (_commonPrefsManager != null)
        {
            _commonPrefsManager.MusicToggled -= MusicToggled;
            _commonPrefsManager.SfxToggled -= SfxToggled;
        }

        _audioSource?.Destroy();
        _bgmSource?.Destroy();
    }

    private void FollowPreferences(CommonPrefsManager preferences)
    {
        preferences.MusicToggled += MusicToggled;
        preferences.SfxToggled += SfxToggled;
        MusicToggled(preferences.MusicEnabled);
        SfxToggled(preferences.SfxEnabled);
    }
}
