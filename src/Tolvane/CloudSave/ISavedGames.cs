namespace Tolvane.CloudSave;

/// <summary>Where a player's saved games are kept beyond this device. Every operation throws when it does not succeed.</summary>
internal interface ISavedGames
{
    /// <summary>Whether the player is known. Nothing else works before.</summary>
    Task<bool> SignInAsync();

    /// <summary>The newest version; empty only where it is certain that there is none.</summary>
    /// <exception cref="InvalidDataException">What lies there can be no saved game.</exception>
    Task<byte[]> ReadAsync(string name);

    Task WriteAsync(string name, byte[] bytes);

    /// <summary>Keeps it under another name, where it is in nobody's way.</summary>
    Task PutAsideAsync(string name);

    Task DeleteAsync(string name);
}
