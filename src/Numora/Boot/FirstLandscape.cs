using Numora.Board;
using Numora.Chapters;
using Numora.Look.Widgets;
using Tolvane.Core;

namespace Numora.Boot;

/// <summary>Painting a landscape takes as long as half of the start: it begins as soon as it is known where the player will be.</summary>
internal static class FirstLandscape
{
    public static void PaintDuring(DependencyManager start) => start.ManagerBound += type =>
    {
        if (type == typeof(ChaptersProgressManager))
            Paint();
    };

    private static void Paint()
    {
        if (DependencyProvider.Get<PlayerProgressManager>().GetFtueSeenStatus())
            Backdrop.PaintAhead(ChaptersProgressManager.ShownIndex);
        else
            Backdrop.PaintAhead(0, soft: true);
    }
}
