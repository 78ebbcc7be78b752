using Engine.Timing;
using Tolvane.Common;
using Tolvane.Core;

namespace Numora.Board;

/// <summary>Watches the input cells of one board and announces the solved level one frame after the last move.</summary>
internal sealed class LevelVerifier : IDisposable
{
    private readonly PuzzleLevelData _levelData;
    private readonly List<Cell> _inputCells;
    private readonly Action<LevelCompleteSignal> _announce;
    private readonly SignalBus? _signalBus;

    /// <param name="announce">May be called more than once.</param>
    public LevelVerifier(PuzzleLevelData levelData, List<Cell> inputCells, Action<LevelCompleteSignal> announce)
    {
        (_levelData, _inputCells, _announce) = (levelData, inputCells, announce);
        _signalBus = DependencyProvider.TryGetInstance<SignalBus>();
        _signalBus?.Register<CellStateChangedSignal>(OnCellStateChanged);
    }

    public void Dispose() => _signalBus?.Unregister<CellStateChangedSignal>(OnCellStateChanged);

    public bool IsLevelComplete() => _inputCells.TrueForAll(cell => cell.CellState == EquationState.Correct);

    /// <summary>The solved equations with an input cell, each once, in the order of the input cells; none while the board is open.</summary>
    public List<Equation> GetValidEquations() =>
        IsLevelComplete() ? _inputCells.SelectMany(cell => cell.ValidEquations).Distinct().ToList() : [];

    /// <summary>Waits one frame, so that looks, sounds and saving of the last move come first.</summary>
    public async Task Announce()
    {
        await Delay.Frame();
        _announce(new LevelCompleteSignal(
            _levelData.LevelMode,
            _levelData.LevelDifficulty,
            _levelData.LevelType,
            _levelData.LevelIndex,
            GetValidEquations(),
            _inputCells.Count));
    }

    private void OnCellStateChanged(CellStateChangedSignal signal)
    {
        if (IsLevelComplete())
            Announce().FireAndForgetSafeAsync(Dudodu.Instance);
    }
}
