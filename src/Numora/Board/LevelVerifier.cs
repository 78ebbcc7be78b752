using Engine.Timing;
using Tolvane.Common;
using Tolvane.Core;

namespace Numora.Board;

/// <summary>Watches the input cells of one board and announces the solved level one frame after the last move.</summary>
internal sealed class LevelVerifier : IDisposable
{
    private readonly PuzzleLevelData _levelData;
    private readonly List<Cell> _inputCells;
    private readonly SignalBus? _signalBus;

    public LevelVerifier(PuzzleLevelData levelData, List<Cell> inputCells)
    {
        _levelData = levelData;
        _inputCells = inputCells;
        _signalBus = DependencyProvider.TryGetInstance<SignalBus>();
        _signalBus?.Register<CellStateChangedSignal>(OnCellStateChanged);
    }

    public void Dispose() => _signalBus?.Unregister<CellStateChangedSignal>(OnCellStateChanged);

    public bool IsLevelComplete() => _inputCells.TrueForAll(cell => cell.CellState == EquationState.Correct);

    /// <summary>The solved equations with an input cell, each once, in the order of the input cells; none while the board is open.</summary>
    public List<Equation> GetValidEquations() =>
        IsLevelComplete() ? _inputCells.SelectMany(cell => cell.ValidEquations).Distinct().ToList() : [];

    /// <summary>Waits one frame, so that looks, sounds and saving of the last move come first.</summary>
    public async Task FireLevelCompleteSignal()
    {
        await Delay.Frame();
        _signalBus?.Fire(new LevelCompleteSignal(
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
            FireLevelCompleteSignal().FireAndForgetSafeAsync(Dudodu.Instance);
    }
}
