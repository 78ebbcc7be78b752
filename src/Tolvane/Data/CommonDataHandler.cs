using Engine.Timing;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Core.LifeCycle;

namespace Tolvane.Data;

/// <summary>
/// Knows every save file that is open. Changed records are written every 20 seconds of play, and all at once before
/// the game goes to the background or ends. A record whose write fails stays dirty and is tried again.
/// </summary>
public sealed class CommonDataHandler : ReadWriteHandler
{
    private readonly List<IFileHandler> _registeredFileHandler = [];
    private readonly HashSet<string> _damagedFiles = [];
    private bool _isFrozen;
    private bool _isPrepared;

    /// <summary>Changes could not be saved; told once, until it works again.</summary>
    public event Action? SavingFailed;

    /// <summary>A file could not be read, or not be understood.</summary>
    public event Action<string>? DamageFound;

    /// <summary>The names of those that were found since the start.</summary>
    public IReadOnlyCollection<string> DamagedFiles => _damagedFiles;

    /// <summary>The last save has left something unwritten.</summary>
    public bool IsSavingFailing { get; private set; }

    /// <summary>The classes of all records that are open.</summary>
    public IReadOnlyList<Type> RecordTypes => _registeredFileHandler.ConvertAll(handler => handler.DataObj.GetType());

    public override List<Type> Dependencies { get; } = [typeof(OrrinLifeCycleHandler)];

    private OrrinLifeCycleHandler Life => Needed<OrrinLifeCycleHandler>();

    private CloudSaveManager? CloudSaveManager =>
        field ??= DependencyProvider.TryGetInstance<CloudSaveManager>();

    public override Task Initialize()
    {
        Guard.Run(SaveFolder.Current.FinishInterrupted);
        Life.OnApplicationQuit += DoOnApplicationQuit;
        Life.OnApplicationPause += DoOnApplicationPaused;
        return Task.CompletedTask;
    }

    public void RegisterFileHandler(IFileHandler handler)
    {
        if (!_registeredFileHandler.Contains(handler))
            _registeredFileHandler.Add(handler);
    }

    /// <summary>
    /// Takes leave of a handler, with a last save of what it changed. What others have changed goes with it: saved files
    /// are always of one moment.
    /// </summary>
    public void DeRegisterFileHandler(IFileHandler handler)
    {
        if (!_isFrozen && _registeredFileHandler.Contains(handler) && handler.DataObj.DirtyBit)
            WriteFilesAsync(Changed()).FireAndForgetSafeAsync(Dudodu.Instance);
        _registeredFileHandler.Remove(handler);
    }

    /// <summary>The first handler of exactly that class.</summary>
    public IFileHandler? TryGetRegisteredFileHandler(Type type) =>
        _registeredFileHandler.Find(handler => handler.GetType() == type);

    /// <summary>False where the feature that has the file open would find that content damaged.</summary>
    public bool CanHold(string fileName, byte[] content) =>
        _registeredFileHandler.Find(handler => handler.FileName == fileName) is not FileHandler owner || owner.Understands(content);

    /// <summary>The file's text; empty where there is none or where it cannot be read.</summary>
    public Task<string> LoadData(IFileHandler handler) => ReadFileAsync(handler);

    /// <summary>Looks through all save files, since some are read only when their feature is needed.</summary>
    public Task<List<string>> FindDamaged() => ReadWhenFree(() => Workers.Run(SaveFolder.Current.FindDamaged));

    /// <summary>
    /// For a record that must not be found as it was before, even by a start after a crash, and that has nothing to do
    /// with any other.
    /// </summary>
    public Task SaveNow(IFileHandler handler) =>
        _isFrozen || !_registeredFileHandler.Contains(handler) ? Task.CompletedTask : WriteFilesAsync([handler]);

    /// <summary>The player waits for something that could not be written beside the save files.</summary>
    internal void TellFailure() => SavingFailed?.Invoke();

    /// <summary>
    /// A record's first text takes many times as long as all later ones, and all of them at once several frames' time: here
    /// each is written to nowhere, one in a frame. For moments in which nothing else is due.
    /// </summary>
    public async Task PrepareSaving()
    {
        if (_isPrepared)
            return;

        _isPrepared = true;
        foreach (var handler in _registeredFileHandler.ToArray())
        {
            Guard.Run(() => handler.DataObj.ToSnapshot());
            await Delay.Frame();
        }
    }

    /// <summary>
    /// Hands every changed record to a worker. Ends when all of them are on disk: whoever restarts the game after a
    /// change waits for it, since a restart gives up what is not written yet.
    /// </summary>
    public Task SaveAllFileData()
    {
        ForEachHandler(handler => handler.PreSave());
        return _isFrozen ? Task.CompletedTask : WriteFilesAsync(Changed());
    }

    /// <summary>The process may end as soon as this returns.</summary>
    public void SaveAllFileDataSync()
    {
        ForEachHandler(handler => handler.PreSave());
        if (!_isFrozen)
            WriteFiles(Changed());
    }

    /// <summary>A restart begins: what the run has not written yet is given up.</summary>
    public void DisableFileHandlerForGameRestart()
    {
        SaveFolder.DropAllUnwritten();
        foreach (var handler in _registeredFileHandler)
            handler.DataObj.DirtyBit = false;
    }

    /// <summary>
    /// Puts other save files in the place of the present ones. This run still holds its old records, so it saves nothing
    /// from then on: the game has to restart. After a failure everything is as it was, and saving goes on.
    /// </summary>
    /// <param name="files">Content by file name.</param>
    /// <param name="isWhole">Present files that are not among them go away.</param>
    public void ReplaceSaveFiles(IReadOnlyDictionary<string, byte[]> files, bool isWhole = false)
    {
        Freeze();
        try
        {
            SaveFolder.Current.Replace(files, isWhole);
        }
        catch
        {
            _isFrozen = false;
            throw;
        }
    }

    /// <summary>From now on this run writes no save file. Returns when the last write has ended.</summary>
    public void Freeze()
    {
        _isFrozen = true;
        foreach (var handler in _registeredFileHandler)
            handler.DataObj.DirtyBit |= FileOf(handler).Unwritten != null;
        SaveFolder.DropAllUnwritten();
    }

    public override void Dispose()
    {
        SaveAllFileData().FireAndForgetSafeAsync(Dudodu.Instance);
        Life.OnApplicationQuit -= DoOnApplicationQuit;
        Life.OnApplicationPause -= DoOnApplicationPaused;
    }

    internal void ReportDamage(IFileHandler handler) => MarkDamaged(handler);

    protected override void OnWritten(bool hasSucceeded)
    {
        var isNews = !hasSucceeded && !IsSavingFailing;
        IsSavingFailing = !hasSucceeded;
        if (isNews)
            SavingFailed?.Invoke();
    }

    protected override void MarkDamaged(IFileHandler handler)
    {
        base.MarkDamaged(handler);
        _damagedFiles.Add(handler.FileName);
        DamageFound?.Invoke(handler.FileName);
    }

    private void DoOnApplicationPaused(bool paused)
    {
        if (!paused)
            return;
        ForEachHandler(handler => handler.OnApplicationPaused());
        SaveAllFileDataSync();
        CloudSaveManager?.TriggerSaveGame();
    }

    /// <summary>Others may have changed their records since the pause that comes before every end.</summary>
    private void DoOnApplicationQuit()
    {
        SaveAllFileDataSync();
        CloudSaveManager?.TriggerSaveGame();
    }

    private List<IFileHandler> Changed() => _registeredFileHandler.FindAll(handler => handler.DataObj.DirtyBit);

    /// <summary>One record that fails does not keep the others from being saved.</summary>
    private void ForEachHandler(Action<IFileHandler> action)
    {
        if (_isFrozen)
            return;
        foreach (var handler in _registeredFileHandler.ToArray())
        {
            try
            {
                action(handler);
            }
            catch (Exception exception)
            {
                Dudodu.Log(handler.FileName);
                Dudodu.LogException(exception);
            }
        }
    }
}
