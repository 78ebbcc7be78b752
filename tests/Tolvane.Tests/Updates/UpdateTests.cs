/*
 * Checks how the update manager reacts to a faked Android store. Start wraps a Store in the native
 * handler, hands it to a StoreUpdateManager and drives Initialize to its end on the headless game
 * of _run, so the tests can read the answer at once. The page test leaves the manager out and
 * calls the handler itself. Clock, reports and opened addresses are read from that same game.
 */
using Engine.Hosting;
using Tolvane.Common;
using Tolvane.Core.Conditionals;
using Tolvane.Updates;

namespace Tolvane.Tests.Updates;

public sealed class UpdateTests : IDisposable
{
    private readonly AssetRun _run = new(null, new ForceUpdateAsset
    {
        EnableForceUpdateFeatureOnAndroid = true,
        Func = new Conditional<bool> { FallbackValue = true },
    });

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    [InlineData(null, false)]
    public void The_player_is_asked_when_the_store_has_a_newer_build(int? ahead, bool expected)
    {
        // Adding a null int? gives null, so the third case stands for a store that answers without
        // a version, while 0 is the build already installed.
        var updates = Start(new Store { Version = CommonUtil.GetBuildVersionCode() + ahead });
        Assert.Equal(expected, updates.ShouldShowStoreUpdate());
    }

    [Fact]
    public void A_store_that_does_not_answer_delays_the_start_by_three_seconds()
    {
        Assert.False(Start(new Store { IsSilent = true }).ShouldShowStoreUpdate());
        // The game's own clock is read, not real time: the wait has to be at least the three
        // seconds, with up to one more for the steps around it.
        Assert.InRange(_run.Game.Host.Clock.Unscaled, 2.99, 4);
        Assert.Contains("[AndroidNativeUpdateHandler] GetAppUpdateInfo timed out.", _run.Game.Reports.Exceptions());
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void The_store_page_opens_where_the_update_fails(bool succeeds, int pages)
    {
        var handler = new AndroidNativeUpdateHandler(new Store { Version = 2, Succeeds = succeeds });
        _run.Game.Finish(handler.ShowNativeUpdatePromptAsync("https://store.example/numora", ""));
        Assert.Equal(pages, ((NoDesktop)_run.Game.Host.Desktop).OpenedAddresses.Count);
    }

    public void Dispose() => _run.Dispose();

    private StoreUpdateManager Start(Store store)
    {
        var manager = new StoreUpdateManager(new AndroidNativeUpdateHandler(store)).With();
        _run.Game.Finish(manager.Initialize());
        return manager;
    }

    private sealed class Store : IAppUpdates
    {
        public int? Version { get; init; }

        public bool IsSilent { get; init; }

        public bool Succeeds { get; init; }

        /// <summary>
        /// The silent store returns a task that nobody completes, so only a timeout in the caller
        /// can end the wait.
        /// </summary>
        public Task<int?> GetAvailableVersion() => IsSilent ? new TaskCompletionSource<int?>().Task : Task.FromResult(Version);

        public Task<bool> UpdateNow() => Task.FromResult(Succeeds);
    }
}
