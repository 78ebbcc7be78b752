/*
 * Grades a level; PuzzleLevelDataConverter stores the name, so renaming breaks reading.
 */
namespace Numora.Board;

internal enum LevelDifficulty
{
    Easy = 0,
    Medium = 1,
    Hard = 2,
    Epic = 3,
}
