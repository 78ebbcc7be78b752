/*
 * Brings up the app services in a fixed order and publishes the result of each stage in static
 * state that other code can read without an instance. Initialize first checks the provider and
 * starts analytics; a failure there ends the start-up, and the later stages keep NotInitialized.
 * Messages, crash reports and documents follow, each with its own catch, so one can fail without
 * holding back the next. The Send methods shape their values into a dictionary and pass through
 * Log, which reports a failing service instead of throwing.
 */
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Network;
using Tolvane.Players;
using Tolvane.Services.Local;
using Tolvane.Timing;
using Tolvane.Tracking;

namespace Tolvane.Services;

/// <summary>
/// Starts analytics, crash reports, messages and documents, and tells how far each of them got: others wait for them.
/// What fails there never stops the boot.
/// </summary>
internal sealed class AppServicesWrapper(IAppServices services) : BaseManager
{
    public static AppServicesInitializedState AppServicesInitialized { get; private set; }

    /// <summary>Says only when messages cannot be had.</summary>
    public static AppServicesInitializedState MessagingInitialized { get; private set; }

    public static AppServicesInitializedState CrashReportsInitialized { get; private set; }

    public static AppServicesInitializedState CloudDocumentsInitialized { get; private set; }

    public override List<Type> Dependencies { get; } = [typeof(UserDataHandler), typeof(TimeManager)];

    public static ICrashReportsUtils GetCrashReportsUtils() => new LocalCrashReportsUtils();

    public override async Task Initialize()
    {
        // The states are static and outlive an instance, so a second start must clear what the
        // earlier one left before anyone reads it.
        AppServicesInitialized = MessagingInitialized = CrashReportsInitialized = CloudDocumentsInitialized = AppServicesInitializedState.NotInitialized;
        try
        {
            // A reported problem is thrown into the catch below, so a missing dependency and a
            // failing call end the same way: FailedToInitialize, one logged exception, no later
            // stage.
            if (await services.FindProblem() is { } problem)
                throw new InvalidOperationException($"Could not resolve all AppServices dependencies: {problem}");
            AppServicesInitialized = AppServicesInitializedState.Initialized;
            // Still inside the try: if the instance id cannot be had, the Initialized set just
            // above is turned into FailedToInitialize.
            await StartAnalytics();
        }
        catch (Exception exception)
        {
            AppServicesInitialized = AppServicesInitializedState.FailedToInitialize;
            Dudodu.LogException(exception);
            return;
        }

        StartMessages();
        StartCrashReports();
        OpenDocuments();
    }

    /// <summary>
    /// The delegate set in StartAnalytics is static and captures this instance; clearing it stops
    /// web requests from logging through a disposed wrapper.
    /// </summary>
    public override void Dispose() => WebRequestUtils.LogAnalyticsEvent = null;

    /// <summary>
    /// The caller's dictionary is nested whole under the single key "parameters", not spread over
    /// the event; null stays as a null value.
    /// </summary>
    public void SendGenericEvent(string name, IReadOnlyDictionary<string, object>? parameters = null) =>
        Log(name, new() { ["parameters"] = parameters });

    public void SendPurchaseEvent(string packId, decimal price, string currency) => Log(
        "purchase", new() { ["item_name"] = packId, ["price"] = CommonUtil.ConvertDecimalToDouble(price), ["currency"] = currency });

    /// <summary>
    /// The currency is fixed, so revenue has to arrive in US dollars.
    /// </summary>
    public void SendAdRevenueEvent(string mediation, string network, double revenue, string country, string adType) => Log("ad_impression", new()
    {
        ["ad_platform"] = mediation,
        ["ad_source"] = network,
        ["ad_format"] = adType,
        ["value"] = revenue,
        ["country"] = country,
        ["currency"] = "USD",
    });

    private async Task StartAnalytics()
    {
        Track.AddTracking("app_services", TrackingConstants.TRACK_APP_INSTANCE_ID, await services.GetInstanceId());
        Track.AddTracking(TrackingConstants.TRACK_INIT, TrackingConstants.TRACK_INIT_FUNNEL, "app_services_init");
        WebRequestUtils.LogAnalyticsEvent = (name, parameter, value) => Log(name, new() { [parameter] = value });
    }

    private void StartMessages()
    {
        try
        {
            services.ReceiveMessages(
                token => Dudodu.Log($"Received Registration Token: {token}"),
                message => Dudodu.Log($"Received a new message from: {message}"));
        }
        catch (Exception)
        {
            // The game does without.
            MessagingInitialized = AppServicesInitializedState.FailedToInitialize;
        }
    }

    private void StartCrashReports()
    {
        try
        {
            var user = Needed<UserDataHandler>();
            services.SetAnalyticsUser(user.GamePlayerId);
            services.SetCrashUser(user.UserId);
            services.SetCrashKey("UserId", user.UserId);
            // Set as soon as the user is known to the crash service; the keys and tracking after
            // it are extras.
            CrashReportsInitialized = AppServicesInitializedState.Initialized;
            services.SetCrashKey("tsig", Needed<TimeManager>().GetTimeSpentInGame().ToString());
            services.SetCrashKey("gpi", user.GamePlayerId);
            Dudodu.ProcessQueue();
            Track.AddTracking(TrackingConstants.TRACK_CRASH, "prev_session", GetCrashReportsUtils().DidCrashInPreviousExecution.ToString());
        }
        catch (Exception exception)
        {
            // A throw from SetCrashUser finds NotInitialized and marks the failure, while one from
            // the "tsig" key comes after Initialized and leaves that standing.
            if (CrashReportsInitialized == AppServicesInitializedState.NotInitialized)
                CrashReportsInitialized = AppServicesInitializedState.FailedToInitialize;
            Dudodu.LogException(exception);
        }
    }

    private void OpenDocuments()
    {
        try
        {
            // Returning without an exception is what counts as success here.
            services.OpenDocuments();
            CloudDocumentsInitialized = AppServicesInitializedState.Initialized;
        }
        catch (Exception exception)
        {
            CloudDocumentsInitialized = AppServicesInitializedState.FailedToInitialize;
            Dudodu.LogException(exception);
        }
    }

    private void Log(string name, Dictionary<string, object?> parameters) => Guard.Run(() => services.LogEvent(name, parameters));
}
