/*
 * Sends a step's telemetry, and only where FireTracking is set. Initialize reports each step as
 * eligible when the sequence is set up, the start sends triggered and then view, and completion
 * sends TrackAction.
 */
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Tolvane.Sequences.Actions;

/// <summary>The telemetry rows of a step: eligible, triggered, view, and what the player did.</summary>
public abstract partial class GameAction
{
    public bool FireTracking { get; init; }

    public int TrackStepNumber { get; init; }

    /// <summary>The row at the step's end names what the player did.</summary>
    public string TrackAction { get; init; } = "";

    /// <summary>
    /// Step number 3 gives "step_3".
    /// </summary>
    private string StepString => $"step_{TrackStepNumber}";

    /// <summary>
    /// Can be read only after Initialize has set ActionSequence, which it does before the first
    /// row.
    /// </summary>
    private SequenceTrackData TrackData => ActionSequence.TrackData;

    private void CheckAndFireEligibilityTracking() => AddEligibility(TrackingConstants.TRACK_ELIGIBILE);

    private void CheckAndFireTriggerTracking() => AddEligibility(TrackingConstants.TRACK_TRIGGERED);

    private void CheckAndFireViewTracking() => AddStep(TrackingConstants.TRACK_VIEW);

    private void CheckAndFireActionTracking() => AddStep(TrackAction);

    private void AddEligibility(string state)
    {
        if (FireTracking)
            Track.AddTracking(TrackingConstants.TRACK_ELIGIBILITY, TrackData.TrackP, TrackData.TrackC, TrackData.TrackO, state, StepString);
    }

    private void AddStep(string action)
    {
        // The top screen is looked up for each row, so the view and action rows of one step can
        // name different screens; with none it is empty.
        if (FireTracking)
            Track.AddTracking(
                TrackData.TrackK, TrackData.TrackP, TrackData.TrackC, TrackData.TrackO, action,
                ScreenManager.GetTopScreenType()?.FullName ?? "", StepString);
    }
}
