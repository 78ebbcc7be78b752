using Engine.Hosting;
using Engine.Timing;

namespace Tolvane.CloudSave;

/// <summary>Saved games in a folder, which a cloud drive may carry to the player's other machines.</summary>
internal sealed class FolderSavedGames(string folder) : ISavedGames
{
    public Task<bool> SignInAsync() => Task.FromResult(true);

    public Task<byte[]> ReadAsync(string name) =>
        File.Exists(PathOf(name)) ? File.ReadAllBytesAsync(PathOf(name)) : Task.FromResult<byte[]>([]);

    public Task WriteAsync(string name, byte[] bytes) => Workers.Run(() => SafeFile.WriteAllBytes(PathOf(name), bytes));

    /// <summary>Where nothing was ever saved there may be no folder either.</summary>
    public Task DeleteAsync(string name) => Workers.Run(() =>
    {
        if (File.Exists(PathOf(name)))
            File.Delete(PathOf(name));
    });

    private string PathOf(string name) => Path.Combine(folder, name + ".zip");
}
