/*
 * Fills the slider with the share of points collected and gives the boxes their states for the
 * month. A box's position in Checkpoints is also the index under which its collection is recorded,
 * so a new order would mix up saved rewards.
 */
using Engine.Scene;
using Engine.Widgets;
using Tolvane.Core;

namespace Numora.Daily.Calendar;

/// <summary>The points of a month, and the boxes they open.</summary>
internal sealed class CalendarProgressBar : Component
{
    public required Slider Slider { get; init; }

    /// <summary>In the order of their points.</summary>
    public required IReadOnlyList<CalendarCheckpoint> Checkpoints { get; init; }

    public void Initialize(int collectedPoints, int totalPoints, string monthKey)
    {
        // The cast keeps the fraction: 30 of 120 gives 0.25, where whole numbers would give 0.
        Slider.Value = (float)collectedPoints / totalPoints;
        for (var i = 0; i < Checkpoints.Count; i++)
            Checkpoints[i].Initialize(monthKey, i, GetState(collectedPoints, monthKey, i));
    }

    private CheckpointState GetState(int points, string monthKey, int index)
    {
        // Points equal to the value already open the box.
        if (points < Checkpoints[index].Data.Value)
            return CheckpointState.Closed;

        return DependencyProvider.Get<CalendarProgressManager>().IsRewardCollected(monthKey, index)
            ? CheckpointState.Collected
            : CheckpointState.Waiting;
    }
}
