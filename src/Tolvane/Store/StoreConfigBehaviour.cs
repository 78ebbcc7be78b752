using Engine.Scene;
using Tolvane.Common.Extensions;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Tracking;

namespace Tolvane.Store;

/// <summary>A row of the store. It tells telemetry when the player has seen all of it.</summary>
public class StoreConfigBehaviour : Component
{
    private Rect2D? _viewPort;

    public StoreRowConfig Config { get; private set; } = null!;

    /// <summary>Names the row in telemetry; empty for headings, which are not followed.</summary>
    public virtual string PlatformProductId => Config.PlatformProductId;

    public bool FiredViewTracking { get; set; }

    private static string TrackP
    {
        get
        {
            var game = DependencyProvider.Get<GameCallbacksHandler>();
            var (phylum, level) = (game.GetPhylumTrackingForWorld(), game.GetClassTrackingForLevel());
            return string.IsNullOrWhiteSpace(phylum) ? level : $"{phylum}_{level}";
        }
    }

    /// <param name="viewPort">The part of the screen in which rows are seen.</param>
    public virtual void Initialize(StoreRowConfig config, Rect2D? viewPort) => (Config, _viewPort) = (config, viewPort);

    protected void TrackClick() => Report(TrackingConstants.TRACK_CLICK);

    protected override void OnUpdate()
    {
        if (FiredViewTracking || PlatformProductId.Length == 0 || !Node.Rect.IsFullyVisibleInRect(_viewPort))
            return;

        FiredViewTracking = true;
        Report(TrackingConstants.TRACK_VIEW);
    }

    private void Report(string what) => Track.AddTracking(
        TrackingConstants.TRACK_DIALOG, TrackP, PlatformProductId, TrackingConstants.TRACK_STORE, what, "false",
        DependencyProvider.Get<InventoryManager>().GetAllInventoryString());
}
