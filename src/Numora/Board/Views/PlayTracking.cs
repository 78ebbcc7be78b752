/*
 * Builds one tracking record from a cell's value, its view state and the action's source, read as
 * they stand at the call, so the cell must be updated first.
 */
using Numora.Constants;
using Tolvane.Tracking;

namespace Numora.Board;

/// <summary>Reports each number that comes into a cell.</summary>
internal static class PlayTracking
{
    public const string Game = "game";

    public static void Add(InputCellView view, ActionMetaData action, GridController? grid)
    {
        // Setting up a board sends nothing, nor does a cell whose value is null or empty.
        if (action.ActionSource == ActionSource.Initialize || string.IsNullOrEmpty(view.Cell.Value))
            return;

        Track.AddTracking(
            k: Game,
            p: grid?.TrackP ?? "",
            c: GameTrackingConstants.TRACK_PLAY,
            o: $"{view.Cell.Value}_{view.Cell}",
            f: Outcome(view.CellViewState),
            g: grid?.TrackGProgress ?? "",
            s: Source(action.ActionSource));
    }

    /// <summary>
    /// A neutral cell is still reported, as -1_1.
    /// </summary>
    private static string Outcome(CellViewState state) => state switch
    {
        CellViewState.Correct => "1_1",
        CellViewState.Incorrect => "0_0",
        _ => "-1_1",
    };

    /// <summary>
    /// A new hint source needs its own arm, or it counts as the player's own move.
    /// </summary>
    private static string Source(ActionSource source) => source switch
    {
        ActionSource.NormalHintPowerup => GameTrackingConstants.TRACK_NORMAL_HINT,
        ActionSource.PickHintPowerup => GameTrackingConstants.TRACK_PICK_HINT,
        _ => GameTrackingConstants.TRACK_SELF,
    };
}
