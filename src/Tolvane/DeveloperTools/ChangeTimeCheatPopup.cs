/*
 * Shifts the game's time by typed amounts and shows the result. Move turns a count, a unit and a
 * direction into signed seconds, and ResetBtn takes back the sum so far; both go through MoveBy,
 * which hands the seconds to TimeManager, adds them to the sum and refreshes both texts.
 */
using System.Globalization;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Timing;

namespace Tolvane.DeveloperTools;

/// <summary>Moves everything that counts time ahead of the clock, or back. The clock itself stays the device's.</summary>
public sealed class ChangeTimeCheatPopup : DeveloperPopup
{
    private const int Most = 1000;

    /// <summary>
    /// Sum in seconds of the moves made through this instance; a new popup starts at zero, so its
    /// ResetBtn undoes only its own moves.
    /// </summary>
    private long _timeOffset;

    public static IReadOnlyList<(string Name, long Seconds)> Units { get; } =
    [
        ("Minutes", CommonConstants.SECONDS_IN_MINUTES),
        ("Hours", CommonConstants.SECONDS_IN_HOUR),
        ("Days", CommonConstants.SECONDS_IN_DAY),
        ("Weeks", CommonConstants.SECONDS_IN_WEEK),
    ];

    public VelkoText CurrentTimeText { get; set; } = null!;

    public VelkoText TimeOffsetText { get; set; } = null!;

    public override void Initialize(ZumScreenData? data) => SetCurrentTimeAndOffset();

    /// <param name="unit">One of <see cref="Units"/>.</param>
    /// <param name="count">As it was typed.</param>
    /// <param name="direction">1 or -1.</param>
    public void Move((string Name, long Seconds) unit, string count, int direction) =>
        MoveBy(Entry.WholeNumber(count, unit.Name, least: 0, Most) * unit.Seconds * direction);

    public void ResetBtn() => MoveBy(-_timeOffset);

    private void MoveBy(long seconds)
    {
        DependencyProvider.Get<TimeManager>().IncrementTimeViaCheats(seconds);
        // Counted only after TimeManager has returned, so a move that throws leaves the sum
        // unchanged.
        _timeOffset += seconds;
        SetCurrentTimeAndOffset();
    }

    private void SetCurrentTimeAndOffset()
    {
        CurrentTimeText.Text = "Time : " + CommonUtil.GetCurrentTimeDateTime().ToString("ddd dd MMM HH:mm", CultureInfo.InvariantCulture);
        TimeOffsetText.Text = string.Create(CultureInfo.InvariantCulture, $"Time Offset: {_timeOffset}");
    }
}
