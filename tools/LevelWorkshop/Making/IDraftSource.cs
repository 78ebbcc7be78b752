namespace LevelWorkshop.Making;

internal interface IDraftSource
{
    /// <summary>One attempt, with any number of results; the same random numbers give the same ones.</summary>
    IEnumerable<Draft> Attempt(Random random);
}
