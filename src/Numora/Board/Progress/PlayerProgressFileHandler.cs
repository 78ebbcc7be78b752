/*
 * Binds the progress object to its file and exposes the loaded data.
 */
using Tolvane.Data;

namespace Numora.Board;

internal sealed class PlayerProgressFileHandler() : FileHandler<PlayerProgressDataObject>("player_progress.txt")
{
    public PlayerProgressDataObject PlayerProgressPrefs => DataModifier;
}
