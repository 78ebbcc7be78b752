using Tolvane.Core;

namespace Tolvane.Data;

/// <summary>Keeps a copy of all save files in the player's cloud.</summary>
public abstract class CloudSaveManager : BaseManager
{
    /// <summary>Starts an upload unless the cloud copy must not be touched in this run.</summary>
    public abstract void TriggerSaveGame();

    /// <param name="callback">Gets true when there is no copy any more.</param>
    public abstract void DeleteGameData(Action<bool> callback);

    /// <summary>The cloud copy is known, and this run goes on from the local files.</summary>
    public abstract bool ShouldSaveToCloud();

    /// <summary>The local files were replaced; the game starts again with them.</summary>
    public abstract bool IsGameRestarting();
}
