namespace Tolvane.Containers;

/// <summary>A range of whole numbers; its end does not belong to it.</summary>
public readonly record struct MinMax(int Min, int Max)
{
    public int GetRandom() => Random.Shared.Next(Min, Math.Max(Min, Max));
}
