using Engine.Hosting;
using Engine.Timing;
using Newtonsoft.Json.Linq;
using Tolvane.Common;
using Tolvane.Consent;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Players;
using Tolvane.Services;
using Tolvane.Timing;

namespace Tolvane.Config.Remote;

/// <summary>
/// The settings that can change without a new version of the game. Its start ends when a document and the country are
/// known, and what the run begins with stays in force: a newer document waits for the next start.
/// </summary>
public sealed partial class RemoteConfigManager : BaseManager
{
    private const float SecondsWithoutAnswer = 3;
    private const float SecondsWithoutDocument = 1;

    /// <summary>Seconds for which a player's first start waits for an answer.</summary>
    private const double Patience = 8;

    private readonly RemoteConfigDataManager _remoteConfigDataManager = new();
    private readonly RemoteConfigurationService _service = new();

    public override List<Type> Dependencies { get; } =
    [
        typeof(GameCallbacksHandler), typeof(DeviceDetails), typeof(OrrinServicesWrapper), typeof(LocationDetailsFetcher),
        typeof(RuntimeCheatsManager),
    ];

    /// <summary>The document in force.</summary>
    public JObject? RuntimeJson => _remoteConfigDataManager.RemoteConfigDataString;

    /// <summary>The first start has gone on with the settings that ship with the game.</summary>
    public bool HasNoAnswer { get; private set; }

    private string CountryCode => Needed<DeviceDetails>().GetCountryCode();

    public override async Task Initialize()
    {
        await _remoteConfigDataManager.AsyncLoadDataAndRegisterHandler();
        DependencyProvider.BindInstance(_remoteConfigDataManager);
        _service.UserId = DependencyProvider.Get<UserDataHandler>().GamePlayerId;
        _service.EnvironmentId = Needed<GameCallbacksHandler>().GetEnvironmentId();
        RuntimeWrapper.Init(this);
        ExperimentWrapper.Init(this);
        Apply(await FetchFirst());
    }

    /// <summary>Asks for a newer document, for the next start.</summary>
    public void FetchRemoteConfig() => _service.FetchAsync().FireAndForgetSafeAsync(Dudodu.Instance);

    public override void Dispose()
    {
        _service.FetchCompleted = null;
        StringCache.Clear();
        Cache.Clear();
        _remoteConfigDataManager.Dispose();
    }

    /// <summary>
    /// Waits for a document and a country: they decide which game this player shall see. Where they do not come, the game
    /// goes on with what it knows, or with the settings that ship with it, and says so.
    /// </summary>
    private async Task<JObject> FetchFirst()
    {
        var clock = GameHost.Require().Clock;
        var end = clock.Realtime + Patience;
        while (true)
        {
            var answer = await TryFetch();
            var isKnown = answer != null && answer.Origin != ConfigOrigin.Default;
            var isLate = clock.Realtime >= end;
            if (isKnown && (CountryCode.Length > 0 || isLate))
                return answer!.Document;
            if (isLate)
                break;
            await Delay.Unscaled(answer == null ? SecondsWithoutAnswer : SecondsWithoutDocument);
        }

        HasNoAnswer = true;
        return await RemoteConfigurationService.ReadShipped();
    }

    private async Task<RemoteConfigurationAnswer?> TryFetch()
    {
        try
        {
            return await _service.FetchAsync();
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            Dudodu.LogException(exception);
            return null;
        }
    }

    private void Apply(JObject document)
    {
        _remoteConfigDataManager.RemoteConfigDataString = document;
        FillCaches(document);
        OverrideByCountry("_" + CountryCode);
        OverrideByDeveloper();
        ExperimentWrapper.FireExperimentSyncedTracking();
        RuntimeWrapper.OnRemoteConfigSynced();
        _service.FetchCompleted = KeepForNextStart;
        DependencyProvider.Get<TimeManager>().AttachTimedEvent(new RemoteConfigPeriodicFetch(this));
    }

    private void KeepForNextStart(RemoteConfigurationAnswer answer)
    {
        if (answer.Origin != ConfigOrigin.Remote)
            return;
        _remoteConfigDataManager.RemoteConfigDataString = answer.Document;
        RuntimeWrapper.OnRemoteConfigSynced();
    }
}
