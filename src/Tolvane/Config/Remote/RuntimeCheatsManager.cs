using Newtonsoft.Json;
using Tolvane.Core;
using Tolvane.Players;

namespace Tolvane.Config.Remote;

/// <summary>
/// Entries of the remote configuration that a super user has replaced on this device. They hold from the next start on,
/// for as long as the configuration knows their keys. Nobody else gets a file.
/// </summary>
internal sealed class RuntimeCheatsManager : BaseManager
{
    private RuntimeCheatsFileHandler? _fileHandler;

    public override List<Type> Dependencies { get; } = [typeof(UserDataHandler)];

    /// <summary>The entries as they were fetched.</summary>
    public IReadOnlyDictionary<string, RemoteConfigObject> OgRemoteConfigs { get; set; } = new Dictionary<string, RemoteConfigObject>();

    /// <summary>Only who was a super user at the start of the run has a file.</summary>
    public bool CanOverride => _fileHandler != null;

    public override async Task Initialize()
    {
        if (!Needed<UserDataHandler>().IsSuperUser)
            return;
        var file = new RuntimeCheatsFileHandler();
        await file.AsyncLoadDataAndRegisterHandler();
        _fileHandler = file;
    }

    /// <summary>Key to JSON text.</summary>
    public IReadOnlyDictionary<string, string> GetCheatedRemoteConfigs() =>
        _fileHandler?.GetRemoteConfigs() ?? new Dictionary<string, string>();

    /// <summary>Replaces everything that was replaced before.</summary>
    public void SetCheatedRemoteConfigs(IReadOnlyDictionary<string, RemoteConfigObject> entries) =>
        _fileHandler?.SetRemoteConfigs(entries.ToDictionary(entry => entry.Key, entry => JsonConvert.SerializeObject(entry.Value)));

    /// <summary>Forgets the entries whose keys the configuration has no more.</summary>
    public void RemoveDeprecatedCheatedRemoteConfigs()
    {
        if (GetCheatedRemoteConfigs() is { Count: > 0 } saved)
            _fileHandler!.SetRemoteConfigs(saved.Where(entry => OgRemoteConfigs.ContainsKey(entry.Key)).ToDictionary());
    }

    public override void Dispose() => _fileHandler?.Dispose();
}
