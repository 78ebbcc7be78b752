using System.Numerics;
using Engine.Layout;

namespace Tolvane.Screens;

internal static class BannerLayout
{
    /// <summary>Draws the edge in that the banner covers; both edges go back where there is none.</summary>
    public static void MakeRoom(this Rect2D rect, IBannerSpace banner, bool hasRoom)
    {
        var height = hasRoom ? banner.GetBannerHeight() : 0;
        var atTop = banner.GetBannerPosition() == AdPosition.TOP;
        rect.OffsetMin = new Vector2(rect.OffsetMin.X, atTop ? 0 : height);
        rect.OffsetMax = new Vector2(rect.OffsetMax.X, atTop ? -height : 0);
    }
}
