using Engine.Scene;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Economy;
using Tolvane.Screens;

namespace Tolvane.Store;

/// <summary>
/// Shows the rows of a configuration. Built anew, it keeps the rows that still hold, so that the player sees only what has
/// changed.
/// </summary>
public abstract class StoreScreen : ZumScreen
{
    private readonly List<StoreConfigBehaviour> _rows = [];

    public StoreConfig StoreConfig { get; set; } = new([]);

    public Node PanelContainer { get; set; } = null!;

    /// <summary>The part of the screen in which rows are seen.</summary>
    public Rect2D ViewPort { get; set; } = null!;

    public override void Initialize(ZumScreenData? data) => Refresh();

    public void Refresh()
    {
        var former = _rows.ToDictionary(row => row.Config);
        _rows.Clear();
        foreach (var config in Choose())
            if (former.Remove(config, out var row) || TryMake(config, out row))
                _rows.Add(row!);
        foreach (var gone in former.Values)
            gone.Node.Destroy();
        _rows.ForEach(row => row.FiredViewTracking = false);
        Arrange(_rows);
    }

    /// <summary>Gives the rows their places.</summary>
    protected abstract void Arrange(IReadOnlyList<StoreConfigBehaviour> rows);

    private static bool IsOffered(StoreRowConfig config) =>
        config.PlatformProductId.Length == 0
        || DependencyProvider.Get<StoreManager>().InitializedProducts.ContainsKey(config.PlatformProductId);

    private IEnumerable<StoreRowConfig> Choose()
    {
        StoreHeaderConfig? header = null;
        foreach (var entry in StoreConfig.StoreConfigEntries)
        {
            if (entry.GetCurrentSubConfig() is not { } config || !IsOffered(config))
                continue;

            if (config is StoreHeaderConfig next)
            {
                header = next;
                continue;
            }

            if (header != null)
                yield return header;
            header = null;
            yield return config;
        }
    }

    /// <summary>A row that fails does not keep the others from being shown.</summary>
    private bool TryMake(StoreRowConfig config, out StoreConfigBehaviour? row)
    {
        StoreConfigBehaviour? made = null;
        var isMade = Guard.Run(() =>
        {
            made = (StoreConfigBehaviour)config.Behaviour.Create(PanelContainer);
            made.Initialize(config, ViewPort);
            if (made is StoreOfferCardBehaviour offer)
                offer.Store = this;
        });
        if (!isMade)
            made?.Node.Destroy();
        row = made;
        return isMade;
    }
}
