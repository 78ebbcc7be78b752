using Engine.Timing;
using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Tracking;

namespace Numora.Board;

/// <summary>Keeps the boards in progress, and is the one place where a level ends.</summary>
internal sealed class LevelProgressManager : BaseManager
{
    private readonly LevelProgressFileHandler _fileHandler = new();

    public override List<Type> Dependencies { get; } =
        [typeof(SignalBus), typeof(PlayerProgressManager), typeof(RemoteConfigManager), typeof(Track)];

    public LevelDataObject LevelDataObject => _fileHandler.LevelProgressData;

    /// <summary>Runs before the boards are saved, for the one in play to bring them to a state that can be played on.</summary>
    public Action? BeforeSaving
    {
        get => _fileHandler.DoOnPreSave;
        set => _fileHandler.DoOnPreSave = value;
    }

    /// <summary>Since the game was started.</summary>
    public bool HasSolvedBoard { get; private set; }

    public override async Task Initialize()
    {
        await _fileHandler.AsyncLoadDataAndRegisterHandler();
        LevelDataObject.TakeOwnership();
    }

    public override void Dispose() => _fileHandler.Dispose();

    /// <summary>
    /// A solved level counts, is paid and saved before anybody hears of it: who fails at that costs only his own part.
    /// </summary>
    /// <param name="pay">Gives what the level is worth.</param>
    public void EndLevel(LevelCompleteSignal solved, KindOfPlay kind, Action pay)
    {
        HasSolvedBoard = true;
        Guard.Run(() => Needed<PlayerProgressManager>().OnLevelCompleted(solved, kind));
        Guard.Run(pay);
        SaveAndMoveOn(solved, kind).FireAndForgetSafeAsync(Dudodu.Instance);
        Guard.Run(() => Needed<SignalBus>().Fire(solved));
    }

    /// <summary>The board makes way a frame later, so that all who hear of the level still find it.</summary>
    private async Task SaveAndMoveOn(LevelCompleteSignal solved, KindOfPlay kind)
    {
        var files = DependencyProvider.Get<CommonDataHandler>();
        files.SaveAllFileData().FireAndForgetSafeAsync(Dudodu.Instance);
        await Delay.Frame();
        var (board, next) = (LevelDataObject.Of(solved.LevelMode), solved.LevelIndex + 1);
        if (kind.IsSeries && board.LevelIndex != next)
            board.MoveOnTo(next);
        await files.SaveAllFileData();
    }
}
