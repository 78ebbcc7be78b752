namespace Numora.Daily;

/// <summary>One day of the daily challenge's calendar.</summary>
internal interface ICalendarDateItem
{
    /// <summary>Of the month.</summary>
    int Day { get; }

    /// <summary>From 1.</summary>
    int Month { get; }

    int Year { get; }

    CalendarDateItemState State { get; }
}

internal enum CalendarDateItemState
{
    Invisible = 0,
    Future = 1,
    Deselected = 2,
    Selected = 3,
    Completed = 4,
    OneCrown = 5,
    TwoCrown = 6,
    ThreeCrown = 7,
}
