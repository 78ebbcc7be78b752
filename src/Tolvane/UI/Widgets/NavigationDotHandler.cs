/*
 * Builds a row of dots from a template and keeps one of them lit. Initialize sets up the row, and
 * both it and a clicked dot go through ActivateDot, which dims the former dot before lighting the
 * new one.
 */
using Engine.Scene;
using Tolvane.Common;

namespace Tolvane.UI.Widgets;

/// <summary>A row of dots that tells which of several pages is shown.</summary>
public sealed class NavigationDotHandler : Component
{
    private readonly List<NavigationDot> _navigationDots = [];
    private NavigationDot? _currentActiveNavigationDot;

    public required Template<NavigationDot> NavigationDotTemplate { get; init; }

    public void Initialize(int dotCount, bool interactive, int activeDotIndex)
    {
        // Dots are rebuilt only when their number changes; otherwise the same ones are set up
        // again, which dims them all.
        if (_navigationDots.Count != dotCount)
            BuildDots(dotCount);
        for (var i = 0; i < dotCount; i++)
            _navigationDots[i].Initialize(i, this, interactive);
        if (dotCount > 0)
            ActivateDot(activeDotIndex);
    }

    public void ActivateDot(int index)
    {
        if (index < 0 || index >= _navigationDots.Count)
        {
            Dudodu.LogError($"DotIndex {index} is out of range({0}-{_navigationDots.Count - 1})");
            return;
        }

        // Dimming comes first, so that choosing the dot already lit leaves it lit.
        _currentActiveNavigationDot?.Deactivate();
        _currentActiveNavigationDot = _navigationDots[index];
        _currentActiveNavigationDot.Activate();
    }

    private void BuildDots(int count)
    {
        _navigationDots.ForEach(dot => dot.Node.Destroy());
        _navigationDots.Clear();
        // The old dot is destroyed by now and must not be dimmed by the next ActivateDot.
        _currentActiveNavigationDot = null;
        for (var i = 0; i < count; i++)
            _navigationDots.Add(NavigationDotTemplate.Create(Node));
    }
}
