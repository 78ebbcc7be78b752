using Tolvane.Data;

namespace Numora.Board;

internal sealed class PlayerProgressFileHandler() : FileHandler<PlayerProgressDataObject>("player_progress.txt")
{
    public PlayerProgressDataObject PlayerProgressPrefs => DataModifier;

    /// <summary>Changes the record and marks it for the next save.</summary>
    public void Change(Action<PlayerProgressDataObject> change)
    {
        change(DataModifier);
        DataModifier.DirtyBit = true;
    }
}
