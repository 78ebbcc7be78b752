namespace LevelWorkshop.Solving;

/// <summary>How a careful player solves a level without a guess.</summary>
/// <param name="Solved">False when a guess would be needed.</param>
/// <param name="Effort">Sum over all tiles; about 1 for each that only has to be calculated.</param>
/// <param name="Steps">Number of tiles found by each kind of <see cref="Thought"/>.</param>
/// <param name="FirstMoves">Tiles that can be calculated at once.</param>
internal sealed record Walkthrough(bool Solved, double Effort, int[] Steps, int FirstMoves)
{
    public Thought Hardest => (Thought)Array.FindLastIndex(Steps, count => count > 0);
}
