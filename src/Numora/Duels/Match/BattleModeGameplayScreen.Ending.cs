using Numora.Board;
using Numora.Constants;
using Numora.Duels.Opponents;
using Numora.Duels.Popups;
using Numora.Duels.Results;
using Numora.Play.Hints;
using Numora.Quests;
using Tolvane.Common;
using Tolvane.Screens;
using Tolvane.Timing;
using Tolvane.Tracking;

namespace Numora.Duels.Match;

/// <summary>A duel has one result, whatever else is announced in the same moment.</summary>
internal sealed partial class BattleModeGameplayScreen
{
    /// <summary>From the end of the duel until its result is seen.</summary>
    private Action<DuelScore>? _showResult;

    protected override Func<Task> Pay(LevelCompleteSignal signal)
    {
        Settle(hasPlayerWon: true);
        return () =>
        {
            UiManager.DoOnOpponentLoss();
            return Task.CompletedTask;
        };
    }

    /// <summary>The board stays to be seen under the result.</summary>
    protected override void ClearStage()
    {
    }

    private void OnBattleModeOpponentLoss(BattleModeOpponentLossSignal signal) => End(signal.Score, hasPlayerWon: true);

    private void OnBattleModeOpponentWon(BattleModeOpponentWonSignal signal) => End(signal.Score, hasPlayerWon: false);

    /// <summary>Whoever has placed the last tile has won, even if that is announced a frame later.</summary>
    private void End(DuelScore score, bool hasPlayerWon)
    {
        if (TryEndUnsolved())
            Settle(hasPlayerWon);
        _showResult?.Invoke(score);
        _showResult = null;
    }

    private void Settle(bool hasPlayerWon)
    {
        Guard.Run(() => OnMatchEnd(hasPlayerWon));
        // Over the end of a month it counts in the new one, which begins at the bottom.
        Feature.Progress.OpenSeason();
        var before = Feature.Progress.Standing;
        var quests = default(QuestReport);
        if (hasPlayerWon)
        {
            // Before the result, with which it is saved.
            Guard.Run(() => quests = QuestReport.Send(QivQuestType.NumberOfDuels, GamePeriodMetricType.DuelsPlayed));
            Feature.DoOnPlayerWon(_data.OpponentData);
        }
        else
        {
            Feature.DoOnPlayerLoss();
        }

        _showResult = score => BattleModeGameEndUiManager.Show(UiManager, score, hasPlayerWon, () => ScreenManager.OpenPopup<GameOverOutroPopup>(
            new GameOverOutroPopupData(hasPlayerWon, _data.PlayerName, _data.OpponentData, before, score, TimeElapsed, quests)));
    }

    private string TimeElapsed => TimeFormat.GetTimerStringWithFormat(_seconds, TimeFormatEnum.MS);

    private void OnMatchEnd(bool hasPlayerWon)
    {
        TrackGame(
            TrackingConstants.TRACK_COMPLETE,
            o: hasPlayerWon ? GameTrackingConstants.TRACK_WIN : GameTrackingConstants.TRACK_LOSE,
            f: $"{Feature.GetCurrentPoints()}_{(int)Feature.GetCurrentLeague()}",
            g: TrackGProgress,
            s: $"{(int)Feature.GetCurrentLeague()}_{(int)_data.OpponentData.OpponentLeague}");
        StopTime();
        _data.BattleModeOppManager.StopMatch();
        ScreenManager.GetPopupIfOpen(typeof(BattleModeExitPopup))?.Close();
        var correct = CountCorrectTiles();
        LevelProgress.AddToTotalEquationsSolved(correct);
        PlayerPace.Remember(Player, Board!.Level.LevelDifficulty, LevelProgress.GetTimeSpentOnGameBoardInSeconds, correct);
    }

    private int CountCorrectTiles()
    {
        var solution = new Solution(Board!.Level);
        return Board.GridController.InputCells.Count(cell => !string.IsNullOrEmpty(cell.Value) && cell.Value == solution[cell]);
    }
}
