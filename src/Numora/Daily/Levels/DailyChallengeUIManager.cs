/*
 * Counts the mistakes of a daily challenge by listening to cell changes on the SignalBus.
 * Initialize begins listening and Dispose ends it, so the two belong in pairs. The screen sets the
 * count to zero before the level loads and reads it at the end to decide on the crowns.
 */
using Numora.Board;
using Numora.Constants;
using Numora.Play.Screens;
using Numora.Screens;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Daily.Levels;

/// <summary>The date of a daily challenge, and the mistakes that cost its crowns.</summary>
internal sealed class DailyChallengeUIManager : BaseUIManager
{
    private int _mistakes;
    /// <summary>
    /// Only the latest counted action is remembered, which is enough as long as the signals of one
    /// action follow each other.
    /// </summary>
    private int _lastMistakeActionId;

    public void Initialize()
    {
        SignalBus.Register<CellStateChangedSignal>(OnCellStateChange);
        LevelInfo.SetActive(false);
    }

    public override void Dispose() => SignalBus.Unregister<CellStateChangedSignal>(OnCellStateChange);

    public void PopulateUi(ICalendarDateItem day) =>
        GamePlayTopHud.SetDateText(day.Day, GameConstants.MONTHINSHORT[day.Month - 1]);

    public void InfoButtonClicked()
    {
        Track.AddTracking(k: TrackingConstants.TRACK_GAME, p: DialogTrack.World, c: GameTrackingConstants.TRACK_FTUE);
        ScreenManager.OpenPopup<DC_InfoPopup>();
        DialogTrack.AddPlain(c: GameTrackingConstants.TRACK_INFO, o: GameTrackingConstants.TRACK_DC_FTUE, f: TrackingConstants.TRACK_VIEW);
    }

    public int GetMistakesMade() => _mistakes;

    public void ResetMistakes() => _mistakes = 0;

    /// <summary>One move may spoil several equations, and is one mistake.</summary>
    private void OnCellStateChange(CellStateChangedSignal signal)
    {
        var action = signal.ActionMetaData;
        // If move 7 spoils two equations, the first incorrect cell counts and the others are
        // skipped by their equal id; a spoiling move 8 counts again. Changes that do not come from
        // the player's own input cost nothing.
        if (signal.Cell.CellState != EquationState.Incorrect || action.ActionSource != ActionSource.UserInput
            || action.ActionId == _lastMistakeActionId)
            return;

        _lastMistakeActionId = action.ActionId;
        _mistakes++;
    }
}
