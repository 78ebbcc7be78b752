/*
 * Runs the row that gives a reward for a watched video. The refilling feature holds the count, and
 * Show copies it to the marks, the text and the button: at Initialize, at each change while the
 * row is enabled, and after a video. A click leads to Watch while videos are left and to TellWait
 * otherwise. Whoever builds the row has to set RemainingW2ECount and fill Marks before Show first
 * runs.
 */
using Engine.Scene;
using Numora.Economy;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Economy.RefillingVideos;
using Tolvane.Grants;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Store;
using Tolvane.Timing;

namespace Numora.Store.Rows;

/// <summary>Gives coins for a video. There are so many, and each comes back after a while.</summary>
internal sealed class QivStoreW2EBehaviour : StoreConfigBehaviour
{
    private const string Offer = "store_w2e";

    private readonly RefillingW2EFeature _feature =
        DependencyProvider.Get<QivRefillingW2EManager>().GetRefillingW2EFeature(QivRefillingW2EFeatures.Store);

    public override string PlatformProductId => "w2e";

    public required InventoryGrantItem Reward { get; init; }

    public required ButtonFace Button { get; init; }

    /// <summary>One for each video of a full counter.</summary>
    public List<PartView> Marks { get; } = [];

    public VelkoText RemainingW2ECount { get; set; } = null!;

    /// <summary>
    /// Comes to 0 when the feature is of another type; the row then has no marks.
    /// </summary>
    public int Total => (_feature as StoreRefillingW2EFeature)?.Runtime.TotalCount ?? 0;

    public override void Initialize(StoreRowConfig config, Rect2D? viewPort)
    {
        base.Initialize(config, viewPort);
        Show(_feature.GetRemainingCount());
    }

    public void OnButtonClicked()
    {
        TrackClick();
        if (_feature.GetRemainingCount() > 0)
            Watch().FireAndForgetSafeAsync(Dudodu.Instance);
        else
            TellWait();
    }

    protected override void OnEnabled() => _feature.OnRemainingCountChanged += Show;

    protected override void OnDisabled() => _feature.OnRemainingCountChanged -= Show;

    private async Task Watch()
    {
        // Without a finished watch nothing is given and nothing is taken from the count.
        if (!await RewardedVideo.Watch(Offer))
            return;

        // The reward is given and the video counted before the check below, so a player whose
        // store went away during the video still gets the coins. What follows the check touches
        // the row and needs it alive.
        DependencyProvider.Get<InventoryManager>().AddToInventory(Reward, Offer);
        _feature.Deduct(1);
        if (!this.Alive())
            return;

        Show(_feature.GetRemainingCount());
        GrantPopups.Open(new GenericGrantPopupData(Reward, 0) { TrackG = PlatformProductId });
    }

    private void TellWait()
    {
        // Without a running countdown the time is written as 0.
        var time = TimeFormat.GetTimerStringWithFormat(_feature.CountDownEvent?.RemainingTime ?? 0, TimeFormatEnum.DEFAULT);
        // The time is filled in after localising, because the key itself holds the named place
        // {time}, which translations have to keep.
        var text = LocalizationManager.Localize("Available in {time}").Replace("{time}", time, StringComparison.Ordinal);
        DependencyProvider.Get<ScreenManager>().ShowToaster(text).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private void Show(int left)
    {
        // The marks empty from the right: with 5 marks and 2 videos left, the first two are lit
        // and the other three are not.
        for (var i = 0; i < Marks.Count; i++)
            Marks[i].Part = VideoRow.Mark(i < left);
        RemainingW2ECount.SetText(LocalizationManager.KeyFor(left, "{0} video left", "{0} videos left"), left);
        // The button merely looks disabled. It has to go on taking clicks, since a click at 0 is
        // what brings up the waiting time.
        Button.LooksDisabled = left <= 0;
    }
}
