namespace Tolvane.Mechanics.Balloons;

/// <summary>Where the present moment lies between two events. Times are seconds.</summary>
/// <param name="IsValid">There are events.</param>
/// <param name="IsFirstPartialCycle">The first event, until the first whole one begins.</param>
/// <param name="TimeToAnchor">Until then.</param>
/// <param name="PositionInCycle">Since the last event began.</param>
internal readonly record struct CycleState(
    bool IsValid, bool IsFirstPartialCycle, long TimeToAnchor, long PositionInCycle, long CycleLength, long EventDuration)
{
    public bool IsEventWindow => IsValid && (IsFirstPartialCycle || CycleLength <= 0 || PositionInCycle < EventDuration);

    public long EventRemaining => !IsEventWindow ? 0 : IsFirstPartialCycle ? TimeToAnchor : CycleLength > 0 ? EventDuration - PositionInCycle : 0;

    public long GapRemaining => IsValid && !IsEventWindow ? CycleLength - PositionInCycle : 0;
}
