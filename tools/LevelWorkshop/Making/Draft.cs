using LevelWorkshop.Puzzles;
using LevelWorkshop.Solving;

namespace LevelWorkshop.Making;

/// <summary>A finished puzzle that may become a level.</summary>
internal sealed record Draft(Puzzle Puzzle, Walkthrough Walkthrough);
