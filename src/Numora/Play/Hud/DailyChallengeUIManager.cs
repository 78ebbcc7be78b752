/*
 * Shows a daily challenge's date in the top bar and counts the player's mistakes. The count grows
 * through a cell-state signal that is heard from Initialize until Dispose, and is read with
 * GetMistakesMade.
 */
using Numora.Board;
using Numora.Constants;
using Numora.Daily;

namespace Numora.Play.Hud;

/// <summary>The date of a daily challenge, and the mistakes that cost its crowns.</summary>
internal sealed class DailyChallengeUIManager : BaseUIManager
{
    private int _mistakes;
    private int _lastMistakeActionId;

    public override void Initialize()
    {
        base.Initialize();
        SignalBus?.Register<CellStateChangedSignal>(OnCellStateChange);
        LevelInfo.SetActive(false);
    }

    public override void Dispose() => SignalBus?.Unregister<CellStateChangedSignal>(OnCellStateChange);

    /// <summary>
    /// Month counts from 1 and the table from 0: month 3 reads MONTHINSHORT[2].
    /// </summary>
    public void PopulateUi(ICalendarDateItem day) =>
        GamePlayTopHud.SetDateText($"{day.Day} {Tolvane.Localisation.LocalizationManager.Localize(GameConstants.MONTHINSHORT[day.Month - 1])}");

    public int GetMistakesMade() => _mistakes;

    /// <summary>
    /// _lastMistakeActionId stays, so further signals of a move already counted add nothing after a
    /// reset.
    /// </summary>
    public void ResetMistakes() => _mistakes = 0;

    /// <summary>One move may spoil several equations, and is one mistake.</summary>
    private void OnCellStateChange(CellStateChangedSignal signal)
    {
        var action = signal.ActionMetaData;
        if (signal.Cell.CellState != EquationState.Incorrect || action.ActionSource != ActionSource.UserInput
            || action.ActionId == _lastMistakeActionId)
            return;

        _lastMistakeActionId = action.ActionId;
        _mistakes++;
    }
}
