using Engine.Drawing;
using Engine.Timing;
using Numora.Board;
using Numora.Constants;
using Numora.Look;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Footer;
using Tolvane.Timing;
using Tolvane.Tracking;

namespace Numora.Duels;

/// <summary>The duels: when they open, how they begin, and where the player stands in them.</summary>
internal sealed partial class BattleModeFeature : BaseManager, IFooterFeature
{
    /// <summary>The joy over a won duel comes before an ad.</summary>
    private const float SecondsForResult = 1.8f;

    private BattleModeConfig? _config;

    public IFooterFeatureHandler FooterFeatureHandler { get; set; } = new BattlemodeFeatureHandler();

    public BattleModeProgressManager Progress { get; } = new();

    private static BattleModeRuntimes Runtimes => DependencyProvider.Get<RemoteConfigManager>().GetRemoteConfigData<BattleModeRuntimes>();

    private static PlayerProgressManager Player => DependencyProvider.Get<PlayerProgressManager>();

    public override async Task Initialize()
    {
        await Progress.Initialize();
        await Guard.Run(LoadIcons);
        Track.AddTracking(
            k: TrackingConstants.TRACK_DIALOG, o: GameTrackingConstants.TRACK_DUELS_STATS, f: Progress.GetCurrentStatsForTracking());
    }

    public override void Dispose() => Progress.Dispose();

    public bool IsBattleModeUnlocked() => !HasFailed && Player.TotalLevelsCompleted >= GetBattleModeUnlockLevel();

    /// <summary>Completed levels that open the duels.</summary>
    public int GetBattleModeUnlockLevel() => Runtimes.BattleModeUnlockPuzzles;

    public Sprite? GetSpriteForLeague(BattleModeLeague league) =>
        _config?.LeagueIcons.GetValueOrDefault(league) is { } icon ? Theme.Art(icon) : null;

    /// <summary>Shown to those who belong to them. The number holds for a month.</summary>
    public int GetEternalRankPlayersCount()
    {
        var season = Progress.SeasonStart;
        return new Random(StableHash.Of($"{(int)BattleModeLeague.EternalMaster}_{season.Month}_{season.Year}")).Next(1000, 9999);
    }

    /// <summary>Duels so far, the next level, and the league.</summary>
    public string GetTrackPForDuels() =>
        $"d_{GetTotalLevelsPlayed()}_{Player.GetBattleModeIndex()}_{(int)GetCurrentLeague()}";

    /// <summary>An ad may follow a duel, if the last one lies long enough behind.</summary>
    public async Task CheckAndShowIt()
    {
        var ads = DependencyProvider.Get<AdsManager>();
        if (!ads.CanShowInterstitialAd(false))
            return;

        Player.SetShouldShowITOnLevelStart(false);
        if (SavedTime.IsRunning(Progress.Data.LastItSeenTs, Runtimes.ItCoolDownInSeconds))
            return;

        await Delay.Seconds(SecondsForResult);
        if (await ads.GetNewItHandler().RequestIt())
            Progress.Change(data => data.LastItSeenTs = CommonUtil.GetCurrentTimestamp());
    }

    private async Task LoadIcons() =>
        _config = await DependencyProvider.Get<AssetProvider>().LoadAssetAsync<BattleModeConfig>(BattleModeConfig.Key);
}
