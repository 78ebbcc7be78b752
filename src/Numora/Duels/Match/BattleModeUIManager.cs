/*
 * Keeps the standing of a duel in one DuelScore and turns each change into display and signals.
 * Initialize sets it to the start, follows the opponent and runs the countdown, whose end lets the
 * screen start the match. The player's side changes through CellStateChangedSignal, the opponent's
 * through the events of BattleModeOppManager. Both can lead to a signal that carries the score to
 * BattleModeGameplayScreen. Dispose takes back the subscriptions made in Initialize.
 */
using Numora.Board;
using Numora.Constants;
using Numora.Duels.Opponents;
using Numora.Duels.Widgets;
using Numora.Play.Screens;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Timing;
using Tolvane.Tracking;

namespace Numora.Duels.Match;

/// <summary>
/// Shows how both stand, and is the referee: it counts tiles and lives, and announces the end. It may announce more than
/// one; the screen takes the first.
/// </summary>
internal sealed class BattleModeUIManager : BaseUIManager
{
    /// <summary>
    /// Replaced by a changed copy at each step, so the signals carry the latest standing.
    /// </summary>
    private DuelScore _score;
    /// <summary>
    /// The move that last cost a life, kept so that further signals from the same move cost
    /// nothing.
    /// </summary>
    private int _lastLostLifeActionId;
    /// <summary>
    /// Null until Initialize has run; Dispose then has no events to leave.
    /// </summary>
    private BattleModeOppManager? _opponent;

    public required VelkoText TimerText { get; init; }

    public required DuelSide Player { get; init; }

    public required DuelSide Opponent { get; init; }

    public required DuelCountdown Countdown { get; init; }

    private static string TrackP => DependencyProvider.Get<BattleModeFeature>().GetTrackPForDuels();

    /// <summary>Prepares a duel and counts down to it.</summary>
    /// <param name="totalScore">Tiles to place.</param>
    /// <param name="onLevelStarted">The duel begins.</param>
    public void Initialize(int totalScore, BattleModeOppManager opponent, Action onLevelStarted)
    {
        SignalBus.Register<CellStateChangedSignal>(OnCellStateChange);
        _score = new DuelScore(0, BattleModeConstants.Lives, 0, BattleModeConstants.Lives, totalScore);
        ShowScores();
        UpdateTimerText(0);
        Follow(opponent);
        FlagFrame.ShowBoth(Player.Flag, Opponent.Flag, opponent.OpponentData.OpponentProfile);
        ReportCountdown(TrackingConstants.TRACK_VIEW);
        Countdown.Begin(() =>
        {
            // Runs when the countdown is over: its completion is reported first, then the screen
            // starts clock and opponent.
            ReportCountdown(TrackingConstants.TRACK_COMPLETE);
            onLevelStarted();
        });
    }

    public override void Dispose()
    {
        SignalBus.Unregister<CellStateChangedSignal>(OnCellStateChange);
        if (_opponent == null)
            return;

        _opponent.OnOpponentMoveMade -= DoOnOpponentMoveMade;
        _opponent.OnOpponentLifeLost -= DoOnOpponentLifeLost;
        _opponent.OnOpponentWin -= DoOnOpponentWon;
        _opponent.OnOpponentLoss -= DoOnOpponentLoss;
    }

    public void UpdateTimerText(long secondsPassed) =>
        TimerText.Text = TimeFormat.GetTimerStringWithFormat(secondsPassed, TimeFormatEnum.MS);

    /// <summary>The board is solved, or the opponent has no lives left.</summary>
    public void DoOnOpponentLoss() => SignalBus.Fire(new BattleModeOpponentLossSignal(_score));

    private void Follow(BattleModeOppManager opponent)
    {
        _opponent = opponent;
        opponent.OnOpponentMoveMade += DoOnOpponentMoveMade;
        opponent.OnOpponentLifeLost += DoOnOpponentLifeLost;
        opponent.OnOpponentWin += DoOnOpponentWon;
        opponent.OnOpponentLoss += DoOnOpponentLoss;
    }

    /// <summary>One move may spoil several equations, and costs one life.</summary>
    private void OnCellStateChange(CellStateChangedSignal signal)
    {
        var action = signal.ActionMetaData;
        // Costs a life only if the cell is wrong, the player made the move and the move has not
        // cost one yet. If action 12 makes three cells wrong, the first signal takes a life and
        // the next two, with the same id, are passed over.
        if (signal.Cell.CellState == EquationState.Incorrect && action.ActionSource == ActionSource.UserInput && action.ActionId != _lastLostLifeActionId)
        {
            _lastLostLifeActionId = action.ActionId;
            LoseLife();
        }

        // Counted afresh from the grid and not added up, so the score can also fall when a tile is
        // taken away. A cell without a grid leaves the count as it was.
        if (signal.Cell.Grid is { } grid)
            _score = _score with { PlayerScore = grid.GetCorrectTiles() };
        ShowScores();
        if (_score.PlayerLives <= 0)
            DoOnOpponentWon();
    }

    private void LoseLife()
    {
        // Lowered before tracking, so the report holds the lives that remain.
        _score = _score with { PlayerLives = _score.PlayerLives - 1 };
        Track.AddTracking(
            k: TrackingConstants.TRACK_GAME, p: TrackP, c: GameTrackingConstants.TRACK_LOSE_LIFE, o: $"{_score.PlayerLives}",
            g: (Tolvane.Screens.ScreenManager.GetTopScreen() as BattleModeGameplayScreen)?.TrackGProgress ?? "", s: GameTrackingConstants.TRACK_SELF);
    }

    private void ShowScores()
    {
        Player.ShowScore(_score.PlayerScore, _score.TotalScore);
        Player.Lives.Show(_score.PlayerLives, withAnimation: true);
        Opponent.ShowScore(_score.OpponentScore, _score.TotalScore);
        Opponent.Lives.Show(_score.OpponentLives, withAnimation: true);
    }

    private void DoOnOpponentMoveMade(int moves)
    {
        // The number is a running total that replaces the old one: 7 after 6 shows 7, not 13.
        _score = _score with { OpponentScore = moves };
        ShowScores();
    }

    /// <summary>
    /// Does not check for the last life: the opponent's end comes through OnOpponentLoss, while the
    /// player's lives are checked in OnCellStateChange.
    /// </summary>
    private void DoOnOpponentLifeLost()
    {
        _score = _score with { OpponentLives = _score.OpponentLives - 1 };
        ShowScores();
    }

    /// <summary>
    /// Serves both ways to lose: the opponent's own win and the player's last life. The lives in
    /// the score let the end view tell them apart.
    /// </summary>
    private void DoOnOpponentWon() => SignalBus.Fire(new BattleModeOpponentWonSignal(_score));

    private static void ReportCountdown(string step) => DialogTrack.AddPlain(o: GameTrackingConstants.TRACK_DUELS_COUNTDOWN, f: step);
}
