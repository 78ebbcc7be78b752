/*
 * Holds one place of the month grid and draws it from two things: the day's result and whether it
 * is chosen. Show and Clear set both at once, IsSelected changes the choice alone, and Draw turns
 * them into face, ink, number and crowns. The result is kept under a selection, so crowns and
 * playability do not depend on the choice.
 */
using Engine.Drawing;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Localisation;
using Tolvane.UI.Buttons;

namespace Numora.Daily.Calendar;

/// <summary>One place of the calendar: a day with the crowns that were won on it, or nothing.</summary>
internal sealed class CalendarDateItem : Component, ICalendarDateItem
{
    public const int NoDay = -1;

    private const float NumberAlone = 77;
    private const float NumberOverCrown = 27;
    private const float CountBelowCrown = 132;

    /// <summary>The ring of the chosen day takes room above and below.</summary>
    private const float RingRoom = 6;

    private CalendarDateItemState _result;
    private bool _isSelected;

    public required PartView Face { get; init; }

    public required VelkoText DayText { get; init; }

    public required Image CrownImage { get; init; }

    public required VelkoText CrownText { get; init; }

    public required VelkoButton Button { get; init; }

    public int Day { get; private set; } = NoDay;

    public int Month { get; private set; }

    public int Year { get; private set; }

    /// <summary>
    /// Selection hides the result here; members that need the result itself read _result.
    /// </summary>
    public CalendarDateItemState State => _isSelected ? CalendarDateItemState.Selected : _result;

    public bool IsSelected
    {
        get => _isSelected;
        set
        {
            if (Change(ref _isSelected, value))
                Draw();
        }
    }

    /// <summary>There is something left to win on it.</summary>
    public bool IsPlayable => _result is CalendarDateItemState.Deselected or CalendarDateItemState.OneCrown or CalendarDateItemState.TwoCrown;

    /// <summary>Won on the day, 0 to 3.</summary>
    public int Crowns => _result switch
    {
        CalendarDateItemState.OneCrown => 1,
        CalendarDateItemState.TwoCrown => 2,
        CalendarDateItemState.Completed or CalendarDateItemState.ThreeCrown => 3,
        _ => 0,
    };

    private bool HasCrowns => Crowns > 0;

    /// <summary>
    /// The fields are set first, since IsPlayable and Draw read them. _isSelected is written
    /// directly, not through the property, so there is one Draw, at the end.
    /// </summary>
    public void Show(int day, int month, int year, CalendarDateItemState result)
    {
        (Day, Month, Year, _result, _isSelected) = (day, month, year, result, false);
        DayText.Text = $"{day}";
        Button.Interactable = IsPlayable;
        Node.SetActive(true);
        Draw();
    }

    /// <summary>
    /// Month and Year keep their old values, so a cleared place is known by Day, which is NoDay.
    /// </summary>
    public void Clear()
    {
        (Day, _result, _isSelected) = (NoDay, CalendarDateItemState.Invisible, false);
        Node.SetActive(false);
    }

    private void Draw()
    {
        var ink = Ink;
        Face.Part = Parts.Day(Look);
        DayText.Apply(Numbers(ink));
        var room = _isSelected ? RingRoom : 0;
        // With crowns, a chosen day draws number and count 6 further inwards, from -27 to -33 and
        // from -132 to -126, to clear the ring. A number alone stays at -77.
        DayText.Node.Rect.AnchoredPosition = new(0, HasCrowns ? -NumberOverCrown - room : -NumberAlone);
        CrownText.Node.Rect.AnchoredPosition = new(0, room - CountBelowCrown);
        CrownImage.Node.SetActive(HasCrowns);
        CrownText.Node.SetActive(HasCrowns);
        CrownText.Colour = ink;
        CrownText.Text = $"{Crowns}";
    }

    private Lettering Numbers(SKColor ink)
    {
        if (HasCrowns)
            return Lettering.Count(34, ink);
        if (_result == CalendarDateItemState.Future)
            return Lettering.Label(46, ink) with { EvenFigures = true };
        return Lettering.Count(_isSelected ? 54 : 46, ink);
    }

    /// <summary>
    /// Days with one to three crowns share Done, even those with crowns left to win. Ink makes the
    /// same four cases and must change with it, or text and face no longer match.
    /// </summary>
    private DayLook Look => State switch
    {
        CalendarDateItemState.Selected => DayLook.Selected,
        CalendarDateItemState.Future => DayLook.Future,
        CalendarDateItemState.Deselected => DayLook.Open,
        _ => DayLook.Done,
    };

    private SKColor Ink => State switch
    {
        CalendarDateItemState.Selected => Theme.Style.Colour.Porcelain,
        CalendarDateItemState.Future => Theme.Style.Button.Disabled.Text,
        CalendarDateItemState.Deselected => Theme.Style.Colour.Ink,
        _ => Theme.Style.Button.Honey.Text,
    };
}
