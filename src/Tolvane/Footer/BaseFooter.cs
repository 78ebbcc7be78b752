/*
 * Builds one tab for each configured screen and keeps selection, separators and the lock during a
 * slide in step across them. Initialize must run first, since it stores the manager and fills the
 * tab list that the other methods walk. Selecting by feature also locks the buttons for a moment,
 * while selecting by screen only changes which tab is marked.
 */
using System.Collections;
using Engine.Scene;
using Engine.Timing;
using Tolvane.Screens;

namespace Tolvane.Footer;

/// <summary>The tab bar.</summary>
public class BaseFooter : Component
{
    /// <summary>After a change the tabs are dead until the slide is over.</summary>
    private const float LockDuration = 0.31f;

    private readonly List<FooterItem> _tabs = [];
    private FooterManager? _footerManager;
    private Node? _objectToToggle;

    public required Node BgToReParent { get; init; }

    public required Node ContentToReParent { get; init; }

    public required Node TabContainer { get; init; }

    public required Template<FooterItem> TabTemplate { get; init; }

    public BaseFooter Initialize(FooterManager footerManager, Node objectToToggle)
    {
        (_footerManager, _objectToToggle) = (footerManager, objectToToggle);
        var config = footerManager.FooterConfig!;
        for (var i = 0; i < config.Screens.Count; i++)
            AddTab(config.Screens[i], i);
        // No tab is selected yet, so a line shows between every pair until the first selection.
        ShowSideLines();
        if (config.SwipeNavigationEnabled)
            Node.Add(new FooterFillerBehaviour { Swiped = footerManager.OnDrag, IsHeard = footerManager.IsSwipeHeard });
        return this;
    }

    public void SetFooterState(bool shown)
    {
        _objectToToggle?.SetActive(shown);
        // Availability and badges may have changed while the bar was hidden, so each tab is read
        // again.
        if (shown)
            _tabs.ForEach(RefreshTab);
    }

    /// <summary>Selects the feature's tab.</summary>
    public void OnFeatureToggleBySelection(IFooterFeature feature)
    {
        Select(tab => tab.Config.Feature == feature);
        // An unlock still waiting from an earlier selection would end this lock too soon: with a
        // second selection after 0.2 s, the tabs would wake 0.11 s into it.
        StopRoutines();
        SetInteractable(false);
        StartRoutine(Unlock());
    }

    /// <summary>Selects the tab to which the screen belongs.</summary>
    public void ToggleFeatureByScreen(ZumScreen screen)
    {
        // A screen without a footer feature gives null here, which matches no tab, so all become
        // unselected.
        var feature = GetFooterFeatureFromZumScreen(screen)?.GetType();
        Select(tab => tab.Config.Feature!.GetType() == feature);
    }

    public IFooterFeature? GetFooterFeatureFromZumScreen(ZumScreen screen) => _footerManager!.GetFooterFeature(screen.GetType());

    protected override void OnDisabled()
    {
        // The stopped routine can no longer unlock the tabs, so they are unlocked here; otherwise
        // they would stay dead when the bar returns.
        StopRoutines();
        SetInteractable(true);
    }

    private void AddTab(FooterScreenConfig config, int index)
    {
        var tab = TabTemplate.Create(TabContainer);
        tab.Node.Name = config.Feature!.GetType().Name;
        tab.Initialize(config, _footerManager!, index);
        _tabs.Add(tab);
    }

    private void Select(Func<FooterItem, bool> isSelected)
    {
        foreach (var tab in _tabs)
            tab.SetSelected(isSelected(tab));
        ShowSideLines();
    }

    /// <summary>Only between two tabs of which none is selected.</summary>
    private void ShowSideLines()
    {
        for (var i = 0; i < _tabs.Count; i++)
        {
            // With four tabs and the second selected, only the third shows its lines: the first
            // borders the selected tab, and the last has no neighbour.
            var shown = i < _tabs.Count - 1 && !_tabs[i].IsSelected && !_tabs[i + 1].IsSelected;
            _tabs[i].SideLines.ForEach(line => line.SetActive(shown));
        }
    }

    private void RefreshTab(FooterItem tab)
    {
        tab.RefreshIconDisplay();
        var handler = tab.Config.Handler;
        // An unavailable feature has its badge set off, whatever its handler would like to show.
        _footerManager!.SetJewelNotifState(tab.Config.Feature!.GetType(), handler.IsFeatureAvailable() && handler.ShouldShowJewelNotif());
    }

    private IEnumerator Unlock()
    {
        yield return Wait.Seconds(LockDuration);
        SetInteractable(true);
    }

    private void SetInteractable(bool on) => _tabs.ForEach(tab => tab.Button.Interactable = on);
}
