using Numora.Board;
using Numora.Play.Screens;
using Numora.Play.Series;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.DeveloperTools;

/// <summary>Tools for the level from which the panel was opened.</summary>
internal static class LevelCheats
{
    /// <summary>Opens another level of the series. From a level of no series it is a relax level, and no progress changes.</summary>
    /// <param name="number">From 1.</param>
    public static void Load(CheatsPopupData data, int number, ZumScreen panel)
    {
        if (data.LevelMode is { } series)
            DependencyProvider.Get<PlayerProgressManager>().SetLevelIndexFromCheats(series, number - 1);
        panel.Close();
        ScreenManager.OpenScreen<ModeGameplayScreen>(
            new ModeGameplayScreenData(number - 1, data.LevelMode ?? LevelMode.Relax, isRestart: false)
            {
                HostScreen = ScreenManager.GetCurrentScreen(),
            });
    }

    /// <summary>Fills in the right numbers; the board then finds for itself that it is solved.</summary>
    public static void Complete(CheatsPopupData data, ZumScreen panel)
    {
        var board = data.Board;
        board.TouchHandler.FinishMoves();
        board.RackController.ResetRackTiles();
        var numbers = board.Level.GridData.ToDictionary(cell => (cell.Row, cell.Column), cell => cell.Value);
        foreach (var view in board.GridController.InputCellViews)
        {
            // Who goes on after the last open cell would solve the level a second time.
            if (board.Verifier.IsLevelComplete())
                break;
            view.UpdateCellContent(numbers[(view.Cell.Row, view.Cell.Column)] ?? "");
            view.Cell.OnCellUpdated(new ActionMetaData(ActionSource.UserInput, ActionType.MoveFromRackToEmptyCell));
        }

        panel.Close();
    }
}
