/*
 * Starts the app and online service wrappers on fakes that fail in chosen places, and checks that
 * each start still finishes with the right states. BrokenServices throws for messages, documents
 * and events; ServerAccounts notes that a sign-in was tried and then fails like a lost connection.
 * The states are static on AppServicesWrapper, so they describe the latest start.
 */
using Tolvane.Network.Connectivity;
using Tolvane.Network.Local;
using Tolvane.Players;
using Tolvane.Services;

namespace Tolvane.Tests.Services;

public sealed class ServiceStartTests : IDisposable
{
    private readonly AssetRun _run = new();

    [Fact]
    public void Services_that_are_missing_stop_nobody()
    {
        // A problem text stands for a missing library. The start gives up before the single parts,
        // which is why crash reports stay NotInitialized instead of failing.
        var services = new AppServicesWrapper(new BrokenServices { Problem = "no library" });
        _run.Game.Finish(services.Initialize());
        Assert.Equal(AppServicesInitializedState.FailedToInitialize, AppServicesWrapper.AppServicesInitialized);
        Assert.Equal(AppServicesInitializedState.NotInitialized, AppServicesWrapper.CrashReportsInitialized);
        Assert.Empty(_run.Tracks.Rows);
    }

    [Fact]
    public void A_part_that_fails_leaves_the_others()
    {
        // Without a problem text the start goes on to the parts. Messages and documents throw,
        // each marking only its own state, and crash reports still come up.
        var services = new AppServicesWrapper(new BrokenServices()).With(_run.Start(new UserDataHandler()), new Ticking());
        _run.Game.Finish(services.Initialize());
        // The fake's LogEvent throws, and the exception must not reach the caller.
        services.SendGenericEvent("fails");
        Assert.Equal(AppServicesInitializedState.Initialized, AppServicesWrapper.AppServicesInitialized);
        Assert.Equal(AppServicesInitializedState.FailedToInitialize, AppServicesWrapper.MessagingInitialized);
        Assert.Equal(AppServicesInitializedState.Initialized, AppServicesWrapper.CrashReportsInitialized);
        Assert.Equal(AppServicesInitializedState.FailedToInitialize, AppServicesWrapper.CloudDocumentsInitialized);
        Assert.Contains("crash prev_session False", _run.Tracks.Rows);
    }

    [Fact]
    public void A_service_with_accounts_on_a_server_waits_for_the_connection()
    {
        LocalBackend.IsCutOff = true;
        // The check has to notice the cut before the service starts, or sign-in would be tried at
        // once.
        _run.Game.Wait(InternetCheck.ForceCheckInternet());
        var service = new ServerAccounts();
        var start = new OrrinServicesWrapper(service).Initialize();
        _run.Game.Advance(30);
        Assert.False(service.HasTried);

        LocalBackend.IsCutOff = false;
        _run.Game.Finish(start);
        Assert.True(service.HasTried);
        // The timeout is written to the reports, but a failed connection is not to count as an
        // exception.
        Assert.Contains("Request timeout", _run.Game.Reports.All());
        Assert.DoesNotContain("Request timeout", _run.Game.Reports.Exceptions());
    }

    public void Dispose() => _run.Dispose();

    private sealed class BrokenServices : IAppServices
    {
        public string? Problem { get; init; }

        public Task<string?> FindProblem() => Task.FromResult(Problem);

        public Task<string> GetInstanceId() => Task.FromResult("id");

        public void ReceiveMessages(Action<string> onToken, Action<string> onMessage) => throw new NotSupportedException();

        public void SetAnalyticsUser(string id)
        {
        }

        public void SetCrashUser(string id)
        {
        }

        public void SetCrashKey(string key, string? value)
        {
        }

        public void OpenDocuments() => throw new NotSupportedException();

        public void LogEvent(string name, IReadOnlyDictionary<string, object?> parameters) => throw new NotSupportedException();
    }

    private sealed class ServerAccounts : IOnlineServices
    {
        public bool HasTried { get; private set; }

        public bool IsSignedIn => false;

        public Task InitializeAsync(string environment) => Task.CompletedTask;

        public Task SignInAnonymouslyAsync()
        {
            // Set before the throw, so the test can tell a failed try from none. The throw comes
            // straight from the call, not through a faulted task.
            HasTried = true;
            throw new HttpRequestException("Request timeout");
        }
    }
}
