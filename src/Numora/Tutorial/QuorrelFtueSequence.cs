/*
 * Lists the guided first steps in playing order for the sequence runner. The same cell-select step
 * stands twice because it picks its target from the board's current phase: first the cell, then
 * the tile.
 */
using Numora.Tutorial.Steps;
using Tolvane.Sequences.Actions;

namespace Numora.Tutorial;

/// <summary>The first steps as they are written: two taps, then a drag.</summary>
internal static class QuorrelFtueSequence
{
    public const string Name = "QuorrelFtue";

    /// <summary>
    /// Builds new step objects on each read; they keep state of one run, such as a tap already
    /// received.
    /// </summary>
    public static GameActionSequenceAsset Asset => new()
    {
        SequenceName = Name,
        ShouldSaveStatus = false,
        ActionsList =
        [
            new BindFtueDependency(),
            new ZumScreenAction { ScreenType = typeof(FtueGameplayScreen), ShowScreen = true, IgnoreScreenManager = true },
            new QuorrelHandActionCellSelect(),
            new QuorrelHandActionCellSelect(),
            new QuorrelFtueMoveElement(),
            new QuorrelHandActionDrag(),
            new QuorrelFtueCompleteAction(),
        ],
    };
}
