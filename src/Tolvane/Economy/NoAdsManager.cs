using Engine.Scene;
using Engine.Timing;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Screens;

namespace Tolvane.Economy;

/// <summary>Whether the player is free of ads, by purchase or as a gift, and which product is on offer for it.</summary>
public sealed class NoAdsManager : BaseManager
{
    private const float ToasterSeconds = 3.5f;

    private readonly AdsFreeDataManager _adsFreeDataManager = new();
    private AdsManager? _adsManager;
    private NoAdsPackageAsset? _noAdsPackageConfig;
    private NoAdsRuntimeObject? _runtimeObject;

    public override List<Type> Dependencies { get; } = [typeof(AssetProvider), typeof(RemoteConfigManager), typeof(SignalBus)];

    public override List<Type> SoftDependencies { get; } = [typeof(AdsManager)];

    public bool IsAdsFree => _adsFreeDataManager.IsAdsFree;

    /// <summary>The player is not free of ads, and can change that.</summary>
    public bool IsForSale => !IsAdsFree
        && DependencyProvider.TryGetInstance<StoreManager>()?.InitializedProducts.ContainsKey(GetDefaultNoAdsPackageId()) == true;

    private SignalBus Bus => Needed<SignalBus>();

    /// <summary>"Remove ads" at the banner, once there is one.</summary>
    public Node? BannerButton
    {
        get;
        set
        {
            field = value;
            ShowOrHideBannerButton();
        }
    }

    public override void SetSoftDependencies(Dictionary<Type, IManager> dependencies) => _adsManager = dependencies.Get<AdsManager>();

    public override async Task Initialize()
    {
        // Who has paid for a game without ads has one, whatever fails here.
        Guard.Run(ReadPackages);
        await Guard.Run(_adsFreeDataManager.AsyncLoadDataAndRegisterHandler);
        Bus.Register<OnBannerToggled>(OnBannerToggled);
        Bus.Register<OnAdsFreePurchased>(OnAdsFreePurchased);
    }

    /// <summary>Frees the player of ads, or takes that back.</summary>
    public void SetAdsFreeRewarded(bool value) => _adsFreeDataManager.Change(data => data.AdsFreeRewarded = value);

    /// <summary>Of the product on offer, from 0.</summary>
    public int GetIndex() => _runtimeObject?.NoAdsPackageIndex ?? 0;

    public IReadOnlyList<string> GetAllNoAdsPackageId() => _noAdsPackageConfig?.ProductIds ?? [];

    /// <summary>The product on offer; empty where there is none.</summary>
    public string GetDefaultNoAdsPackageId() => GetAllNoAdsPackageId().ElementAtOrDefault(GetIndex()) ?? "";

    public void ShowOrHideBannerButton()
    {
        if (BannerButton.Alive())
            BannerButton.SetActive(IsForSale && _adsManager?.CanShowBannerAd() == true);
    }

    public override void Dispose()
    {
        Bus.Unregister<OnBannerToggled>(OnBannerToggled);
        Bus.Unregister<OnAdsFreePurchased>(OnAdsFreePurchased);
        _adsFreeDataManager.Dispose();
    }

    private void ReadPackages()
    {
        _noAdsPackageConfig = Needed<AssetProvider>().LoadConfigAssetAsync<NoAdsPackageAsset>();
        if (_noAdsPackageConfig is { } packages)
            _runtimeObject = Needed<RemoteConfigManager>().GetRemoteConfigData(packages.RuntimeName, packages.RuntimeObject) as NoAdsRuntimeObject;
        else
            Dudodu.LogWarning("skipping NoAdsPackageConfig");
    }

    private void OnBannerToggled(OnBannerToggled signal) => ShowOrHideBannerButton();

    /// <summary>Who had it as a gift keeps it for good now, and is told nothing new.</summary>
    private void OnAdsFreePurchased(OnAdsFreePurchased signal)
    {
        var wasAdsFree = IsAdsFree;
        if (_adsFreeDataManager.DataModifier.AdsFreePurchaseTs == 0)
            _adsFreeDataManager.Change(data => data.AdsFreePurchaseTs = CommonUtil.GetCurrentTimestamp());
        if (wasAdsFree)
            return;

        Thank(signal.IsRestored).FireAndForgetSafeAsync(Dudodu.Instance);
        ShowOrHideBannerButton();
        _adsManager?.HideBannerAd("ads_free");
    }

    /// <summary>What else was bought with it is seen first, and may lead on to another screen.</summary>
    private static async Task Thank(bool isRestored)
    {
        await ScreenManager.WaitForAllPopupsToClose();
        await Delay.Frame();
        await DependencyProvider.Get<ScreenManager>().ShowToaster(
            isRestored ? "Your Purchase was restored. Enjoy Ads Free Experience" : "Your Purchase is successful. Enjoy Ads Free Experience",
            toasterStayDuration: ToasterSeconds);
    }
}
