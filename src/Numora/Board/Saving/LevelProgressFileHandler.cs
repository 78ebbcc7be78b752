/*
 * Binds the boards in progress to level_progress.txt and hands out the loaded record.
 */
using Tolvane.Data;

namespace Numora.Board;

internal sealed class LevelProgressFileHandler() : FileHandler<LevelDataObject>("level_progress.txt")
{
    public LevelDataObject LevelProgressData => DataModifier;
}
