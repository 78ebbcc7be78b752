using LevelWorkshop.Making;
using Numora.Board;

namespace LevelWorkshop.Plans;

/// <summary>What a series wants at one position.</summary>
/// <param name="Effort">The wanted <see cref="Solving.Walkthrough.Effort"/>.</param>
internal sealed record Slot(IDraftSource Source, LevelDifficulty Difficulty, double Effort);
