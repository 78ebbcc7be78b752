using Engine.Scene;
using Tolvane.Screens;

namespace Numora.Screens;

/// <summary>Keeps notices away from what the player needs: a screen may have a better place for them.</summary>
internal sealed class NoticePlace : Component
{
    public required Node Plate { get; init; }

    /// <summary>Canvas units from the upper edge.</summary>
    public required float Usual { get; init; }

    protected override void OnLateUpdate()
    {
        var place = Plate.Rect.AnchoredPosition;
        var y = -((ScreenManager.GetTopScreen() as INoticeRoom)?.NoticeMiddle ?? Usual);
        if (place.Y != y)
            Plate.Rect.AnchoredPosition = place with { Y = y };
    }
}

/// <summary>A screen that says where notices disturb least.</summary>
internal interface INoticeRoom
{
    /// <summary>Canvas units from the upper edge.</summary>
    float NoticeMiddle { get; }
}
