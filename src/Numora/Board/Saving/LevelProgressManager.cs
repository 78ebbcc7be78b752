using Engine.Timing;
using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Tracking;

namespace Numora.Board;

/// <summary>Keeps the boards in progress, and moves a series on when its level is solved.</summary>
internal sealed class LevelProgressManager : BaseManager
{
    private readonly LevelProgressFileHandler _fileHandler = new();
    private SignalBus? _signalBus;
    private PlayerProgressManager? _playerProgressManager;

    public override List<Type> Dependencies { get; } =
        [typeof(SignalBus), typeof(PlayerProgressManager), typeof(RemoteConfigManager), typeof(Track)];

    public LevelDataObject LevelDataObject => _fileHandler.LevelProgressData;

    /// <summary>Runs before the boards are saved, for the one in play to bring them to a state that can be played on.</summary>
    public Action? BeforeSaving
    {
        get => _fileHandler.DoOnPreSave;
        set => _fileHandler.DoOnPreSave = value;
    }

    public override void SetDependencies(Dictionary<Type, IManager> dependencies)
    {
        _signalBus = dependencies.Get<SignalBus>();
        _playerProgressManager = dependencies.Get<PlayerProgressManager>();
        _signalBus?.Register<LevelCompleteSignal>(OnLevelComplete);
    }

    public override async Task Initialize()
    {
        await _fileHandler.AsyncLoadDataAndRegisterHandler();
        LevelDataObject.TakeOwnership();
    }

    public override void Dispose()
    {
        _signalBus?.Unregister<LevelCompleteSignal>(OnLevelComplete);
        _fileHandler.Dispose();
    }

    private void OnLevelComplete(LevelCompleteSignal signal)
    {
        _playerProgressManager?.OnLevelCompleted(signal.LevelIndex, signal.LevelMode, signal.Difficulty, signal.LevelType);
        UnlockNextLevel(signal).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    /// <summary>
    /// A frame later, so that all who hear of the solved level still find its board. By then it is paid as well: what a
    /// player has reached is saved at once.
    /// </summary>
    private async Task UnlockNextLevel(LevelCompleteSignal signal)
    {
        await Delay.Frame();
        _fileHandler.UnlockNewLevel(signal.LevelIndex + 1, signal.LevelMode, signal.LevelType);
        await DependencyProvider.Get<CommonDataHandler>().SaveAllFileData();
    }
}
