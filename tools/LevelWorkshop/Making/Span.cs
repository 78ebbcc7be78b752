namespace LevelWorkshop.Making;

/// <summary>A range of counts, both ends included.</summary>
internal readonly record struct Span(int Least, int Most)
{
    public bool Holds(int count) => count >= Least && count <= Most;

    public int Draw(Random random) => random.Next(Least, Most + 1);
}
