using Engine.Scene;

namespace Numora.Daily.Calendar;

/// <summary>The calendar's two columns in a wide window: the days at the left, what they are played for at the right.</summary>
internal static class WideCalendar
{
    private const float Top = 160;

    /// <summary>From the tabs' lower edge to that of the columns.</summary>
    private const float Foot = 202;
    private const float Between = 48;
    private const float DaysShare = 0.58f;
    private const float PlayHeight = 190;
    private const float AbovePlay = 38;

    /// <summary>Width of the right column.</summary>
    public static float MonthWidth(float frame) => (1 - DaysShare) * (frame - Between);

    public static void PlaceDays(Rect2D rect, float frame)
    {
        var width = DaysShare * (frame - Between);
        Stand(rect, (width - frame) / 2, width, Foot);
    }

    public static void PlaceMonth(Rect2D rect, float frame) =>
        Stand(rect, MonthX(frame), MonthWidth(frame), Foot + PlayHeight + AbovePlay);

    /// <summary>The foot of the right column: the play button, or the time until there is something to play.</summary>
    public static void PlacePlay(Rect2D rect, float frame) =>
        rect.Bottom(MonthX(frame), Foot + PlayHeight / 2, MonthWidth(frame), PlayHeight);

    private static float MonthX(float frame) => (frame - MonthWidth(frame)) / 2;

    /// <summary>From below the first row down to a height above the lower edge.</summary>
    private static void Stand(Rect2D rect, float x, float width, float foot)
    {
        (rect.AnchorMin, rect.AnchorMax) = (new(0.5f, 0), new(0.5f, 1));
        (rect.SizeDelta, rect.AnchoredPosition) = (new(width, -Top - foot), new(x, (foot - Top) / 2));
    }
}
