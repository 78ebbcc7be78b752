using Tolvane.Core;

namespace Tolvane.Data.Cloud;

/// <summary>Keeps a copy of all save files in the player's cloud.</summary>
public abstract class CloudSaveManager : BaseManager
{
    /// <summary>Starts an upload unless the cloud copy must not be touched in this run.</summary>
    public abstract void TriggerSaveGame();
}
