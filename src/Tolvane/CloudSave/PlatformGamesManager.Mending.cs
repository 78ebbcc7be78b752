using Engine.Timing;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;

namespace Tolvane.CloudSave;

/// <summary>
/// A damaged save file is taken from the cloud copy. Until that has been tried, by a later start if need be, the copy
/// stays as it is.
/// </summary>
internal sealed partial class PlatformGamesManager
{
    private void WatchForDamage()
    {
        var saving = DependencyProvider.Get<CommonDataHandler>();
        saving.DamageFound += OnDamageFound;
        foreach (var name in saving.DamagedFiles)
            _savedGameDataManager.AddDamagedFile(name);
    }

    /// <summary>Damage may be found only after the cloud copy was dealt with: then the copy is read again.</summary>
    private void OnDamageFound(string name)
    {
        _savedGameDataManager.AddDamagedFile(name);
        ReadAgain();
    }

    private async Task LookForDamage()
    {
        foreach (var name in await DependencyProvider.Get<CommonDataHandler>().FindDamaged())
            _savedGameDataManager.AddDamagedFile(name);
    }

    /// <summary>A copy that is damaged itself would have the game start again for ever.</summary>
    private CloudState TakeBackDamaged(Dictionary<string, byte[]> copy)
    {
        var (damaged, saving) = (_savedGameDataManager.DamagedFiles, DependencyProvider.Get<CommonDataHandler>());
        var files = copy.Where(file => file.Key != SavedGameDataManager.SavedGameFile && damaged.Contains(file.Key) && saving.CanHold(file.Key, file.Value)).ToDictionary();
        if (files.Count == 0)
        {
            _savedGameDataManager.ForgetDamagedFiles();
            return CloudState.Followed;
        }

        Dudodu.Log("Taken from the cloud copy: " + string.Join(", ", files.Keys));
        return Replace(files, _savedGameDataManager.DataModifier);
    }
}
