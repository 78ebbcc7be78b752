namespace Tolvane.CloudSave;

/// <summary>Where a player's saved games are kept beyond this device. Every operation throws when it does not succeed.</summary>
internal interface ISavedGames
{
    /// <summary>Whether the player is known. Nothing else works before.</summary>
    Task<bool> SignInAsync();

    /// <summary>The newest version; empty only where it is certain that there is none.</summary>
    Task<byte[]> ReadAsync(string name);

    Task WriteAsync(string name, byte[] bytes);

    Task DeleteAsync(string name);
}
