using Engine.Hosting;
using Engine.Scene;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Screens;

/// <summary>Keeps notices away from what the player needs: a screen or popup may have a better place for them.</summary>
internal sealed class NoticePlace : Component
{
    /// <summary>In a wide window: just above the tabs, or in the place of the house's messages where there are none.</summary>
    private const float AboveTabs = 1232;
    private const float AtLowerEdge = 1388;

    /// <summary>They lift the tabs.</summary>
    private const float Messages = 88;

    public required Node Plate { get; init; }

    /// <summary>Canvas units from the upper edge.</summary>
    public required float Usual { get; init; }

    private static bool HasTabs =>
        !ScreenManager.IsAnyPopupOpen()
        && ScreenManager.GetTopScreenType() is { } screen
        && DependencyProvider.Get<ScreenManager>().Footer?.IsFooterScreen(screen) == true;

    private static float WideMiddle => !HasTabs ? AtLowerEdge
        : DependencyProvider.Get<GameCallbacksHandler>().BannerState ? AboveTabs - Messages : AboveTabs;

    protected override void OnLateUpdate()
    {
        var place = Plate.Rect.AnchoredPosition;
        var y = -(GameHost.Require().Stage.IsWide ? WideMiddle : Find()?.NoticeMiddle ?? Usual);
        if (place.Y != y)
            Plate.Rect.AnchoredPosition = place with { Y = y };
    }

    private static INoticeRoom? Find() =>
        ScreenManager.GetTopScreenOrPopup() as INoticeRoom ?? ScreenManager.GetTopScreen() as INoticeRoom;
}

/// <summary>A screen or popup that says where notices disturb least.</summary>
internal interface INoticeRoom
{
    /// <summary>Canvas units from the upper edge, in a tall window.</summary>
    float NoticeMiddle { get; }
}
