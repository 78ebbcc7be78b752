using Engine.Hosting;
using Engine.Timing;
using Tolvane.Common;
using Tolvane.Data;
using Tolvane.Network;

namespace Tolvane.CloudSave;

/// <summary>
/// Saved games in a folder, which a cloud drive may carry to the player's other machines. Where the folder is missing, the
/// drive is not there yet: nothing can be read or written then, and nobody makes an empty one in its place. A slow drive keeps
/// nobody waiting: only workers touch it.
/// </summary>
internal sealed class FolderSavedGames(string folder) : ISavedGames
{
    private const string Ending = ".zip";
    private const string DamagedSuffix = "-damaged";
    private const float SecondsBetweenLooks = 1;

    /// <summary>The one that the player has chosen, or the game's own.</summary>
    public static FolderSavedGames Open()
    {
        if (ServiceSettings.Current.SavedGamesFolder is { Length: > 0 } chosen)
            return new FolderSavedGames(chosen);

        Guard.Run(() => Directory.CreateDirectory(DataFolders.Cloud));
        return new FolderSavedGames(DataFolders.Cloud);
    }

    /// <summary>Once the drive is there.</summary>
    public async Task<bool> SignInAsync()
    {
        while (!await Workers.Run(() => Directory.Exists(folder)))
            await Delay.Real(SecondsBetweenLooks);
        return true;
    }

    public Task<byte[]> ReadAsync(string name) => Workers.Run(() =>
    {
        var path = PathOf(name);
        try
        {
            return new FileInfo(path).Length <= SaveArchive.LargestSize
                ? File.ReadAllBytes(path)
                : throw new InvalidDataException($"{path} is larger than any saved game can be");
        }
        catch (FileNotFoundException)
        {
            return [];
        }
    });

    public Task WriteAsync(string name, byte[] bytes) => Workers.Run(() => SafeFile.WriteAllBytes(PathOf(name), bytes));

    public Task PutAsideAsync(string name) => Workers.Run(() => File.Move(PathOf(name), PathOf(name + DamagedSuffix), overwrite: true));

    public Task DeleteAsync(string name) => Workers.Run(() => File.Delete(PathOf(name)));

    private string PathOf(string name) => Directory.Exists(folder)
        ? Path.Combine(folder, name + Ending)
        : throw new DirectoryNotFoundException($"The folder of saved games is not there: {folder}");
}
