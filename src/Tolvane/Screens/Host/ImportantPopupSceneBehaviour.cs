/*
 * Holds popups on a canvas of their own and remembers which are open. Build makes the canvas node,
 * Containerize wraps a popup, shows it and lists it, and the lookups read that list.
 * DoOnImportantPopupClosed has to be called when a popup closes, or the lookups go on reporting it
 * as open.
 */
using Engine.Drawing;
using Engine.Scene;
using Tolvane.Tracking;

namespace Tolvane.Screens.Host;

/// <summary>The layer above all screens, for popups that must be seen, also while no screen exists.</summary>
public sealed class ImportantPopupSceneBehaviour : Component
{
    public const int SortingOrder = 50;

    private readonly List<ZumScreen> _openImportantPopups = [];

    public static ImportantPopupSceneBehaviour Build()
    {
        var node = Node.Filling("ImportantPopups");
        node.Add<Canvas>(canvas => canvas.SortingOrder = SortingOrder);
        return node.Add<ImportantPopupSceneBehaviour>();
    }

    /// <summary>Places the popup; it has a container like all others, so that it can fade.</summary>
    public void Containerize(ZumScreen instancedScreen)
    {
        var container = ZumScreenContainer.Build();
        container.Node.Name = $"{instancedScreen.GetType().Name}Container";
        container.Node.SetParent(Node);
        // Set before SetScreen, which lays out the banner room at once and reads this flag.
        container.CoversBanner = true;
        instancedScreen.Container = container;
        instancedScreen.Node.SetActive(true);
        container.SetScreen(instancedScreen);
        instancedScreen.IsImportantPopup = true;
        _openImportantPopups.Add(instancedScreen);
        var name = instancedScreen.GetType().Name;
        Track.AddTracking("screen", name, "view", name, "popup");
    }

    public bool IsOpen(Type screenType) => GetIfOpen(screenType) != null;

    /// <summary>
    /// Matches the exact type, so a popup of a derived class is not found; of two alike, the one
    /// opened first is returned.
    /// </summary>
    public ZumScreen? GetIfOpen(Type screenType) => _openImportantPopups.Find(popup => popup.GetType() == screenType);

    public ZumScreen? GetIfAnyOpen() => _openImportantPopups.FirstOrDefault();

    public bool IsOpenAny() => _openImportantPopups.Count > 0;

    public void DoOnImportantPopupClosed(ZumScreen screen) => _openImportantPopups.Remove(screen);
}
