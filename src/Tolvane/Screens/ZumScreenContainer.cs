using Engine.Drawing;
using Engine.Scene;

namespace Tolvane.Screens;

/// <summary>Wraps one shown screen: holders for its two parts, room for banner and safe area, groups to fade.</summary>
public sealed class ZumScreenContainer : Component
{
    public required Node BgContainer { get; init; }

    public required Node ContentContainer { get; init; }

    /// <summary>Its upper and lower edge make room for the ad banner.</summary>
    public required Node BannerContainer { get; init; }

    /// <summary>Fitted to the safe area.</summary>
    public required Node NotchEffectedContainer { get; init; }

    public required CanvasGroup BgCanvasGroup { get; init; }

    public required CanvasGroup ContentCanvasGroup { get; init; }
}
