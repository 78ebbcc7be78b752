using System.Numerics;
using Engine.Scene;
using Tolvane.Contracts;
using Tolvane.Core;

namespace Tolvane.Screens.Host;

internal static class BannerLayout
{
    internal static AdsManager? Ads => DependencyProvider.TryGetInstance<AdsManager>();

    /// <summary>Whether the banner shows at this moment.</summary>
    public static OnBannerToggled Now => new(DependencyProvider.TryGetInstance<GameCallbacksHandler>()?.BannerState == true);

    /// <summary>Draws the edge in that the banner covers; both edges go back where there is none.</summary>
    public static void MakeRoomForBanner(this Rect2D rect, bool hasBanner)
    {
        var height = hasBanner ? Ads?.GetBannerHeight() ?? 0 : 0;
        var atTop = Ads?.GetBannerPosition() == AdPosition.TOP;
        rect.OffsetMin = new Vector2(rect.OffsetMin.X, atTop ? 0 : height);
        rect.OffsetMax = new Vector2(rect.OffsetMax.X, atTop ? -height : 0);
    }
}
